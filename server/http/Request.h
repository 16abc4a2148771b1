#pragma once

#include <QByteArray>
#include <QHash>
#include <QString>
#include <QStringList>
#include <QUrlQuery>

#include "server/account/Accounts.h"

namespace server {

/// One request as an endpoint sees it: the caller is known and the path is taken apart.
struct Request {
    QByteArray method;
    QStringList path;  // decoded segments
    QUrlQuery query;
    QHash<QByteArray, QByteArray> headers;  // names in lower case
    QByteArray body;

    QStringList arguments;  // what stands in the route's placeholders, in order
    Account account;        // the signed-in player; id 0 where none is needed

    int Id(int index) const { return arguments.value(index).toInt(); }
    QString Query(const QString& key) const { return query.queryItemValue(key, QUrl::FullyDecoded); }
};

}  // namespace server
