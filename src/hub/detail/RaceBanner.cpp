/*
 * Fills the banner's controls from one race record, which is read and not kept. Show is the full
 * pass and ends by calling the narrower ones, of which ShowProgress and ShowWeather are public, so
 * that a change of gates, status or weather can be shown without redoing the rest. Optional parts
 * are shown or hidden again on each pass, so a banner reused for another race doesn't carry them
 * over.
 */
#include "hub/detail/RaceBanner.h"

#include "api/NetworkManager.h"
#include "base/DateTimeUtils.h"
#include "base/FunctionUtils.h"
#include "base/RaceStatus.h"
#include "base/UIExtension.h"
#include "engine/controls/Shades.h"
#include "engine/data/NumberText.h"
#include "kit/GameConstant.h"
#include "kit/Pictures.h"
#include "kit/Texts.h"
#include "kit/race/RaceMoney.h"

namespace Trovenna {
namespace {

using namespace GameConstant;

// The same green serves for turf and for a free entry.
const QColor colorTurf = Shades::Green(),
             colorDirt("#E0A066"), colorORVA = Shades::Yellow(), colorFree = Shades::Green();

}  // namespace

void RaceBanner::Show(const RaceDetailData& race) {
    txtName.SetText(Texts::Name(race.name));
    txtRaceLabel.SetShown(race.special_race);
    txtRaceLabel.SetText(RichText::Escape(race.race_no) + " - " +
                         DateTimeUtils::GetTimeNoSecond(race.start_at));
    classBadge.InitOrFreeStyle(race.racing_class.name);
    tag.Init(race.race_type);
    factors.Setup(race.race_conditions);
    objLock.SetShown(race.protected_race);
    // The two author buttons exclude each other, and the guild wins: with author 7 and guild 3
    // just the guild's button shows, with author 7 and guild 0 just the player's.
    btnAuthor.SetShown(race.author.id > 0 && race.guild.id <= 0);
    btnGuildAuthor.SetShown(race.guild.id > 0);

    ShowTrack(race);
    ShowWeather(race);
    ShowMoney(race);
    ShowProgress(race);
    UpdateCurrentRecordHolderUI(race.current_record_holder);
}

void RaceBanner::ShowProgress(const RaceDetailData& race) {
    txtJoined.SetText(QString::number(race.registered));
    // A fixed field is one number and a flexible one a range: 12 and 12 give "12", 8 and 12 give
    // "8 - 12".
    txtHorseNumber.SetText(race.min_gate == race.max_gate
                               ? QString::number(race.max_gate)
                               : QString("%1 - %2").arg(race.min_gate).arg(race.max_gate));
    // A jackpot race keeps the sign hidden until its status has a result.
    objJackpot.SetShown(race.jackpot && RaceStatus::HasResult(race.status));
}

void RaceBanner::ShowTrack(const RaceDetailData& race) {
    // A sprite that is returned at once is set here; otherwise the picture is left to the Awaited
    // handler.
    if (const Sprite held = DownloadSpriteManager::Instance()->GetRaceThumbnail(race.image, Awaited(imgRace)))
        imgRace.SetSprite(held);
    txtCourse.SetText(RichText::Escape(race.course.name));
    imgCourse.SetSprite(SpriteManager::Instance()->GetRegionBackgroundSprite(race.course.name));
    txtDistance.SetText(QString::number(race.distance.distance) + "m");
    txtDistance.SetColour(QColor(FunctionUtils::GetColorBasedOnRaceDistance(race.distance.distance)));
    txtField.SetText(RichText::Escape(race.field_type.type));
    // Whatever isn't dirt gets the turf colour, an unknown field type included.
    txtField.SetColour(race.field_type.type == FIELD_TYPE_DIRT ? colorDirt : colorTurf);
}

void RaceBanner::ShowMoney(const RaceDetailData& race) {
    const bool isFree = race.entry_fee == 0;
    txtEntryFee.SetText(isFree ? "FREE" : Texts::Coins(race.entry_fee, RaceMoney::FeeCurrency(race)));
    txtEntryFee.SetColour(isFree ? colorFree : colorORVA);
    txtPrize.SetText(race.total_prize == 0
                         ? Texts::None
                         : ShortNumberText(race.total_prize, MAX_DIGITS_DECIMAL_PART) +
                               FunctionUtils::GetIconCurrency(RaceMoney::PrizeCurrency(race)));
}

void RaceBanner::UpdateCurrentRecordHolderUI(const NewRecordHolderInfo& holder) {
    // Without a holder the texts below keep their old values, since just the button is hidden.
    btnRecordHolder.SetShown(holder.horse_id > 0);
    if (holder.horse_id <= 0) return;

    txtHolderName.SetText(Texts::Name(holder.horse_name));
    txtHolderTime.SetText(UIExtension::MilisecondToTimeText(holder.record_time));
    const bool isOwn = holder.user_id == NetworkManager::Instance()->UserInfo().user_id;
    for (Text* text : {&txtHolderName, &txtHolderTime})
        text->SetColour(isOwn ? COLOR_GREEN_LIGHT : Qt::white);
    DownloadSpriteManager::Instance()->GetHorseSubAvatar(holder.sub_avatar, Awaited(imgHolder));
}

}  // namespace Trovenna
