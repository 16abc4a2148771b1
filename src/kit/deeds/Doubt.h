#pragma once

#include "engine/time/Timers.h"
#include "kit/deeds/Deed.h"

namespace Trovenna {
class Inquiry;

/// A deed whose answer was lost. The server may have done it or not, or still be at it: a gateway gives up
/// sooner. So what is true is read at once and every few seconds, and what a deed costs each time may not be
/// begun again before something has been read that was asked for late enough.
class Doubt : public Referable {
public:
    /// The request was on its way for `ran` seconds. `known` runs after the first reading, and after every
    /// other that brings something new; it may let go of the doubt.
    Doubt(Component& owner, const Deed& deed, double ran, const Callback<>& known);
    ~Doubt() override;

    /// Whether this may not be begun yet.
    bool Holds(const QString& deed) const { return m_isOpen && IsAbout(deed); }
    bool IsAbout(const QString& deed) const { return m_deed == deed; }
    /// Seconds until a reading can settle it; 0 once one is under way that will.
    int Wait() const;
    bool IsOver() const { return !m_inquiry && !m_next.IsRunning(); }

    void TryNow(const Callback<bool>& tried);  ///< as in LastingReading
    void AskAnew();                            ///< as in LastingReading
    /// The same is being done again, and what is found from now on may come of that: only what is true is
    /// still read.
    void OnDoneAgain();

private:
    void Ask();
    void OnTold();

    Component& m_owner;
    QString m_deed;
    Truth m_truth, m_trace;
    Callback<> m_known;
    double m_lost;              ///< when the answer was, in device time
    double m_wait = 0;          ///< seconds from then on, until an answer says how it has ended
    TimerHandle m_end, m_next;  ///< of that wait; the next reading
    std::unique_ptr<Inquiry> m_inquiry;
    double m_asked = 0;     ///< device time
    QByteArray m_balances;  ///< as they were told last
    bool m_hasNews = false;
    bool m_isOpen = true;
};

}  // namespace Trovenna
