#pragma once

#include <QByteArray>
#include <QString>

#include "base/GameBuildConfig.h"

namespace Trovenna {

/// Every address that depends on the server environment. The values stand in assets/Config/Servers.json, one
/// block for each environment, and are built into the program. What a block leaves out the game does without.
struct ServerSettings {
    QString apiServer;      ///< scheme and host of the REST server
    QString apiGamePath;    ///< every endpoint's path begins so
    QString walletLink;     ///< opens a page inside the MetaMask app
    QString walletPage;     ///< the page that asks the wallet, without its scheme
    QString metamaskStore;  ///< where players get the wallet apps
    QString tokenPocketStore;
    QString raceResult;               ///< race-result pages begin so
    QString vireox;                   ///< the partner platform
    QString avatar;                   ///< pictures of what horses wear begin so
    QString assetBundleVersion;       ///< the list of bundle versions
    QString privacyPolicy;            ///< a web page
    QString GUILD_SYSTEM_POLICY_URL;  ///< what a guild's master accepts; the privacy policy where none is set
    QString testHost;                 ///< is told when a race starts
    QString pushAddress;              ///< the WebSocket of the push service
    QString lumacastAddress;          ///< the advert partner; the base of the advert page
    QString lumacastPartnerId;
    QString lumacastPartnerName = "TROVENNA";

    /// Where the server on this machine listens: "{port}" in the block LOCAL. Nothing else can be chosen from
    /// outside, for an address could lead a password to a stranger.
    inline static quint16 localPort = 8080;

    static ServerSettings For(Mode mode);
    static ServerSettings FromJson(const QByteArray& allModes, Mode mode);
};

}  // namespace Trovenna
