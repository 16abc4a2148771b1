/*
 * Builds one request step by step: the constructor sets the address and the signed-in headers, the
 * chained setters change them in place, and Send hands the result to WebRequestManager.
 */
#include "api/ServerRequest.h"

#include <QUrl>

#include "api/NetworkManager.h"
#include "api/UrlHelper.h"
#include "engine/data/Record.h"

namespace Trovenna {

ServerRequest::ServerRequest(METHODE method, API endpoint, const QList<ParameterValue>& path)
    : m_method(method),
      m_url(NetworkManager::Instance()->GetURL(endpoint)),
      m_headers(NetworkManager::Instance()->CreateHeaders(true)) {
    for (qsizetype i = 0; i < path.size(); ++i) {
        // Escaping covers slashes and braces too, so "a/b" stays one segment as "a%2Fb", and a
        // value that reads "{1}" can't be taken for the next placeholder.
        const QByteArray segment = QUrl::toPercentEncoding(path[i].ToText());
        m_url.replace(QStringLiteral("{%1}").arg(i), QString::fromLatin1(segment));
    }
}

ServerRequest& ServerRequest::Query(const ParameterTable& parameters) {
    // Appends a text that brings its own "?", so one request takes one call of this.
    m_url += UrlHelper::GetUrl(parameters);
    return *this;
}

ServerRequest& ServerRequest::Body(const ParameterTable& parameters) {
    return JsonBody(UrlHelper::GetJsonString(parameters));
}

ServerRequest& ServerRequest::JsonBody(const QByteArray& json) {
    // Replaces the body, so the last of Body, JsonBody and HorseIds counts.
    m_body = json;
    return *this;
}

ServerRequest& ServerRequest::HorseIds(const QList<int>& ids) {
    return JsonBody("{\"horse_ids\": " + WriteRecord(ids) + '}');
}

ServerRequest& ServerRequest::WithoutHeaders() {
    m_headers.clear();
    return *this;
}

ServerRequest& ServerRequest::ApiKey(const QString& key) {
    m_headers = NetworkManager::Instance()->CreateHeaders(true, key);
    return *this;
}

void ServerRequest::Send(const RequestCallback& callback) const {
    WebRequestManager::Instance()->Send(m_method, m_url, m_headers, m_body, callback);
}

}  // namespace Trovenna
