#pragma once

#include <list>
#include <map>

#include "engine/objects/Component.h"
#include "kit/deeds/Deed.h"

namespace Trovenna {
class Doubt;
class Inquiry;

/// What the player has the server do, from the press until the game knows how it has ended. It belongs to the
/// application: who leaves a screen and comes back can't do the same again meanwhile, but anything else. When
/// the player signs out or closes the game, only what costs each time, or has gone to the wallet, is
/// remembered: see KeptDeeds.
class OpenDeeds : public Component {
public:
    static OpenDeeds& Instance();

    /// False while it is open. Then the player is told why, and what isn't known is read at once. False once
    /// more where they must first hear that it may have been done.
    bool MayBegin(const QString& deed);
    static bool IsUnderWay(const QString& deed);
    /// Whether the server may still do it, or may have done it without the game knowing.
    bool IsExpected(const DeedName& deed) const;
    /// Whether the game still expects news of something whose answer was lost.
    bool HasDoubts() const;

    void Begin(const Deed& deed);
    void End(const QString& deed);
    /// The chain may still carry it out, but nobody waits for that any more.
    void Release(const QString& deed);
    /// Nobody knows how it has ended: see Doubt. `isUntold` where the message of the loss is about to come.
    void Lose(const Deed& deed, const Callback<>& known, bool isUntold = false);
    /// Tells how long it has to wait. False where it needn't.
    bool TellToWait(const DeedName& deed) const;
    /// The game has found out that it has been done after all: the message of its loss goes.
    void OnDone(const DeedName& deed);
    /// The server has refused it: what the game shows is out of date.
    void Refuse(const Deed& deed);

    /// Holds until the player signs out.
    std::function<bool()> WhileSignedIn() const;

    void OnCreated() override;

private:
    struct Entry {
        double begun;         ///< device time
        QByteArray balances;  ///< as the game knew them then
        bool isReleased = false;
    };

    bool TellOfLoss(const Callback<>& onOK);  ///< as GameApp::tellToWait
    void TellThatItTakesLong(const Entry& entry) const;
    void TellWhatIsMissing(Doubt& doubt) const;
    bool IsLeftOver(const QString& deed) const;
    void TellOfLeftOver(const QString& deed) const;
    void TryNow(Doubt& doubt) const;
    void AskAnew() const;
    void Forget();

    std::map<QString, Entry> m_underWay;
    std::list<std::shared_ptr<Doubt>> m_doubts;
    std::weak_ptr<Doubt> m_untold;                  ///< the message of its loss is about to come
    std::list<std::shared_ptr<Inquiry>> m_updates;  ///< after refusals
    int m_signOuts = 0;
    double m_lastSignOut = 0;  ///< device time; at first, when the game was started
};

}  // namespace Trovenna
