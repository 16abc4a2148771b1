#pragma once

#include <QByteArray>
#include <QHash>
#include <QString>

#include "engine/data/ParameterTable.h"

/// Writes the parameters of a request, in their order. What is empty isn't sent.
namespace Trovenna::UrlHelper {

/// A type of its own, so that a list in braces always means a table in order.
struct UnorderedParameters {
    explicit UnorderedParameters(QHash<QString, QString> all) : values(std::move(all)) {}
    QHash<QString, QString> values;
};

/// The query behind an address, "?page=1&name=Bolt". Keys and values are escaped here and nowhere else.
QString GetUrl(const engine::ParameterTable& parameters);
/// The same in the hash table's own order, with every text as it is.
QString GetUrl(const UnorderedParameters& parameters);
/// The parameters in a query or a whole address.
QHash<QString, QString> GetUrlParameters(const QString& query, bool unescape);

/// A flat JSON object. Texts that read as a number, "true" or "false" are sent as such, and the two
/// characters "\n" as a line break; but names, e-mail addresses and passwords are always texts, as typed.
QByteArray GetJsonString(const engine::ParameterTable& parameters);

/// A flat JSON object whose values are all texts, numbers included.
QByteArray GetQuotedJsonString(const engine::ParameterTable& parameters);

}  // namespace Trovenna::UrlHelper
