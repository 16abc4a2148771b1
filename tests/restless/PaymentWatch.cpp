/*
 * Keeps books on what the server has done, by the text of each deed. OnDone opens a doubt, which
 * OnHeard removes and OnRead fills in, until both the balances and the state have been read since.
 * A deed done again while its doubt lacks something becomes a fault, and so does one sent while
 * the same is on its way. TakeFaults hands these over along with the doubts still open.
 */
#include "restless/PaymentWatch.h"

// Whatever isn't listed counts as a change. Only GET is tied to the start; the other words match
// anywhere in the deed.
bool PaymentWatch::Changes(const QString& deed) {
    static const QRegularExpression harmless(
        "^GET|check-nonce|valid|/fcm|/auth/|/read|lumacast|stomp|check-password|check-horse");
    return !deed.contains(harmless);
}

/// What the game must read besides the balances to know how this has ended.
QRegularExpression PaymentWatch::StateOf(const QString& deed) {
    static const QList<std::pair<const char*, const char*>> table{
        {"level-up|update-name|reset-stats|/energy|/boost$|update-stats|weapon", "^GET /horse"},
        {"/enter|/cancel$", "^GET /races"},
        {"user-created/race/create", "^GET .*user-created"},
        {"guild/races/create", "^GET /guild/races"},
        {"/claim", "^GET .*mail|^GET .*notif"},
        {"/guild-farms/horses|/leave", "^GET /user/information"},
        {"/lending/.*(rent|market|farm)", "^GET /lending"},
        {"upgrade-level", "^GET /guilds/.*upgrad"},
        {"master/withdraw", "^GET /guilds/information"}};
    // The first row that matches decides, so their order matters. No match gives an empty pattern,
    // and OnDone then takes the state as known.
    for (const auto& [change, reading] : table)
        if (deed.contains(QRegularExpression(change))) return QRegularExpression(reading);
    return {};
}

QString PaymentWatch::Doubt::Lacks() const {
    return QString(hasBalances ? "" : " the balances") + (hasState ? "" : " the state");
}

void PaymentWatch::OnSent(const QString& deed, double now) {
    if (m_onTheWay.contains(deed))
        m_faults << QString("%1 sent again after %2 s, while it was on its way")
                        .arg(deed)
                        .arg(now - m_onTheWay[deed]);
    m_onTheWay[deed] = now;
}

void PaymentWatch::OnGivenUp(const QString& deed) {
    OnEnded(deed);
    m_givenUp.insert(deed, 0);
}

void PaymentWatch::OnFinished(const QString& deed, bool isDone, double now) {
    // Taken out before OnDone, which would otherwise count this very completion as a repeat.
    const int again = m_givenUp.take(deed);
    if (!isDone) return;
    if (again > 0) m_faults << deed + " done again while the server was still at it";
    OnDone(deed, now);
}

void PaymentWatch::OnDone(const QString& deed, double now) {
    if (m_givenUp.contains(deed)) ++m_givenUp[deed];
    const auto doubt = m_doubts.find(deed);
    if (doubt != m_doubts.end() && !doubt->Lacks().isEmpty())
        m_faults << QString("%1 done again after %2 s; the game had not read%3")
                        .arg(deed)
                        .arg(now - doubt->since)
                        .arg(doubt->Lacks());
    m_doubts[deed] = {now, false, StateOf(deed).pattern().isEmpty()};
}

void PaymentWatch::OnHeard(const QString& deed) {
    m_doubts.remove(deed);
}

void PaymentWatch::OnTransactionDecided() {
    m_doubts.removeIf([](const auto& doubt) { return doubt.key().startsWith("wallet"); });
}

void PaymentWatch::OnRead(const QString& reading, double sent) {
    for (auto [deed, doubt] : m_doubts.asKeyValueRange()) {
        // A reading sent before the change can't vouch for it: after a deed done at 12.0, one sent
        // at 11.5 is passed over even if its answer comes at 13.
        if (sent < doubt.since) continue;
        doubt.hasBalances |= reading.endsWith("/user/user-items");
        doubt.hasState |= reading.contains(StateOf(deed));
    }
}

QStringList PaymentWatch::TakeFaults() {
    QStringList faults = std::exchange(m_faults, {});
    // Only faults and doubts begin anew; requests on their way or given up stay known.
    for (auto [deed, doubt] : std::exchange(m_doubts, {}).asKeyValueRange())
        if (!doubt.Lacks().isEmpty()) faults << "never learnt of " + deed + ": it lacks" + doubt.Lacks();
    return faults;
}
