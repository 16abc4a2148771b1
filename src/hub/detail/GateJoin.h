#pragma once

#include "api/records/HorseRecords.h"
#include "api/records/RaceRecords.h"
#include "kit/Action.h"

namespace Trovenna {

/// The way from a free gate to the choice of a horse, by the password where the race has one. It is kept
/// apart from the rows, which come and go while the player types.
class GateJoin : public Referable {
public:
    GateJoin();

    void Begin(std::shared_ptr<RaceDetailData> race, int gateIndex);
    void Abandon();

private:
    void AskForPassword();
    void CheckPassword();
    void LoadHorses(int page = 1);
    void OfferHorses(const HorseDetailListData& page) const;
    QString Password() const;  ///< the accepted one of this race, if any

    std::shared_ptr<RaceDetailData> m_race;  ///< none once the player has turned away
    int m_gateIndex = 0;
    QString m_input;
    int m_unlockedRace = 0;  ///< the one that GameApp::RacePassword belongs to

    Action m_check{this};
};

}  // namespace Trovenna
