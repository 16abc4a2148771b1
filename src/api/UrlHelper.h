#pragma once

#include <QByteArray>
#include <QString>

#include "engine/data/ParameterTable.h"

/// Writes the parameters of a request, in their order. What is empty isn't sent.
namespace Trovenna::UrlHelper {

/// The query behind an address, "?page=1&name=Bolt". Keys and values are escaped here and nowhere else.
QString GetUrl(const engine::ParameterTable& parameters);

/// A flat JSON object. Texts that read as a number, "true" or "false" are sent as such, and the two
/// characters
/// "\n" as a line break.
QByteArray GetJsonString(const engine::ParameterTable& parameters);

/// A flat JSON object whose values are all texts, numbers included.
QByteArray GetQuotedJsonString(const engine::ParameterTable& parameters);

}  // namespace Trovenna::UrlHelper
