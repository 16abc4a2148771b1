#pragma once

#include "api/API.h"
#include "api/WebRequestManager.h"
#include "engine/data/ParameterTable.h"

namespace Trovenna {

/// One request to an endpoint, with the headers of the signed-in player:
///
///     ServerRequest(METHODE::GET, API::GetListHorseCareer, {horseId}).Query(param).Send(callback);
class ServerRequest {
public:
    /// `path` fills the placeholders of the endpoint's path, each value as one segment.
    ServerRequest(METHODE method, API endpoint, const QList<ParameterValue>& path = {});

    ServerRequest& Query(const ParameterTable& parameters);

    /// A flat JSON object.
    ServerRequest& Body(const ParameterTable& parameters);
    /// Any JSON.
    ServerRequest& JsonBody(const QByteArray& json);
    /// An object that names the horses.
    ServerRequest& HorseIds(const QList<int>& ids);

    /// For what is asked before anybody has signed in.
    ServerRequest& WithoutHeaders();
    ServerRequest& ApiKey(const QString& key);

    void Send(const RequestCallback& callback) const;

private:
    METHODE m_method;
    QString m_url;
    HttpHeaders m_headers;
    QByteArray m_body;
};

}  // namespace Trovenna
