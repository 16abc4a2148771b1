#include "api/UrlHelper.h"

#include <QRegularExpression>
#include <QUrl>

#include "engine/data/JsonWriter.h"

namespace Trovenna::UrlHelper {
namespace {

bool IsSent(const engine::ParameterTable::Entry& parameter) {
    return !parameter.first.isEmpty() && !parameter.second.ToText().isEmpty();
}

bool IsFlag(const QString& text) {
    return text.compare(QLatin1String("true"), Qt::CaseInsensitive) == 0 ||
           text.compare(QLatin1String("false"), Qt::CaseInsensitive) == 0;
}

bool IsNumber(const QString& text) {
    static const QRegularExpression form(
        QStringLiteral("\\A-?(0|[1-9][0-9]*)(\\.[0-9]+)?([eE][+-]?[0-9]+)?\\z"));
    return form.match(text).hasMatch();
}

QByteArray FlatValue(const QString& text) {
    if (IsFlag(text)) return text.toLower().toUtf8();
    if (IsNumber(text)) return text.toUtf8();
    return engine::JsonString(QString(text).replace(QLatin1String("\\n"), QLatin1String("\n")));
}

template <class WriteValue>
QByteArray Object(const engine::ParameterTable& parameters, WriteValue writeValue) {
    QByteArray json;
    for (const auto& parameter : parameters) {
        if (!IsSent(parameter)) continue;
        if (!json.isEmpty()) json += ',';
        json += engine::JsonString(parameter.first) + ": " + writeValue(parameter.second.ToText());
    }
    return '{' + json + '}';
}

}  // namespace

QString GetUrl(const engine::ParameterTable& parameters) {
    QByteArray query;
    for (const auto& parameter : parameters) {
        if (!IsSent(parameter)) continue;
        QString value = parameter.second.ToText();
        if (value == u"True" || value == u"False") value = value.toLower();
        query += query.isEmpty() ? '?' : '&';
        query += QUrl::toPercentEncoding(parameter.first) + '=' + QUrl::toPercentEncoding(value);
    }
    return QString::fromLatin1(query);
}

QByteArray GetJsonString(const engine::ParameterTable& parameters) {
    return Object(parameters, FlatValue);
}

QByteArray GetQuotedJsonString(const engine::ParameterTable& parameters) {
    return Object(parameters, engine::JsonString);
}

}  // namespace Trovenna::UrlHelper
