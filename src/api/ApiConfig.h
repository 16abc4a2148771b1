#pragma once

#include <QHash>
#include <QString>

#include "api/API.h"

/// Where each endpoint lies on the server.
namespace Trovenna::ApiConfig {

/// The path of each endpoint behind the address of the API. "{0}", "{1}" and "{2}" stand for one segment
/// each.
extern const QHash<API, QString> APIConfig;

}  // namespace Trovenna::ApiConfig
