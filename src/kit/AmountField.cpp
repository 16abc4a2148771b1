#include "kit/AmountField.h"

#include "base/FunctionUtils.h"
#include "base/StringUtils.h"

namespace Trovenna {

namespace {

constexpr int MostDecimals = 5;
constexpr int MostCharacters = 14;

bool EndsInPoint(const QString& text) {
    return text.endsWith(u'.') || text.endsWith(u',');
}

bool EndsInDecimalZero(const QString& text) {
    const qsizetype point = text.indexOf(u'.');
    return text.endsWith(u'0') && point >= 0 && (point == 0 || text.size() - point - 1 <= MostDecimals);
}

}  // namespace

double AmountField::Amount() const {
    double amount = 0;
    FunctionUtils::TryParseInputToDouble(GetText(), amount);
    return amount;
}

void AmountField::SetAmount(double amount) {
    m_last = amount;
    SetTextSilently(StringUtils::GetNumberFormatWithoutThousandComma(amount));
}

void AmountField::Check(QString text) {
    SetTextSilently(Corrected(text));
    if (double amount = 0; FunctionUtils::TryParseInputToDouble(GetText(), amount)) m_last = amount;
    edited.Dispatch(Amount());
}

QString AmountField::Corrected(const QString& text) const {
    if (text.trimmed().startsWith(u'-')) return {};
    const bool isHalfTyped = EndsInPoint(text) || EndsInDecimalZero(text);
    const QString kept = isHalfTyped ? text : text.left(MostCharacters);
    double amount = 0;
    if (!FunctionUtils::TryParseInputToDouble(kept, amount)) return kept;
    if (cap && FunctionUtils::IsGreaterThan(amount, cap()))
        return StringUtils::GetNumberFormatWithoutThousandComma(cap());
    return isHalfTyped || kept != text ? kept : StringUtils::GetNumberFormatWithoutThousandComma(amount);
}

}  // namespace Trovenna
