/*
 * Prepares texts for display and filters what players type: numbers, shortened names and wallet
 * addresses, cleaned names, and the version line. The letter filters first turn every kind of
 * white space into plain blanks, then work on whole code points, so that characters outside the
 * 16-bit range are judged as one. The version functions read GameBuildConfig::instance(), which
 * may load the settings on first use.
 */
#include "base/StringUtils.h"

#include <QLocale>
#include <QRegularExpression>
#include <cmath>

#include "base/FunctionUtils.h"
#include "base/GameBuildConfig.h"
#include "engine/data/NumberText.h"

namespace Trovenna::StringUtils {
namespace {

constexpr int kMostDecimals = 5;

bool IsWalletAddress(const QString& text) {
    return text.startsWith(QLatin1String("0x"));
}

QString BothEnds(const QString& text, int length) {
    return text.left(length) + QStringLiteral("...") + text.right(length);
}

QString FromLetters(const QList<uint>& letters) {
    return QString::fromUcs4(reinterpret_cast<const char32_t*>(letters.constData()), letters.size());
}

// Combining marks and joiners are not plain; RemoveSpecialCharacters decides about them from their
// neighbours.
bool IsPlain(uint letter) {
    return QChar::isLetter(letter) || QChar::isDigit(letter) || QChar::isSpace(letter);
}

bool IsJoiner(uint letter) {
    constexpr uint NonJoiner = 0x200C, Joiner = 0x200D;
    return letter == NonJoiner || letter == Joiner;
}

QString ModePrefix(Mode mode) {
    switch (mode) {
        case Mode::LOCAL:
            return QStringLiteral("Local");
        case Mode::DEV:
            return QStringLiteral("Dev");
        case Mode::STAGE:
            return QStringLiteral("Stg");
        // PROD lands here, so its version reads like "v1.2".
        default:
            return QStringLiteral("v");
    }
}

}  // namespace

QString GetNumberFormat(double value) {
    if (value == std::trunc(value)) return QString::number(value, 'f', 0);
    return engine::ShortNumberText(value, kMostDecimals, engine::Thousands::Grouped);
}

// Further decimals are cut instead of rounded, so 1.234567 becomes "1.23456", and zeros at the end
// are trimmed.
QString GetNumberFormatWithoutThousandComma(double value) {
    return engine::Decimal::FromDouble(value).Floor(kMostDecimals).Trimmed().ToText();
}

QString GetNumberFormatDecimal(const engine::Decimal& value) {
    return engine::GroupedText(value);
}

QString GetStringName(const QString& text, int length) {
    // Tested before the length, so an address is shortened even if it would fit: "0x12345678ab"
    // becomes "0x12...78ab".
    if (IsWalletAddress(text)) return BothEnds(text, 4);
    if (text.size() <= length) return text;
    // The three dots count towards the length: with 10, a longer text keeps 7 units. Below 3 the
    // limit stays at 0 and only the dots are left.
    return FunctionUtils::ConvertLongString(text, qMax(length - 3, 0), QStringLiteral("..."));
}

// An address of 42 characters comes out with 23: ten from each end and the three dots.
QString GetStringName(const QString& text) {
    if (text.isEmpty()) return QStringLiteral("---");
    return IsWalletAddress(text) ? BothEnds(text, 10) : text;
}

QString GetGuildTagFormat(const QString& tag) {
    return QStringLiteral("<color=#feeb34>[") + tag + QStringLiteral("] </color>");
}

QString GetShortDayOfWeek(Qt::DayOfWeek day) {
    return QLocale::c().dayName(day, QLocale::ShortFormat);
}

// Replaces one for one, tabs and line breaks included, so the length and the positions in the text
// stay the same.
QString WithPlainBlanks(QString text) {
    for (QChar& letter : text)
        if (letter.isSpace()) letter = u' ';
    return text;
}

// RemoveSpecialCharacters lets a joiner stand at the very end, where a letter may still follow;
// this takes it off once the text is complete.
QString FinishedName(QString text) {
    while (!text.isEmpty() && IsJoiner(text.back().unicode())) text.chop(1);
    return text;
}

// Keeps letters, digits and blanks of any script, and also the marks and joiners that scripts need
// inside a word. A mark after a digit or blank is dropped, because it belongs to no letter.
QString RemoveSpecialCharacters(const QString& text) {
    const QList<uint> letters = WithPlainBlanks(text).toUcs4();
    QList<uint> kept;
    bool isInWord = false;  // the last one is a letter, or belongs to one
    for (qsizetype at = 0; at < letters.size(); ++at) {
        const uint letter = letters[at];
        // The end of the text counts as going on, so a joiner typed last is not lost before its
        // next letter arrives.
        const bool goesOn =
            at + 1 == letters.size() || QChar::isLetter(letters[at + 1]) || QChar::isMark(letters[at + 1]);
        // In "a", joiner, "b" all three stay; in "a", joiner, "!" only the "a" does. Of two
        // joiners in a row, the first has no letter or mark behind it and is dropped, which ends
        // the word and drops the second as well.
        const bool belongs = isInWord && (QChar::isMark(letter) || (IsJoiner(letter) && goesOn));
        isInWord = belongs || QChar::isLetter(letter);
        if (belongs || IsPlain(letter)) kept << letter;
    }
    return FromLetters(kept);
}

QString RemoveSpecialAndNonEnglishCharacters(const QString& text) {
    QList<uint> letters = WithPlainBlanks(text).toUcs4();
    letters.removeIf([](uint letter) {
        const bool isEnglish = (letter >= 'A' && letter <= 'Z') || (letter >= 'a' && letter <= 'z');
        // Only letters have to be English: digits of other scripts and blanks pass, while a letter
        // such as "é" is removed.
        return !isEnglish && (!IsPlain(letter) || QChar::isLetter(letter));
    });
    return FromLetters(letters);
}

QString ToUTF32(const QString& text) {
    static const QRegularExpression escape(QStringLiteral("\\\\u([0-9A-Fa-f]{1,5})"));
    QString result;
    qsizetype done = 0;
    for (auto found = escape.globalMatch(text); found.hasNext();) {
        const auto match = found.next();
        result += text.mid(done, match.capturedStart() - done);
        result += QStringLiteral("\\U") + match.captured(1).rightJustified(8, u'0');
        done = match.capturedEnd();
    }
    // Adds what follows the last escape, or the whole text when there was none.
    return result + text.mid(done);
}

QString GetVersionCode() {
    const VersionConfig& version = GameBuildConfig::instance().version;
    return QStringLiteral("%1.%2").arg(version.BuildVersion).arg(version.CodeVersion);
}

QString GetVersionCodeString(bool withCode) {
    // The binding goes by position, so it depends on GameBuildConfig having exactly these two
    // non-static members in this order.
    const auto& [mode, version] = GameBuildConfig::instance();
    const QString numbers = QStringLiteral("%1.%2.").arg(version.MajorVersion).arg(version.MirnorVersion);
    return withCode ? ModePrefix(mode) + numbers + GetVersionCode() : numbers + version.BuildVersion;
}

}  // namespace Trovenna::StringUtils
