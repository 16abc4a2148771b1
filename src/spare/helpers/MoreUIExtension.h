#pragma once

#include <QDateTime>
#include <QStringList>

#include "base/UIExtension.h"
#include "engine/data/Json.h"
#include "engine/data/Record.h"

namespace engine {
class Text;
}

/// Small conversions of times, texts and JSON.
namespace Trovenna::UIExtension {

// Dates. What can't be read gives an empty text, or a date that isn't valid.

QString DateTimeToDate(const QString& dateTime);  // 2024-12-31T09:30:00 to 31/12/2024
QString BadDateToGoodDate(const QString& date);   // 31/12/2024 to 2024-12-31T00:00:00
QString DateTimeToString(const QDateTime& time);  // 2024-12-31 09:30:00
inline QString ToMyString(const QDateTime& time) {
    return DateTimeToString(time);
}
QDateTime ToMyDate(const QString& text);  // and back
/// Seconds until the next midnight in UTC, from a Unix time in milliseconds.
int TimeServer(qint64 now);

// Durations in words, from seconds.

QString ToReadableString(qint64 seconds);        // 1 day, 2 hours, 5 seconds
QString ToReadableSimpleString(qint64 seconds);  // 1 day
QString ToReadableAgeString(qint64 seconds);     // 3 years

// Texts

/// Percent-encodes the marks that mean something in an address, and nothing else.
QString EncodeString(const QString& text);
/// Keeps A to Z, a to z, digits, "." and "_".
QString RemoveSpecialCharacters(const QString& text);
QString IntoNumberText(qint64 number);  // 1,234,567; nothing for 0
bool IsEmail(const QString& text);
/// A random name of so many letters that can be spoken, such as "Ravoki".
QString GenerateName(int length);
QString ToHash(const QString& text);  // 32 hexadecimal digits; for names, not for secrets
QString GetFileNameFromUrl(const QString& url);
QString SortWalletAddress(const QString& address);  // 0x123.....cdef0
QString ListToString(const QStringList& texts);     // one, two
void Log(const QString& text);

/// Counts from one number to another in a label.
void TextRun(engine::Text& label, qint64 from, qint64 to, double seconds);

// JSON

/// An object of texts, from names and values in turn.
QByteArray toJSON(const QStringList& pairs);
template <class Record>
QByteArray ObjectToJSONString(const Record& record) {
    return engine::WriteRecord(record);
}
/// An object without those of its own members that are null; anything else as it is.
QByteArray toShortJSON(const engine::Json& object);
engine::Json ConvertToObjectWithoutPropertiesWithNullValues(const engine::Json& object);

}  // namespace Trovenna::UIExtension
