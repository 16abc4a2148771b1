#pragma once

#include <memory>
#include <vector>

#include "api/AnswerData.h"
#include "core/LastingReading.h"

namespace Trovenna {

/// How the game learns what is true of something: what it asks the server, and who takes the answer.
///
///     Truth(this, std::bind_front(MainMenuApiHelper::GetHorseById, id),
///           [this](const HorseDetailData& horse) { Show(horse); });
///
/// The endpoint knows the record. A function that returns another Truth asks on.
class Truth {
public:
    /// The answer has been understood: this is what follows from it. None for any other answer.
    using Sequel = std::shared_ptr<const Truth>;
    struct Question {
        double delay = 0;  ///< seconds until it is asked
        LastingReading::Endpoint ask;
        std::function<Sequel(int code, const QByteArray& body)> take;
    };

    Truth() = default;  ///< nothing but the balances: see Truths::OfBalances

    /// `gone` runs where the server refuses the question. Neither runs once the owner has gone, but the
    /// answer counts all the same.
    template <class Endpoint, class Got>
    Truth(Referable* owner, Endpoint endpoint, Got got, std::function<void()> gone = {}) {
        const auto parse = std::make_shared<Parser>();
        const auto ask = [=, got = Guarded(owner, got)](const RequestCallback& answer) {
            endpoint(Typed<decltype(got)>{answer, got, parse});
        };
        const Callback<> refused(owner, std::move(gone));
        const auto take = [=](int code, const QByteArray& body) -> Sequel {
            if (code == 200) return (*parse)(body);
            if (!IsRefusal(code)) return {};
            refused();
            return std::make_shared<Truth>();
        };
        m_questions.push_back({0, ask, take});
    }

    /// Asks it only after so many seconds.
    Truth After(double delay) const {
        Truth later = *this;
        for (Question& question : later.m_questions) question.delay += delay;
        return later;
    }

    /// Both.
    Truth And(const Truth& other) const {
        Truth both = *this;
        both.m_questions.insert(both.m_questions.end(), other.m_questions.begin(), other.m_questions.end());
        return both;
    }

    /// For what is asked again and again: an answer that says the same as the one before isn't taken again.
    /// `changed` runs for any other.
    Truth OnlyNews(const std::function<void()>& changed) const;

    const std::vector<Question>& Questions() const { return m_questions; }

private:
    using Parser = std::function<Sequel(const QByteArray& body)>;

    /// Turns into the callback for whatever record the endpoint answers with.
    template <class Got>
    struct Typed {
        const RequestCallback& answer;
        const Got& got;
        const std::shared_ptr<Parser>& parse;

        template <class Response>
        operator CallbackFor<Response>() const {
            *parse = [got = got](const QByteArray& body) -> Sequel {
                const auto data = DataIn<Response>(body);
                return data ? std::make_shared<Truth>(got(*data)) : nullptr;
            };
            return answer;
        }
    };

    template <class Got>
    static auto Guarded(Referable* owner, Got got) {
        return [owner = Ref<Referable>(owner), got = std::move(got)](const auto& record) {
            if constexpr (std::is_convertible_v<decltype(got(record)), Truth>) {
                return owner ? Truth(got(record)) : Truth();
            } else {
                if (owner) got(record);
                return Truth();
            }
        };
    }

    static bool IsRefusal(int status) { return status == 400 || status == 403 || status == 404; }

    std::vector<Question> m_questions;
};

}  // namespace Trovenna
