#pragma once

#include <functional>
#include <optional>

#include "api/RequestCallback.h"
#include "engine/time/Async.h"

namespace Trovenna {

struct ServerAnswer {
    int code = 0;
    QByteArray body;
};

/// Puts a question to the server, for a routine that waits for the answer and asks again by itself: the
/// player hears nothing of it. None when there is no connection, or the request service has settled it.
Async<std::optional<ServerAnswer>> Ask(const std::function<void(const RequestCallback&)>& question);

}  // namespace Trovenna
