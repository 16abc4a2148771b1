/*
 * Sends the requests of the start-up: two go to API endpoints through ServerRequest with the
 * headers cleared, and the third fetches a plain text past the rules that judge the game server's
 * answers.
 */
#include "api/SplashApiHelper.h"

#include "api/NetworkManager.h"
#include "api/ServerRequest.h"

namespace Trovenna::SplashApiHelper {

void CheckVersion(const QString& platform, const QString& version,
                  const CallbackFor<VersionResponse>& callback) {
    ServerRequest(METHODE::GET, API::CheckVersion)
        .WithoutHeaders()
        .Query({{"type", platform}, {"version", version}})
        .Send(callback);
}

void GetAssetbundle(const QString& platform, const CallbackFor<GetAssetBundleResponse>& callback) {
    ServerRequest(METHODE::GET, API::APIGetAssetbundle)
        .WithoutHeaders()
        .Query({{"os", platform}})
        .Send(callback);
}

void GetAssetBundleVersion(const Callback<bool, const QByteArray&>& callback) {
    const QString url = NetworkManager::Instance()->GetAssetBundleVersionUrl();
    // Here the callback runs before this function returns, so the caller must be ready for it
    // already.
    if (url.isEmpty()) return callback(false, {});
    WebRequestManager::Instance()->GetText(url, callback);
}

}  // namespace Trovenna::SplashApiHelper
