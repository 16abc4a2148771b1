#include "kit/AmountField.h"

#include "base/StringUtils.h"
#include "base/TypedNumber.h"

namespace Trovenna {

namespace {

constexpr int MostDecimals = 5;

bool IsSign(QChar character) {
    return character == u'.' || character == u',';
}

/// How many characters have come into the text at once. What was marked and gave way to them doesn't count.
qsizetype AddedTo(const QString& before, const QString& after) {
    const auto [left, right] = std::ranges::mismatch(before, after);
    const auto same = std::ranges::mismatch(std::reverse_iterator(before.end()), std::reverse_iterator(left),
                                            std::reverse_iterator(after.end()), std::reverse_iterator(right));
    return same.in2.base() - right;
}

/// With so many digits in all, and no more decimals than money has.
QString Cut(const QString& text, int digits) {
    QString kept;
    int decimals = -1;  // none before the sign
    for (const QChar character : text) {
        if (IsSign(character)) {
            decimals = 0;
        } else if (digits == 0 || decimals == MostDecimals) {
            break;
        } else {
            --digits;
            if (decimals >= 0) ++decimals;
        }
        kept += character;
    }
    return kept;
}

}  // namespace

void AmountField::SetUp() {
    SetContent(DecimalNumber);
    changed.AddListener(this, [this](const QString&) {
        m_isTyped = true;
        edited.Dispatch(Amount());
    });
    focused.AddListener(this, [this] { SetTextSilently(Number()); });
    ended.AddListener(this, [this](const QString&) { FinishEditing(); });
    // The keys may stay here, but the button acts on what the field says in the end.
    Signals::Get<OnControlPressed>().AddListener(this, [this](const Selectable* pressed) {
        if (pressed != this) FinishEditing();
    });
}

Decimal AmountField::Read(const QString& text) const {
    return Decimal::FromText(GetContent() == WholeNumber ? TypedNumber::Whole(text)
                                                         : TypedNumber::Amount(text));
}

QString AmountField::Number() const {
    if (GetText().isEmpty()) return {};
    const Decimal amount = Read(GetText());
    return (m_isTyped ? Capped(amount) : amount).ToText();
}

double AmountField::Amount() const {
    return Number().toDouble();
}

void AmountField::SetAmount(double amount) {
    m_isTyped = false;
    SetTextSilently(StringUtils::GetNumberFormatWithoutThousandComma(amount));
}

QString AmountField::Allowed(const QString& typed) const {
    if (typed.startsWith(u'-')) return {};
    const QString characters = TypedNumber::Characters(typed);
    if (!takesPastes && !IsComposing() && AddedTo(GetText(), characters) > 1) return GetText();
    const bool isWhole = GetContent() == WholeNumber;
    // The key of a second decimal sign does nothing.
    if (!isWhole && !TypedNumber::IsAmountSoFar(characters)) return GetText();

    const QString text = Cut(characters, mostDigits);
    // "1,234" may still become "1,2345": no cap rewrites it before editing ends.
    const bool isUndecided = text.contains(u',') || (isWhole && text.contains(u'.'));
    const Decimal amount = Read(text), most = Capped(amount);
    return isUndecided || most == amount ? text : most.ToText();
}

Decimal AmountField::Capped(const Decimal& amount) const {
    if (!cap) return amount;
    const Decimal most = Decimal::FromDouble(std::max(cap(), 0.));
    return amount < most ? amount : std::min(amount, most.Floor(capsToWhole ? 0 : MostDecimals).Trimmed());
}

void AmountField::FinishEditing() {
    const QString number = Number();
    const bool wasTyped = std::exchange(m_isTyped, false);
    if (wasTyped && least && (number.isEmpty() || number.toDouble() < *least)) {
        SetText(QString::number(*least));
        m_isTyped = false;
        return;
    }
    SetTextSilently(isGrouped && !number.isEmpty() ? StringUtils::GetNumberFormat(number.toDouble())
                                                   : number);
}

}  // namespace Trovenna
