/*
 * Turns a request's callbacks into one awaitable result: an answer gives its code and body,
 * whatever the success flag says, and another end gives none.
 */
#include "core/splash/ServerAnswer.h"

#include "core/GameApp.h"

namespace Trovenna {

Async<std::optional<ServerAnswer>> Ask(const std::function<void(const RequestCallback&)>& question) {
    const Async<std::optional<ServerAnswer>> answer;
    RequestCallback callback(GameApp::Instance(), [answer](bool, int code, const QByteArray& body) {
        answer.Complete(ServerAnswer{code, body});
    });
    callback.WhenEnded([answer](RequestEnd end) {
        // An answered request has its result from the callback above.
        if (end != RequestEnd::Answered) answer.Complete({});
    });
    question(callback.Silently());
    return answer;
}

}  // namespace Trovenna
