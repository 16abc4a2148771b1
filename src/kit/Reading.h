#pragma once

#include <functional>
#include <memory>

#include "api/RequestCallback.h"
#include "engine/data/Record.h"

namespace Trovenna {

/// What an answer's envelope holds.
template <class Response>
using DataOf = decltype(Response::data);

/// One thing that a screen reads from the server again and again, of which only the latest answer counts:
///
///     Reading m_race{this};
///     MainMenuApiHelper::GetRaceById(id, m_race.Into<RaceDetailResponse>(Reading::Covered, show));
///
/// Exactly one of `got` and `failed` runs, unless a later request or Drop has come between.
class Reading {
public:
    /// How much the player notices of it. What the request service settles itself, they always hear of.
    enum Manner {
        Quiet,    ///< nothing
        Told,     ///< the server's message when it fails
        Covered,  ///< that, and the loading overlay meanwhile
    };

    explicit Reading(Referable* owner) : m_owner(owner) {}

    QString complaint;  ///< if there is one, the player is told this in place of the server's message

    template <class Response>
    RequestCallback Into(Manner manner, std::function<void(DataOf<Response>&)> got,
                         std::function<void()> failed = {}) {
        const auto take = [got = std::move(got)](const QByteArray& body) {
            Response answer;
            if (!TryReadRecord(body, answer)) return false;
            got(answer.data);
            return true;
        };
        return Begin(manner, take, std::move(failed));
    }

    bool IsRunning() const { return m_turns->ended != m_turns->begun; }
    void Drop() { m_turns->ended = ++m_turns->begun; }  ///< what is on its way changes nothing any more

private:
    struct Turns {
        int begun = 0;
        int ended = 0;
        int covering = 0;  ///< requests that need the overlay, superseded ones too
    };
    RequestCallback Begin(Manner manner, std::function<bool(const QByteArray&)> take,
                          std::function<void()> failed);

    Referable* m_owner;
    std::shared_ptr<Turns> m_turns = std::make_shared<Turns>();
};

/// A reading that no other one can supersede.
template <class Response>
RequestCallback Read(Referable* owner, Reading::Manner manner, std::function<void(DataOf<Response>&)> got,
                     std::function<void()> failed = {}) {
    return Reading(owner).Into<Response>(manner, std::move(got), std::move(failed));
}

}  // namespace Trovenna
