/*
 * Writes parameter tables as a query or as flat JSON, and reads queries back into a hash table.
 * Both kinds of writer drop entries whose key or value is empty. The two JSON functions share
 * Object and differ in how a value is written: FlatValue judges the type by key and text, the
 * other quotes everything.
 */
#include "api/UrlHelper.h"

#include <QRegularExpression>
#include <QUrl>

#include "engine/data/JsonWriter.h"

namespace Trovenna::UrlHelper {
namespace {

/// What a player has typed: it reaches the server as it stands in the field, also a name like "007" or
/// "TRUE".
const QStringList TypedTexts{"username", "password", "email", "name", "guild_tag"};

bool IsSent(const engine::ParameterTable::Entry& parameter) {
    return !parameter.first.isEmpty() && !parameter.second.ToText().isEmpty();
}

bool IsFlag(const QString& text) {
    return text.compare(QLatin1String("true"), Qt::CaseInsensitive) == 0 ||
           text.compare(QLatin1String("false"), Qt::CaseInsensitive) == 0;
}

bool IsNumber(const QString& text) {
    // This is JSON's own form of a number, so a match can go out unquoted: "-0.5" and "1e3" match,
    // while "007", "+5" and ".5" don't and are quoted. Unlike $, \z also refuses a line break at
    // the end.
    static const QRegularExpression form(
        QStringLiteral("\\A-?(0|[1-9][0-9]*)(\\.[0-9]+)?([eE][+-]?[0-9]+)?\\z"));
    return form.match(text).hasMatch();
}

QByteArray FlatValue(const QString& key, const QString& text) {
    // Must come first, or the password "123" would go out as a number.
    if (TypedTexts.contains(key)) return engine::JsonString(text);
    if (IsFlag(text)) return text.toLower().toUtf8();
    if (IsNumber(text)) return text.toUtf8();
    return engine::JsonString(QString(text).replace(QLatin1String("\\n"), QLatin1String("\n")));
}

template <class WriteValue>
QByteArray Object(const engine::ParameterTable& parameters, WriteValue writeValue) {
    QByteArray json;
    for (const auto& parameter : parameters) {
        if (!IsSent(parameter)) continue;
        // Skipped entries add nothing, so an empty text means that no entry has been written yet.
        if (!json.isEmpty()) json += ',';
        json += engine::JsonString(parameter.first) + ": " +
                writeValue(parameter.first, parameter.second.ToText());
    }
    return '{' + json + '}';
}

void AddToQuery(QString& query, const QString& key, const QString& value) {
    if (key.isEmpty() || value.isEmpty()) return;
    query += query.isEmpty() ? '?' : '&';
    query += QString::fromLatin1(QUrl::toPercentEncoding(key) + '=' + QUrl::toPercentEncoding(value));
}

}  // namespace

QString GetUrl(const engine::ParameterTable& parameters) {
    QString query;
    for (const auto& [key, value] : parameters) {
        const QString text = value.ToText();
        // Just these two spellings are lowered; "TRUE" stays as it is.
        AddToQuery(query, key, text == u"True" || text == u"False" ? text.toLower() : text);
    }
    return query;
}

QString GetUrl(const UnorderedParameters& parameters) {
    QString query;
    for (const auto& [key, value] : parameters.values.asKeyValueRange()) AddToQuery(query, key, value);
    return query;
}

QHash<QString, QString> GetUrlParameters(const QString& query, bool unescape) {
    const auto read = [=](const QString& text) {
        return unescape ? QUrl::fromPercentEncoding(text.toUtf8()) : text;
    };
    QHash<QString, QString> parameters;
    // Without a "?" indexOf gives -1, so reading starts at 0. Splitting comes before unescaping,
    // so a "%26" doesn't cut its value in two. "a=b=c" gives "b=c" for "a", and a repeated key
    // keeps its last value.
    for (const QString& pair : query.mid(query.indexOf('?') + 1).split('&'))
        if (pair.contains('=')) parameters[read(pair.section('=', 0, 0))] = read(pair.section('=', 1));
    return parameters;
}

QByteArray GetJsonString(const engine::ParameterTable& parameters) {
    return Object(parameters, FlatValue);
}

QByteArray GetQuotedJsonString(const engine::ParameterTable& parameters) {
    return Object(parameters, [](const QString&, const QString& text) { return engine::JsonString(text); });
}

}  // namespace Trovenna::UrlHelper
