#pragma once

#include "api/ServerSettings.h"
#include "api/WebRequestManager.h"
#include "api/records/AccountRecords.h"
#include "base/DSingleton.h"

namespace Trovenna {
using namespace engine;

enum class API;

/// Path parts of the pictures of what a horse wears.
namespace AvatarEndPointConfig {
inline const QString Glass = "/_horse/_avatar/_glass/";
inline const QString Shoes = "/_horse/_avatar/_shoes/";
inline const QString Body = "/_horse/_avatar/_body/";
inline const QString Armor = "/_horse/_avatar/_armor/";
inline const QString Skin = "/_horse/_avatar/_skin/";
}  // namespace AvatarEndPointConfig

/// Which servers the game talks to, and as whom.
class NetworkManager : public DSingleton<NetworkManager> {
public:
    /// Who is signed in; replaced whole with every sign-in, and never logged.
    SigninInfo m_signinInfo;

    const SigninInfo& UserInfo() const { return m_signinInfo; }
    void InitSignInfo(const SigninInfo& info) { m_signinInfo = info; }
    /// Empty when nobody is signed in.
    const QString& GameToken() const { return m_signinInfo.access_token; }

    /// What proves a sign-in in the header "Authorization".
    static QByteArray BearerOf(const QString& token) { return "Bearer " + token.toUtf8(); }
    /// The headers of a signed-in request. Forms go without `json`; the key is for the live-race data.
    HttpHeaders CreateHeaders(bool json, const QString& apiKey = {}) const;
    /// The whole address of an endpoint, with its placeholders.
    QString GetURL(API api) const;

    const QString& ServerURL() const { return m_settings.apiServer; }
    const QString& WalletLink() const { return m_settings.walletLink; }
    const QString& MetamaskUrl() const { return m_settings.walletPage; }
    const QString& MetamaskStore() const { return m_settings.metamaskStore; }
    const QString& TokenPocketStore() const { return m_settings.tokenPocketStore; }
    const QString& RaceResultUrl() const { return m_settings.raceResult; }
    const QString& VireoxUrl() const { return m_settings.vireox; }
    const QString& AvatarURL() const { return m_settings.avatar; }
    const QString& GetAssetBundleVersionUrl() const { return m_settings.assetBundleVersion; }
    const QString& LumacastPartnerId() const { return m_settings.lumacastPartnerId; }
    const QString& LumacastPartnerName() const { return m_settings.lumacastPartnerName; }

    static Mode ApiMode() { return GameBuildConfig::instance().serverMode; }
    static Mode mode() { return ApiMode(); }

    void OnCreated() override;

private:
    ServerSettings m_settings = ServerSettings::For(ApiMode());
};

}  // namespace Trovenna
