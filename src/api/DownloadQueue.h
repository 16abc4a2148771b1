#pragma once

#include <QUrl>
#include <map>
#include <vector>

#include "engine/device/Http.h"

namespace Trovenna {
using namespace engine;

/// Lets downloads wait, so that each server gets only a few at a time: on a slow line, fifty at once would
/// all come too late. What was asked for last goes first, for that is what the player looks at; of what was
/// asked for in one frame, as a list does that opens, the first.
class DownloadQueue {
public:
    void Add(const HttpRequest& request, const Http::Callback& answered);
    /// Somebody has asked for this address again. While it waits, it now counts as asked for last.
    void Prefer(const QString& address);

private:
    struct Download {
        HttpRequest request;
        Http::Callback answered;
        quint64 frame;  ///< in which it was asked for last
    };
    struct Server {
        int sent = 0;                   ///< and not yet answered
        std::vector<Download> waiting;  ///< the latest one last
    };

    Server& ServerOf(const QString& address);
    void SendNext(Server& server);

    std::map<QUrl, Server> m_servers;  ///< by scheme, host and port
};

}  // namespace Trovenna
