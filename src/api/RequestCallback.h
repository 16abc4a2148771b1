#pragma once

#include <QByteArray>
#include <memory>
#include <vector>

#include "engine/objects/Callback.h"

namespace Trovenna {
using namespace engine;

/// How a request came to its end.
enum class RequestEnd {
    Answered,   ///< the callback gets the answer
    Settled,    ///< no answer for the callback; the request service has told the player what is wrong
    Unnoticed,  ///< no answer either, and the player knows of nothing
};

/// Where the answer to a request goes:
///
///     MainMenuApiHelper::GetRaceList(filter, {this, &RaceListWindow::OnRaceList});
///     void RaceListWindow::OnRaceList(bool success, int code, const QByteArray& body);
///
/// `success` is always false and says nothing: the status code decides. The body is UTF-8.
///
/// An answer comes with a status below 400, with 400 or with 500. Everything else that can happen the request
/// service settles with the player itself. What must be undone then as well belongs into the end notice:
///
///     GuildApiHelper::Donate(item, RequestCallback(this, &DonatePopup::OnDonated)
///                                      .WhenEnded([this](RequestEnd) { btnDonate.SetInteractable(true); }));
class RequestCallback : public Callback<bool, int, const QByteArray&> {
public:
    using Callback::Callback;

    /// `ended` runs once when the request is over, whatever came of it, and before the answer is handed over.
    RequestCallback& WhenEnded(std::function<void(RequestEnd)> ended) {
        m_ended = std::move(ended);
        return *this;
    }

    /// Keeps something, such as the busy popup, until the request is over, and lets go of it before anybody
    /// is told. That also happens when the owner has gone.
    RequestCallback& Holding(std::shared_ptr<void> held) {
        return Finally([held = std::move(held)](bool) {});
    }

    /// For what must be undone even when the owner has gone. `last` learns whether the answer is about to
    /// reach anybody; then it is dropped, by all copies of this callback.
    RequestCallback& Finally(std::function<void(bool isReceived)> last) {
        m_last.push_back(std::make_shared<std::function<void(bool)>>(std::move(last)));
        return *this;
    }

    /// For a request that may be overtaken by another: once this is no longer so, nobody hears of it any
    /// more, the player included.
    RequestCallback& While(std::function<bool()> isWanted) {
        m_isWanted = std::move(isWanted);
        return *this;
    }
    bool IsWanted() const { return !m_isWanted || (*this && m_isWanted()); }

    /// For what the game asks and repeats by itself: the player hears only of their sign-in, an advert that
    /// they owe, and maintenance. Every other status comes as an answer.
    RequestCallback& Silently() {
        m_isSilent = true;
        return *this;
    }
    bool IsSilent() const { return m_isSilent; }

    // For the request service, which calls one of the two once.
    void Answer(int code, const QByteArray& body) const {
        End(RequestEnd::Answered);
        if (IsWanted()) (*this)(false, code, body);
    }
    void End(RequestEnd end) const {
        for (const auto& step : m_last)
            if (const auto last = std::exchange(*step, {}))
                last(end == RequestEnd::Answered && *this && IsWanted());
        if (*this && IsWanted() && m_ended) m_ended(end);
    }

private:
    std::function<void(RequestEnd)> m_ended;
    std::function<bool()> m_isWanted;
    bool m_isSilent = false;
    std::vector<std::shared_ptr<std::function<void(bool)>>> m_last;
};

/// The same where a good answer is a `Response`. An endpoint names it here once, and whoever reads the answer
/// through a Reading or a PagedList gets that record and no other.
template <class Response>
class CallbackFor : public RequestCallback {
public:
    using RequestCallback::RequestCallback;
    CallbackFor(const RequestCallback& other) : RequestCallback(other) {}
};

}  // namespace Trovenna
