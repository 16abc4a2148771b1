#pragma once

#include "engine/time/Timers.h"
#include "kit/deeds/Deed.h"

namespace Trovenna {
class Inquiry;

/// A deed whose answer was lost. The server may have done it or not, or still be at it: a gateway gives up
/// sooner. So what is true is read at once and every few seconds. What the server would take a price for
/// again may not be begun before something has been read that was asked for late enough, and whoever begins
/// it then is warned first.
class Doubt : public Referable {
public:
    static constexpr double LongestWork = 30;  ///< seconds, of a server that a gateway has given up
    static const QString MayHaveSucceeded;     ///< the warning where nothing tells more

    /// `before` are the balances that the game knew when it sent the request. `known` runs after the first
    /// reading, and after every other that brings something new; it may let go of the doubt. `settled` runs
    /// when nobody has to be warned any more.
    Doubt(Component& owner, const Deed& deed, const QByteArray& before, const Callback<>& known,
          const Callback<>& settled);
    ~Doubt() override;

    const QString& Name() const { return m_deed; }
    bool IsAbout(const QString& deed) const { return m_deed == deed; }
    bool Holds() const { return m_isOpen; }  ///< the deed may not be begun yet
    /// Seconds until a reading can settle it; 0 once one is under way that will.
    int Wait() const;
    bool IsOver() const { return !m_inquiry && !m_next.IsRunning(); }
    /// For who is about to do the same again: why they should look first whether it has been done. Empty
    /// where nothing suggests that, and once they have read it.
    const QString& Warning() const { return m_warning; }
    void OnWarningRead();

    void TryNow(const Callback<bool>& tried);  ///< as in LastingReading
    void AskAnew();                            ///< as in LastingReading
    /// The same is being done again, and what is found from now on may come of that: only what is true is
    /// still read.
    void OnDoneAgain();

private:
    void Ask();
    void OnTold();
    void ForgetWarning();

    Component& m_owner;
    QString m_deed;
    Truth m_truth, m_trace;
    Callback<> m_known, m_settled;
    double m_lost;                       ///< when the answer was, in device time
    std::optional<QByteArray> m_before;  ///< the balances, while a change of them is worth a warning
    QString m_warning;
    TimerHandle m_end, m_next;  ///< of the time that the server may need; the next reading
    std::unique_ptr<Inquiry> m_inquiry;
    double m_asked = 0;     ///< device time
    QByteArray m_balances;  ///< as they were told last
    bool m_hasNews = false;
    bool m_isOpen = true;
};

}  // namespace Trovenna
