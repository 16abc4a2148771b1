/*
 * Makes the rows of a finished race and draws one of them in a list cell. RowsOf turns the race's
 * gates into shared row data in the order of the finish; UpdateContent then keeps the row it is
 * handed in m_row, and the drawing methods and click handlers read it from there. The career comes
 * later, from a request of its own, and is stored in the row rather than in the cell, so it is
 * still there when another cell shows that row.
 */
#include "hub/detail/GateResultHorseElement.h"

#include "api/MainMenuApiHelper.h"
#include "base/FunctionUtils.h"
#include "content/SpriteManager.h"
#include "engine/data/NumberText.h"
#include "hub/detail/HorseDetailElement.h"
#include "hub/detail/RaceRewardInfoPopup.h"
#include "kit/GameConstant.h"
#include "kit/Navigation.h"
#include "kit/Texts.h"
#include "kit/race/RaceMoney.h"

namespace Trovenna {
namespace {

// Places 1 to this number get a rank picture and a background of their own instead of a written
// place.
constexpr int Medals = 3;

// Returns a copy of the first entry whose field equals the value, or a default-constructed one if
// there is none, so callers can fill in a reward without testing for its absence first.
template <class Entry>
Entry FirstWith(const QList<Entry>& entries, int Entry::* key, int value) {
    const auto found = std::ranges::find(entries, value, key);
    return found != entries.end() ? *found : Entry();
}

}  // namespace

// Empty gates are left out, but a row keeps the index of its gate: with gates 0 and 2 taken, the
// rows carry 0 and 2, not 0 and 1.
std::vector<std::shared_ptr<ResultRowData>> GateResultHorseElement::RowsOf(
    const std::shared_ptr<RaceDetailData>& race) {
    std::vector<std::shared_ptr<ResultRowData>> rows;
    for (int gate = 0; gate < race->gates.size(); ++gate)
        if (!race->gates[gate].IsNull())
            rows.push_back(std::make_shared<ResultRowData>(race, race->gates[gate], gate));
    // The sort is stable, so horses with an equal position stay in the order of their gates.
    std::ranges::stable_sort(rows, {}, [](const auto& row) { return row->gate.RacePosition(); });
    // The prize goes by the place in the sorted list, so this has to follow the sort. Row 0 gets
    // the first prize entry; a row beyond the end of the prizes gets that of a default entry.
    for (std::size_t i = 0; i < rows.size(); ++i)
        rows[i]->prize = race->race_prizes.value(qsizetype(i)).prize;
    return rows;
}

// The handlers look at m_row when they are clicked, not when they are added, so a cell that has
// been given another row opens the horse it shows now.
void GateResultHorseElement::OnCreated() {
    m_btnClick.clicked.AddListener(
        this, [this] { HorseDetailElement::Open({m_row->gate.horse.id, m_row->race, false}); });
    m_btnShowJackpotRewardInfo.clicked.AddListener(
        this, [this] { OpenPopup(ScreenIds::RaceRewardInfoPopup, Rewards()); });
}

// The row must be stored first, as ShowCareer and UpdateJackpotRaceUI take no argument and read
// m_row.
void GateResultHorseElement::UpdateContent(const std::shared_ptr<ResultRowData>& row) {
    m_row = row;
    const Gate& gate = row->gate;
    runner.Init(gate.horse, 30);
    ShowPlace(gate.race_position);
    gateElement.Init(row->GateIndex + 1, false);
    m_textBloodline.SetText(RichText::Escape(gate.horse.bloodline.name));
    txtExp.SetText(QString::number(gate.experience_received));
    txtPrize.SetText(row->prize == 0
                         ? Texts::None
                         : ShortNumberText(row->prize, GameConstant::MAX_DIGITS_DECIMAL_PART) + " " +
                               FunctionUtils::GetIconCurrency(RaceMoney::PrizeCurrency(*row->race)));
    ShowCareer();
    UpdateJackpotRaceUI();
}

// Place 2 gets the pictures with index 1 and no text, place 5 gets empty pictures and "5TH", and 0
// or less counts as no place. Both pictures and the text are set in each case, so nothing stays
// from the row shown before.
void GateResultHorseElement::ShowPlace(int place) {
    const SpriteManager& sprites = *SpriteManager::Instance();
    const bool hasMedal = place >= 1 && place <= Medals;
    m_imgRank.SetSprite(hasMedal ? sprites.GetRankSprite(place - 1) : Sprite());
    m_imgBg.SetSprite(hasMedal ? sprites.GetBgSpriteOfLeaderboardElement(place - 1) : Sprite());
    m_textRank.SetText(hasMedal     ? QString()
                       : place <= 0 ? Texts::None
                                    : QString("%1<size=14>TH</size>").arg(place));
}

void GateResultHorseElement::ShowCareer() {
    runner.ShowCareer(m_row->career ? &*m_row->career : nullptr);
    // The flag is raised before the request goes out. The answer calls ShowCareer again on the
    // cells that show the row, and without the flag each of those calls would send another
    // request.
    if (std::exchange(m_row->isCareerAsked, true)) return;

    // The lambda holds the row itself, not just the cell: if the cell has moved on to another row
    // by then, the career still lands in the row it was asked for.
    const auto take = [this, row = m_row](const HorseDetailData& horse) {
        row->career = horse.career;
        // By now any cell of the list may show that row.
        for (GateResultHorseElement* cell : Owner().Parent()->GetAllInChildren<GateResultHorseElement>())
            if (cell->m_row == row) cell->ShowCareer();
    };
    MainMenuApiHelper::GetHorseByIdInRace(m_row->gate.horse.id, m_row->race->id,
                                          Read(this, Reading::Quiet, take));
}

// In a race with a jackpot the button is there on each row, so that rows look alike, but it can be
// pressed only where the horse has won something. A fifth place without any reward thus shows a
// disabled button and no icon.
void GateResultHorseElement::UpdateJackpotRaceUI() {
    const auto rewards = Rewards();
    const bool hasOther = rewards->HasNewRecordReward() || rewards->HasGuildReward();
    const bool hasAny = hasOther || rewards->HasJackpot();
    m_btnShowJackpotRewardInfo.SetShown(hasOther || m_row->race->jackpot);
    m_btnShowJackpotRewardInfo.SetInteractable(hasAny);
    m_goJackpotRewardTooltipIcon.SetShown(hasAny);
}

// Jackpot and guild rewards are looked up by the place, the record by the horse's id. The result
// is built anew on each call, so the popup gets an object of its own.
std::shared_ptr<RaceRewardInfoPopupProperties> GateResultHorseElement::Rewards() const {
    const RaceDetailData& race = *m_row->race;
    const int place = m_row->gate.race_position;
    auto rewards = std::make_shared<RaceRewardInfoPopupProperties>();
    rewards->horseId = m_row->gate.horse.id;
    rewards->raceId = race.id;
    rewards->amountPoolReward = m_row->prize;
    rewards->poolRewardKind = RaceMoney::PrizeCurrency(race);
    rewards->jackpotRaceInfo = FirstWith(race.jackpot_detail, &JackpotRaceInfo::position, place);
    rewards->newRecordInfo = FirstWith(race.new_record_detail, &NewRecordInfo::horse_id, rewards->horseId);
    rewards->guildRaceRewardDetailInfo =
        FirstWith(race.guild_reward_detail, &GuildRaceRewardDetail::position, place).reward_detail;
    return rewards;
}

}  // namespace Trovenna
