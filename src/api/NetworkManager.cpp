/*
 * Switches logging by server mode and builds request headers and addresses from the sign-in and
 * the server settings.
 */
#include "api/NetworkManager.h"

#include "api/ApiConfig.h"
#include "engine/Log.h"

namespace Trovenna {

void NetworkManager::OnCreated() {
    DSingleton::OnCreated();
    Log::SetEnabled(ApiMode() != Mode::PROD);
}

HttpHeaders NetworkManager::CreateHeaders(bool json, const QString& apiKey) const {
    HttpHeaders headers;
    if (json) headers.push_back({"Content-Type", "application/json"});
    // With nobody signed in, the header still goes out, holding just "Bearer ".
    headers.push_back({"Authorization", BearerOf(GameToken())});
    headers.push_back({"X-CLIENT-NAME", "TNAPP"});
    headers.push_back({"Access-Control-Allow-Origin", "*"});
    if (!apiKey.isEmpty()) headers.push_back({"x-api-key", apiKey.toUtf8()});
    return headers;
}

// The parts are joined as they stand, slashes included.
QString NetworkManager::GetURL(API api) const {
    return m_settings.apiServer + m_settings.apiGamePath + ApiConfig::APIConfig.value(api);
}

}  // namespace Trovenna
