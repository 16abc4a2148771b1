#pragma once

#include <map>

#include "engine/objects/Component.h"
#include "kit/deeds/Deed.h"

namespace Trovenna {
class Inquiry;

/// What the player has the server do, from the press until the game knows how it has ended. It belongs to the
/// application: who leaves a screen and comes back can't do the same again meanwhile, but anything else. It
/// is forgotten when the player signs out.
class OpenDeeds : public Component {
public:
    static OpenDeeds& Instance();

    /// False while it is open. Then the player is told why, and what isn't known is read at once.
    bool MayBegin(const QString& deed);
    static bool IsUnderWay(const QString& deed);

    void Begin(const QString& deed);
    void End(const QString& deed);
    /// Nobody knows how it has ended. Until the server has told, it stays open; `known` runs then.
    void Doubt(const Deed& deed, const Callback<>& known);
    /// The server has refused it: what the game shows is out of date.
    void Refuse(const Deed& deed);

    /// Holds until the player signs out.
    std::function<bool()> WhileSignedIn() const;

    void OnCreated() override;

private:
    struct Entry {
        double begun = 0;                  ///< device time
        std::shared_ptr<Inquiry> inquiry;  ///< none while the request is on its way
    };

    void TellThatItTakesLong(double begun) const;
    void TryNow(Inquiry& inquiry) const;
    void AskAnew() const;
    void Forget();

    std::map<QString, Entry> m_entries;
    std::list<std::shared_ptr<Inquiry>> m_updates;  ///< after refusals
    int m_signOuts = 0;
};

}  // namespace Trovenna
