/*
 * Converts between the forms in which times, durations, texts and JSON are stored, shown and sent.
 * The functions keep no state, and several build on one another: both readable durations come from
 * InWords, and dropping null members from an object goes through its written JSON. Dates pass
 * through three fixed patterns, so a change to a pattern changes reading and writing together.
 */
#include "spare/helpers/MoreUIExtension.h"

#include <QCryptographicHash>
#include <QLocale>
#include <QRandomGenerator>
#include <QRegularExpression>
#include <QUrl>

#include "engine/Log.h"
#include "engine/controls/Text.h"
#include "engine/data/JsonWriter.h"
#include "engine/data/NumberText.h"
#include "engine/time/Tween.h"

namespace Trovenna::UIExtension {
namespace {

const QString WithT = "yyyy-MM-ddTHH:mm:ss", WithBlank = "yyyy-MM-dd HH:mm:ss", DayOnly = "dd/MM/yyyy";
constexpr qint64 SecondsADay = 86400;

QString Counted(qint64 count, const QString& unit) {
    return QString::number(count) + ' ' + unit + (count == 1 ? "" : "s");
}

/// The largest unit first.
QStringList InWords(qint64 seconds) {
    // Must run from the largest unit to the smallest, as each step leaves its remainder to the
    // next. 93605 gives 1 day, leaves 7205, gives 2 hours, leaves 5, skips minutes and ends with 5
    // seconds.
    constexpr std::pair<qint64, const char*> units[] = {
        {SecondsADay, "day"}, {3600, "hour"}, {60, "minute"}, {1, "second"}};
    QStringList words;
    for (const auto& [length, unit] : units) {
        if (seconds >= length) words << Counted(seconds / length, unit);
        seconds %= length;
    }
    // Reached with no words for 0 and for negative durations, so callers can rely on a first
    // entry.
    return words.isEmpty() ? QStringList{"0 seconds"} : words;
}

}  // namespace

QString DateTimeToDate(const QString& dateTime) {
    return QDateTime::fromString(dateTime, WithT).toString(DayOnly);
}

QString BadDateToGoodDate(const QString& date) {
    return QDateTime::fromString(date, DayOnly).toString(WithT);
}

QString DateTimeToString(const QDateTime& time) {
    return time.toString(WithBlank);
}

QDateTime ToMyDate(const QString& text) {
    return QDateTime::fromString(text, WithBlank);
}

int TimeServer(qint64 now) {
    // Exactly at midnight the result is a whole day, 86400, and not 0; one second before it is 1.
    return int(SecondsADay - now / 1000 % SecondsADay);
}

QString ToReadableString(qint64 seconds) {
    return ListToString(InWords(seconds));
}

QString ToReadableSimpleString(qint64 seconds) {
    return InWords(seconds).first();
}

QString ToReadableAgeString(qint64 seconds) {
    // A year counts as 365.25 days and the fraction is cut off: 1095 days are still "2 years",
    // 1096 are "3 years".
    return Counted(qint64(double(seconds) / SecondsADay / 365.25), "year");
}

QString EncodeString(const QString& text) {
    // The percent sign is among the marks, so encoding twice changes the text again: "a b" becomes
    // "a%20b", then "a%2520b".
    static const QString marks = "%!# $&'()*+,-/:;=?[]@";
    QString encoded;
    for (const QChar letter : text)
        encoded += marks.contains(letter) ? QString::asprintf("%%%02X", letter.unicode()) : QString(letter);
    return encoded;
}

QString RemoveSpecialCharacters(const QString& text) {
    static const QRegularExpression special("[^A-Za-z0-9._]");
    return QString(text).remove(special);
}

QString IntoNumberText(qint64 number) {
    // The fixed locale keeps the commas whatever language the device uses.
    return number == 0 ? QString() : QLocale(QLocale::English, QLocale::UnitedStates).toString(number);
}

bool IsEmail(const QString& text) {
    static const QRegularExpression form(R"(\A[^@\s]+@([^@\s.]+\.)+[^@\s.]+\z)");
    return form.match(text).hasMatch();
}

QString GenerateName(int length) {
    static const QString consonants = "bdfghjklmnprstvz", vowels = "aeiou";
    QString name;
    while (name.size() < length) {
        // Even positions take a consonant and odd ones a vowel; a length of 0 or less gives an
        // empty name.
        const QString& letters = name.size() % 2 == 0 ? consonants : vowels;
        name += letters[QRandomGenerator::global()->bounded(letters.size())];
    }
    return name.left(1).toUpper() + name.mid(1);
}

QString ToHash(const QString& text) {
    // HttpImageGetterController names its kept files by this, so another hash would make it miss
    // the pictures already stored.
    return QString::fromLatin1(QCryptographicHash::hash(text.toUtf8(), QCryptographicHash::Md5).toHex());
}

QString GetFileNameFromUrl(const QString& url) {
    return QUrl(url).fileName();
}

QString SortWalletAddress(const QString& address) {
    constexpr int End = 5;
    // Up to 10 characters stay whole, as the two ends would meet or overlap.
    return address.size() <= 2 * End ? address : address.left(End) + "....." + address.right(End);
}

QString ListToString(const QStringList& texts) {
    return texts.join(", ");
}

void Log(const QString& text) {
    engine::Log::Line(text);
}

void TextRun(engine::Text& label, qint64 from, qint64 to, double seconds) {
    // Steps between whole numbers are rounded for display. The numbers travel as doubles, which
    // are exact up to 2 to the power of 53.
    const auto show = [&label](double number) { label.SetText(QString::number(qRound64(number))); };
    engine::Tween::Number(double(from), double(to), seconds, show).For(label);
}

QByteArray toJSON(const QStringList& pairs) {
    engine::JsonWriter json;
    json.BeginObject();
    // A last name without a value is dropped.
    for (qsizetype i = 0; i + 1 < pairs.size(); i += 2) {
        json.Key(pairs[i]);
        json.Value(pairs[i + 1]);
    }
    json.EndObject();
    return json.Text();
}

QByteArray toShortJSON(const engine::Json& object) {
    if (!object.IsObject()) return object.Write();
    // Only the top level is filtered: {"a":null,"b":{"c":null}} becomes {"b":{"c":null}}.
    QByteArrayList members;
    for (const auto& [key, value] : object.Members())
        if (!value.IsNull()) members << engine::JsonString(key) + ':' + value.Write();
    return '{' + members.join(',') + '}';
}

engine::Json ConvertToObjectWithoutPropertiesWithNullValues(const engine::Json& object) {
    return engine::Json::Parse(toShortJSON(object));
}

}  // namespace Trovenna::UIExtension
