#pragma once

#include <functional>
#include <memory>
#include <optional>

#include "api/AnswerData.h"
#include "api/RequestCallback.h"

namespace Trovenna {

template <class Got>
class Receiver;

/// One thing that a screen reads from the server again and again, of which only the latest answer counts:
///
///     Reading m_race{this};
///     MainMenuApiHelper::GetRaceById(id, m_race.Into(Reading::Covered, [this](const RaceDetailData& race) {
///     ... }));
///
/// The endpoint knows the record. Exactly one of `got` and `failed` runs, unless the answer is no longer
/// wanted.
class Reading {
public:
    /// How much the player notices of it. What the request service settles itself they hear of, unless it is
    /// silent.
    enum Manner {
        Silent,          ///< nothing: for what the game asks and repeats by itself
        Quiet,           ///< nothing of a refusal
        Told,            ///< the server's message when it fails
        Covered,         ///< that, and the loading overlay meanwhile
        QuietlyCovered,  ///< only the overlay
    };
    /// How long an answer is wanted.
    enum Scope {
        Anywhere,  ///< until a later request or Drop
        Here,      ///< besides, only until a screen comes or goes: nothing opens late over another
    };

    explicit Reading(Referable* owner, Scope scope = Anywhere) : m_owner(owner), m_scope(scope) {}

    QString complaint;  ///< if there is one, the player is told this in place of the server's message
    QString title = "Information";  ///< of what they are told

    template <class Got>
    Receiver<Got> Into(Manner manner, Got got, std::function<void()> failed = {}) {
        return {*this, manner, std::move(got), std::move(failed)};
    }

    bool IsRunning() const { return m_turns->ended != m_turns->begun; }
    void Drop() { m_turns->ended = ++m_turns->begun; }  ///< what is on its way changes nothing any more

private:
    template <class Got>
    friend class Receiver;

    struct Turns {
        int begun = 0;
        int ended = 0;
        int covering = 0;  ///< requests that need the overlay, superseded ones too
    };
    RequestCallback Begin(Manner manner, std::function<bool(const QByteArray&)> take,
                          std::function<void()> failed);

    Referable* m_owner;
    Scope m_scope;
    std::shared_ptr<Turns> m_turns = std::make_shared<Turns>();
};

/// What Reading::Into gives to an endpoint. It becomes the callback for whatever record that endpoint answers
/// with.
template <class Got>
class Receiver {
public:
    Receiver(const Reading& reading, Reading::Manner manner, Got got, std::function<void()> failed)
        : m_reading(reading), m_manner(manner), m_got(std::move(got)), m_failed(std::move(failed)) {}

    /// As RequestCallback::Holding.
    Receiver& Holding(std::shared_ptr<void> held) {
        m_held = std::move(held);
        return *this;
    }

    template <class Response>
    operator CallbackFor<Response>() {
        const auto take = [got = m_got](const QByteArray& body) mutable {
            auto data = DataIn<Response>(body);
            if (data) got(*data);
            return data.has_value();
        };
        CallbackFor<Response> callback = m_reading.Begin(m_manner, take, std::move(m_failed));
        if (m_held) callback.Holding(std::move(m_held));
        return callback;
    }

private:
    Reading m_reading;  ///< a copy counts the same turns
    Reading::Manner m_manner;
    Got m_got;
    std::function<void()> m_failed;
    std::shared_ptr<void> m_held;
};

/// A reading that no other one can supersede.
template <class Got>
Receiver<Got> Read(Referable* owner, Reading::Manner manner, Got got, std::function<void()> failed = {}) {
    return Reading(owner).Into(manner, std::move(got), std::move(failed));
}

}  // namespace Trovenna
