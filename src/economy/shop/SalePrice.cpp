/*
 * Corrects the text of a price field after each edit, by comparing it with the text before.
 */
#include "economy/shop/SalePrice.h"

#include <QRegularExpression>
#include <algorithm>

#include "engine/data/Decimal.h"

namespace Trovenna {

namespace {

constexpr qsizetype MostDigits = 15;
constexpr qsizetype MostDecimals = 5;

QString WithoutLeadingZeros(const QString& digits) {
    return engine::Decimal::FromText(digits).ToText();
}

/// Where the caret stands after one character has come or gone.
qsizetype CaretAfter(const QString& before, const QString& typed) {
    // The first difference marks the edit: "12" to "132" differs at 1, so the caret is at 2; "132"
    // to "12" leaves it at 1.
    const qsizetype same = std::ranges::mismatch(before, typed).in2 - typed.begin();
    return typed.size() < before.size() ? same : same + 1;
}

}  // namespace

QString CorrectSalePrice(const QString& before, const QString& typed) {
    static const QRegularExpression number(R"(^(\d+\.?\d*|\.\d+)$)");
    if (typed.trimmed().isEmpty()) return {};
    // A length change of two or more counts as a paste. "5." and ".5" match, so a decimal can be
    // typed step by step.
    if (std::abs(typed.size() - before.size()) > 1 || !number.match(typed).hasMatch()) return before;

    const qsizetype point = typed.indexOf(u'.');
    if (point < 0) return WithoutLeadingZeros(typed.left(MostDigits));

    // The part that the player is working on gives way.
    QString whole = WithoutLeadingZeros(typed.left(point));
    QString fraction = typed.mid(point + 1);
    // "1.23456" with a 7 typed at the end stays "1.23456", since the fraction is cut to five
    // digits.
    if (CaretAfter(before, typed) > point)
        fraction.truncate(std::min(MostDigits - whole.size(), MostDecimals));
    else
        whole.truncate(MostDigits - fraction.size());
    // Fifteen whole digits leave no room for decimals, so the point goes too.
    return whole.size() < MostDigits ? whole + u'.' + fraction : whole;
}

}  // namespace Trovenna
