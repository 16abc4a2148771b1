/*
 * Reads the truth repeatedly after a lost answer, and works out how long the deed is held back and
 * whether a warning is due. Ask starts an Inquiry, OnTold takes its result and sets the timer for
 * the next Ask. News from the truth, the trace and the balances gathers in `m_hasNews` and is
 * passed on once, at the end of a reading.
 */
#include "kit/deeds/Doubt.h"

#include <algorithm>
#include <cmath>

#include "core/GameApp.h"
#include "engine/data/Record.h"
#include "kit/deeds/Inquiry.h"

namespace Trovenna {

namespace {

// In seconds.
constexpr double BetweenReadings = 3;
constexpr double LatestNews = 45;  // after the loss

double Now() {
    return Device().time->SinceStart();
}

}  // namespace

const QString Doubt::MayHaveSucceeded =
    "Your last try may have succeeded.\nPlease check before you try again.";

Doubt::Doubt(Component& owner, const Deed& deed, const QByteArray& before, const Callback<>& known,
             const Callback<>& settled)
    : m_owner(owner),
      m_deed(deed.key),
      m_truth(deed.truth.OnlyNews([this] { m_hasNews = true; })),
      m_trace(deed.trace.OnlyNews([this] { m_hasNews = true; })),
      m_known(known),
      m_settled(settled),
      m_lost(Now()) {
    if (deed.price == Deed::Balances) m_before = before;
    if (deed.price == Deed::Unseen) m_warning = MayHaveSucceeded;
    // Without a price `m_end` never runs, so the first complete reading already ends the hold.
    if (deed.price != Deed::Nothing)
        m_end = owner.After(LongestWork, Guard(this, [this] { Ask(); }), TimeKind::Real);
    Ask();
}

Doubt::~Doubt() = default;

int Doubt::Wait() const {
    // Rounded up and at least 1 while the timer runs: 0.2 seconds left are told as 1, because
    // callers take 0 to mean that there is nothing to wait for.
    return m_end.IsRunning() ? std::max(1, int(std::ceil(m_lost + LongestWork - Now()))) : 0;
}

void Doubt::TryNow(const Callback<bool>& tried) {
    if (m_inquiry) m_inquiry->TryNow(tried);
}

void Doubt::AskAnew() {
    if (m_inquiry) m_inquiry->AskAnew();
}

void Doubt::OnWarningRead() {
    ForgetWarning();
    m_settled();
}

void Doubt::ForgetWarning() {
    m_before.reset();
    m_warning.clear();
}

void Doubt::OnDoneAgain() {
    ForgetWarning();
    m_trace = {};
    m_known = m_settled = {};
    // A reading under way still carries the old trace, so one without it takes its place.
    if (m_inquiry) Ask();
}

/// Drops what is on its way.
void Doubt::Ask() {
    m_next.Stop();
    m_asked = Now();
    m_inquiry =
        std::make_unique<Inquiry>(m_owner, m_truth.And(m_trace), true, Callback<>(this, &Doubt::OnTold));
}

void Doubt::OnTold() {
    const auto inquiry = std::move(m_inquiry);  // until this has run
    const QByteArray balances = WriteRecord(GameApp::Instance()->ResouceDatas);
    if (std::exchange(m_balances, balances) != balances) m_hasNews = true;
    if (m_before && *m_before != balances)
        m_warning = "Your balance has changed since your last try.\nPlease check all your transactions.";
    // When `m_end` fires, its Ask replaces any earlier reading. One that arrives here with the
    // timer stopped was therefore asked for after the server's time was up.
    if (!m_end.IsRunning()) m_isOpen = false;
    // Once the hold is over, a reading asked for 44 seconds after the loss is followed by another;
    // one asked for after 45 is the last.
    if (m_isOpen || m_asked < m_lost + LatestNews)
        m_next = m_owner.After(BetweenReadings, Guard(this, [this] { Ask(); }), TimeKind::Real);
    else if (m_warning.isEmpty())
        m_settled();
    if (std::exchange(m_hasNews, false)) m_known();  // the last thing: it may be the end of this doubt
}

}  // namespace Trovenna
