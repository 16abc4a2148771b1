#pragma once

#include "api/API.h"
#include "api/NetworkManager.h"
#include "api/WebRequestManager.h"

namespace Trovenna {

/// The request that edits a guild. It goes as a form, for it may carry a picture.
inline void SendGuildInformation(int guildId, const WebRequestManager::GuildInfo& guild, const QImage& logo,
                                 const QString& extension, const RequestCallback& answer) {
    const NetworkManager& network = *NetworkManager::Instance();
    const QString url =
        network.GetURL(API::ApiUpdateGuildInformation).replace("{0}", QString::number(guildId));
    WebRequestManager::Instance()->SendGuildImage(network.CreateHeaders(false), url, guild, logo, extension,
                                                  answer);
}

}  // namespace Trovenna
