/*
 * Reads numbers that players type or paste. Characters, Amount and Whole first pass their text
 * through InPlainDigits, so the patterns deal with ASCII digits, points and commas alone.
 * IsAmountSoFar does no such conversion and expects text that Characters has prepared.
 */
#include "base/TypedNumber.h"

#include <QRegularExpression>

namespace Trovenna::TypedNumber {
namespace {

const QString Point = ".", Comma = ",";

/// The point or comma that a sign of another script stands for; 0 for what is none.
char SignOf(QChar character) {
    switch (character.unicode()) {
        case u'.':
        case u'．':
        case u'。':
        case u'｡':
        case u'٫':  // decimal
            return '.';
        case u',':
        case u'，':
        case u'、':
        case u'､':
        case u'٬':  // thousands
            return ',';
        default:
            return 0;
    }
}

QString InPlainDigits(QString text) {
    for (QChar& character : text) {
        if (character.isDigit())
            character = QChar(u'0' + character.digitValue());
        else if (const char sign = SignOf(character))
            character = QLatin1Char(sign);
    }
    return text;
}

}  // namespace

QString Characters(const QString& text) {
    static const QRegularExpression others("[^0-9.,]");
    return InPlainDigits(text).remove(others);
}

bool IsAmountSoFar(const QString& characters) {
    // The first form also accepts the empty text and a lone sign. "1,234,5" passes by the second,
    // as a group still being typed.
    static const QRegularExpression form(
        "^(\\d*[.,]?\\d*"
        "|[1-9]\\d{0,2}(,\\d{3})*,\\d{0,3}"  // on the way to "1,234,567.8"
        "|[1-9]\\d{0,2}(,\\d{3})+\\.\\d*"
        "|[1-9]\\d{0,2}(\\.\\d{3})+,\\d*)$");  // "1.234.567,8"
    return form.match(characters).hasMatch();
}

QString Amount(const QString& text) {
    // At least one full group after a comma is needed: "1,704.6" gives "1704.6", while "0,500"
    // falls through and gives "0.500".
    static const QRegularExpression written("^[1-9]\\d{0,2}(,\\d{3})+(\\.\\d*)?$");
    QString amount = InPlainDigits(text.trimmed());
    if (written.match(amount).hasMatch()) return amount.remove(Comma);
    // In "1.234,5" the comma comes last, so "1.234" loses its point and the result is "1234.5".
    const qsizetype decimalSign = std::max(amount.lastIndexOf(Point), amount.lastIndexOf(Comma));
    if (decimalSign < 0) return amount;
    return amount.left(decimalSign).remove(Point).remove(Comma) + Point + amount.mid(decimalSign + 1);
}

QString Whole(const QString& text) {
    // The back reference demands the same sign between all groups. The look-ahead refuses a group
    // of four digits, so "1,0000" gives "1". Without a leading digit the result is empty.
    static const QRegularExpression start("^(?:[1-9]\\d{0,2}([.,])\\d{3}(?:\\1\\d{3})*(?!\\d)|\\d+)");
    return start.match(InPlainDigits(text.trimmed())).captured().remove(Point).remove(Comma);
}

}  // namespace Trovenna::TypedNumber
