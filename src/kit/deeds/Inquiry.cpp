/*
 * Counts what is still open, one for the balances and one for each question, and reports when the
 * count reaches zero. An answer may bring a sequel with more questions; these are counted before
 * the answered one is taken off, so the count can't reach zero in between.
 */
#include "kit/deeds/Inquiry.h"

#include "core/GameApp.h"

namespace Trovenna {

namespace {

/// A breakdown of the server that lasts.
class Breakdown {
public:
    // Any other code starts the minute afresh: 500 at 0, 30 and 60 seconds lasts at the third, but
    // not if the one at 30 was a 200.
    bool Lasts(int code) {
        constexpr double Patience = 60;  // seconds
        const double now = Device().time->SinceStart();
        if (code != 500)
            m_since.reset();
        else if (!m_since)
            m_since = now;
        return m_since && now - *m_since >= Patience;
    }

private:
    std::optional<double> m_since;
};

}  // namespace

Inquiry::Inquiry(Component& owner, const Truth& truth, bool isAnnounced, const Callback<>& known)
    : m_owner(owner), m_known(known) {
    GameApp::Instance()->ReadBalances(isAnnounced, {this, &Inquiry::OnKnown});
    Ask(truth);
}

void Inquiry::Ask(const Truth& truth) {
    for (const Truth::Question& question : truth.Questions()) {
        ++m_open;
        const auto take = [this, question, breakdown = Breakdown()](int code,
                                                                    const QByteArray& body) mutable {
            const Truth::Sequel sequel = question.take(code, body);
            if (sequel) Ask(*sequel);
            // A sequel without questions is an answer too; only a null one leaves the question
            // open.
            return sequel || breakdown.Lasts(code);
        };
        // `begin` keeps a reference to its reading over the delay. That needs a std::list, whose
        // elements stay in place while sequels add more.
        const auto begin = [=, this, &reading = m_readings.emplace_back(m_owner)] {
            reading.Begin(question.ask, take, {this, &Inquiry::OnKnown});
        };
        question.delay > 0 ? void(m_owner.After(question.delay, Guard(this, begin), TimeKind::Real))
                           : begin();
    }
}

void Inquiry::TryNow(const Callback<bool>& tried) {
    GameApp::Instance()->TryBalancesNow(tried);
    for (LastingReading& reading : m_readings)
        if (!reading.IsKnown()) reading.TryNow(tried);
}

void Inquiry::AskAnew() {
    for (LastingReading& reading : m_readings) reading.AskAnew();
}

void Inquiry::OnKnown() {
    if (--m_open == 0) m_known();
}

}  // namespace Trovenna
