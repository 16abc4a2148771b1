#pragma once

#include "core/PatientRetry.h"
#include "kit/Action.h"
#include "kit/Reading.h"
#include "profile/horse/StatBarElement.h"

namespace Trovenna {

void ShowWarningHorseInSchedulingToResultRace();

/// The six stats of a horse. The player shares its unspent points among them and saves all at once.
class StatPoints : public Control {
public:
    template <class Parent>
    StatPoints(Parent* parent, const QString& name) : Control(parent, name) {
        Listen();
    }

    Signal<> saved;

    /// Drops the points that weren't saved, unless a save was lost and this horse hasn't got them.
    void Init(std::shared_ptr<const HorseDetailData> horse);
    /// For a horse that is read again unasked: they stay as if a save had been lost.
    void KeepPoints() {
        if (m_sent == Nothing) m_sent = Unknown;
    }
    bool HasPendingPoints() const { return UsingPoints() > 0; }

private:
    void Listen();
    void GetStatsInfo(Reading::Manner manner);
    int UsingPoints() const;
    void OnUpdatePointRemain();
    void ShowPoints(const QString& colon);
    void OnUpdateStat();

    StatBarElement m_bars[6]{{this, "SPEED"},  {this, "STAMINA"}, {this, "IQ"},
                             {this, "SPIRIT"}, {this, "MUSCLE"},  {this, "AGILITY"}};
    Text m_textRemainingPoints{this, "m_textRemainingPoints"};
    Text m_textUsingPoints{this, "m_textUsingPoints"};
    Button m_btnSavePoint{this, "m_btnSavePoint"};

    std::shared_ptr<const HorseDetailData> m_horse;
    /// What the server has of the points in sight. Until the next horse has come, none are sent again, and
    /// what it has refused only when the player has changed it.
    enum { Nothing, Saved, Unknown, Refused } m_sent = Nothing;
    bool m_hasRanks = false;
    Reading m_ranks{this};
    PatientRetry m_ranksRetry{*Owner()};
    Action m_save{this};
};

}  // namespace Trovenna
