#include "kit/AmountField.h"

#include <QRegularExpression>

#include "base/StringUtils.h"

namespace Trovenna {

namespace {

constexpr int MostDecimals = 5;

bool IsSign(QChar character) {
    return character == u'.' || character == u',';
}

qsizetype SignsIn(const QString& text) {
    return std::ranges::count_if(text, IsSign);
}

bool HasGroups(const QString& text) {
    return text.contains(u',') && text.contains(u'.');
}

/// "1234.5" for "1,234.5", and "1234,5" for "1.234,5": the last sign is the decimal one.
QString WithoutGroups(QString text) {
    if (HasGroups(text)) text.remove(text.lastIndexOf(u',') > text.lastIndexOf(u'.') ? u'.' : u',');
    return text;
}

/// The commas of "1,000" or "12,345.6", as the game writes amounts.
QString WithoutCommas(QString text) {
    static const QRegularExpression written("^[1-9]\\d{0,2}(,\\d{3})+(\\.\\d*)?$");
    return written.match(text.trimmed()).hasMatch() ? text.remove(u',') : text;
}

Decimal Read(const QString& text) {
    return Decimal::FromText(WithoutGroups(text).replace(u',', u'.'));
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
    changed.AddListener(this, [this](const QString& text) {
        m_isTyped = true;
        if (!text.isEmpty()) m_last = Amount();
        edited.Dispatch(Amount());
    });
    focused.AddListener(this, [this] { SetTextSilently(WithoutGroups(GetText())); });
    ended.AddListener(this, [this](const QString&) { FinishEditing(); });
    // The keys may stay here, but the button acts on what the field says in the end.
    Signals::Get<OnControlPressed>().AddListener(this, [this](const Selectable* pressed) {
        if (pressed != this) FinishEditing();
    });
}

QString AmountField::Number() const {
    return GetText().isEmpty() ? QString() : Read(GetText()).ToText();
}

double AmountField::Amount() const {
    return Read(GetText()).ToDouble();
}

void AmountField::SetAmount(double amount) {
    m_last = amount;
    SetTextSilently(StringUtils::GetNumberFormatWithoutThousandComma(amount));
}

QString AmountField::Allowed(const QString& typed) const {
    const bool isPaste = AddedTo(GetText(), typed) > 1;
    if (isPaste && !takesPastes) return GetText();
    // The key of a second sign does nothing: it would make 1234 of 1,234.
    if (!isPaste && SignsIn(typed) > 1 && !HasGroups(GetText())) return GetText();
    const QString text = WithoutGroups(InputField::Allowed(isPaste ? WithoutCommas(typed) : typed));
    return SignsIn(text) > 1 ? GetText() : Capped(Cut(text, mostDigits));
}

QString AmountField::Capped(const QString& text) const {
    if (!cap) return text;
    const Decimal wanted = Read(text), most = Decimal::FromDouble(std::max(cap(), 0.));
    if (wanted < most) return text;
    const Decimal allowed = most.Floor(capsToWhole ? 0 : MostDecimals).Trimmed();
    return wanted <= allowed ? text : allowed.ToText();
}

void AmountField::FinishEditing() {
    const bool wasTyped = std::exchange(m_isTyped, false);
    if (wasTyped && least && (GetText().isEmpty() || Amount() < *least))
        SetText(QString::number(*least));
    else
        SetTextSilently(isGrouped && !GetText().isEmpty() ? StringUtils::GetNumberFormat(Amount())
                                                          : Number());
}

}  // namespace Trovenna
