/*
 * Fills one horse's row, either from the running race through Init or from a prize record through
 * InitPrize. Both use ShowHorse for gate, name and the colour that marks the player's own horse.
 * Position is set separately from Init but inside InitPrize, and setting it empties the owner
 * text, so the order of these calls matters.
 */
#include "race/ui/ranking/HorseInfoIngamePanel.h"

#include "api/NetworkManager.h"
#include "api/records/RaceProcessRecords.h"
#include "base/StringUtils.h"
#include "base/UIExtension.h"
#include "engine/data/NumberText.h"
#include "kit/GameConstant.h"
#include "kit/Texts.h"
#include "race/horse/BaseHorseController.h"

namespace Trovenna {

namespace {

constexpr int LongestName = 32;

bool WinsJackpot(const RaceDetailData& race, int position) {
    return race.jackpot && std::ranges::count(race.jackpot_detail, position, &JackpotRaceInfo::position) > 0;
}

}  // namespace

void HorseInfoIngamePanel::Init(const BaseHorseController& horse, double speed) {
    const HorseData& data = *horse.Data;
    const RaceHorseData& record = *data.RaceData;
    // Goes first because it sets `_gateIndex`, which the owner text below may show.
    ShowHorse(data.GateIndex, record.guild.guild_tag, record.name, record.owner.id);
    imgColor.SetTint(data.color);
    txtSpeed.SetText(NumberText(std::trunc(speed)) + " km/h");
    txtOwner.SetText(showOwner ? Texts::Name(record.owner.Name(), record.owner.guild_tag)
                               : QString("Gate %1").arg(_gateIndex));
    iconHighlight.SetShown(record.highlight);
    objIconNewRecord.SetShown(record.is_new_record);
    objIconVipPassHorse.SetShown(horse.HorseDetail() && horse.HorseDetail()->msp_details.msp);
    objJackpotWinner.SetShown(false);
}

void HorseInfoIngamePanel::InitPrize(const RaceIngamePrize& prize, const RaceDetailData& race,
                                     bool hasWinnerReachedNewRecord) {
    const HorseDetailData& horse = prize.horse;
    // Race positions count from 1 and SetPosition from 0, so 1 becomes 0 and earns the first
    // medal. Anything below 1 becomes -1, which has no medal.
    SetPosition(std::max(prize.race_position, 0) - 1);
    ShowHorse(HorseData::GateOf(prize.gate), horse.guild.guild_tag, horse.name, horse.user.id);
    // Has to follow SetPosition, which empties this text. A gate of "GATE_4" is shown as "Gate 4".
    txtOwner.SetText(Texts::Name(QString(prize.gate).replace("GATE_", "Gate "), horse.owner.guild_tag));
    txtPrize.SetText(race.total_prize > 0 ? ShortNumberText(prize.race_prize, 5) : "---");
    txtExp.SetText(QString::number(prize.experience_received));
    txtTimeRace.SetText(UIExtension::MilisecondToTimeText(prize.race_time));
    iconHighlight.SetShown(horse.highlight);
    objIconVipPassHorse.SetShown(false);
    objJackpotWinner.SetShown(WinsJackpot(race, prize.race_position));
    // The winner's record can also be reported by the caller, so first place shows the icon even
    // if the horse's own record doesn't say so.
    objIconNewRecord.SetShown(horse.is_new_record || (prize.race_position == 1 && hasWinnerReachedNewRecord));
}

void HorseInfoIngamePanel::SetPosition(int position) {
    static const QStringList medals{"1st", "2nd", "3rd"};
    const bool hasMedal = position >= 0 && position < medals.size();
    // Positions 0 to 2 show a medal picture in place of the text; 3 gives "4TH".
    txtPosition.SetText(hasMedal ? medals[position] : QString("%1<size=15>TH</size>").arg(position + 1));
    txtPosition.SetShown(!hasMedal);
    imgSpecialNumber.SetShown(hasMedal);
    if (hasMedal)
        imgSpecialNumber.SetSprite(Sprite::FromAsset(QString("icons/rank/rank_%1.png").arg(position + 1)));
    // A caller that wants the owner shown has to set it after this.
    txtOwner.SetText({});
}

void HorseInfoIngamePanel::ShowHorse(int gate, const QString& guildTag, const QString& name, int ownerId) {
    _gateIndex = gate;
    gateElement.Init(gate, false);
    _textHorseName.SetText(Texts::Name(StringUtils::GetStringName(name, LongestName), guildTag));
    CheckMine(ownerId);
}

void HorseInfoIngamePanel::CheckMine(int ownerId) {
    const NetworkManager* network = NetworkManager::Instance();
    // Without the check for a positive id, a horse with owner id 0 would count as the player's own
    // whenever the user id is 0 too.
    const bool isMine = network && ownerId > 0 && ownerId == network->UserInfo().user_id;
    SetTextColor(isMine ? GameConstant::COLOR_GREEN_LIGHT : Qt::white);
}

void HorseInfoIngamePanel::SetTextColor(const QColor& colour) {
    // The speed text isn't among these, so it keeps its own colour.
    for (Text* text : {&txtPosition, &_textHorseName, &txtOwner, &txtPrize, &txtExp, &txtTimeRace})
        text->SetColour(colour);
}

}  // namespace Trovenna
