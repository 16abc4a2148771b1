#pragma once

#include <QStringList>

/// The game's currencies. The server adds "_NEW" to those that replaced an older one of the same name.
namespace Trovenna::Currency {

/// All that have an icon inside texts, in the order of these icons.
const QStringList& Codes();

QString Name(const QString& code);  ///< "ORVA" for "ORVA_NEW", as players read it
QString Code(const QString& name);  ///< "ORVA_NEW" for "ORVA": the one that is paid in today

}  // namespace Trovenna::Currency
