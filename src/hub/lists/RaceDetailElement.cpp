/*
 * Fills a list cell from a race record and opens the race's details or its author's information on
 * a tap. UpdateContent stores the record first, since the money and status methods read it through
 * `m_data`. The status area shows the gates taken, a countdown, a badge or the closing date,
 * depending on the status, and TurnLive moves it on when the countdown ends.
 */
#include "hub/lists/RaceDetailElement.h"

#include "api/MainMenuApiHelper.h"
#include "base/DateTimeUtils.h"
#include "base/FunctionUtils.h"
#include "base/RaceStatus.h"
#include "engine/data/NumberText.h"
#include "kit/GameConstant.h"
#include "kit/Navigation.h"
#include "kit/Texts.h"
#include "kit/race/RaceMoney.h"
#include "routes/HubRoutes.h"

namespace Trovenna {

namespace {

QString Amount(double amount, const QString& currency) {
    return ShortNumberText(amount, GameConstant::MAX_DIGITS_DECIMAL_PART) +
           FunctionUtils::GetIconCurrency(currency);
}

/// Nothing for a race that is open or has been run.
QString BadgeOfStatus(const QString& status) {
    // An empty result matters to the caller: ShowStatus then shows the closing date in place of a
    // badge.
    if (status == RaceStatus::LIVE) return "Live";
    if (status == RaceStatus::CANCEL) return "CANCELED";
    return status == RaceStatus::SCHEDULE ? status : QString();
}

}  // namespace

void RaceDetailElement::OnCreated() {
    btnDetail.clicked.AddListener(this, &RaceDetailElement::OnClickViewDetail);
    btnAuthor.clicked.AddListener(this, &RaceDetailElement::OnShowUserInfo);
    btnGuildAuthor.clicked.AddListener(this, &RaceDetailElement::OnShowUserInfo);
}

void RaceDetailElement::UpdateContent(const std::shared_ptr<Record>& race) {
    // The record is shared, not copied, so a later change by TurnLive is seen by whoever else
    // holds it.
    m_data = race;
    summary.Show(*race);
    txtCourse.SetText(RichText::Escape(race->course.name));
    imgRegion.SetSprite(SpriteManager::Instance()->GetRegionBackgroundSprite(race->course.name));
    factors.Setup(race->race_conditions);
    jackpot.SetShown(race->jackpot && race->status != RaceStatus::OPEN);
    // The guild goes first: with an author id of 7 and a guild id of 3, only the guild's button is
    // shown.
    btnAuthor.SetShown(IsRaceCreatedByUser() && !IsRaceCreatedByGuild());
    btnGuildAuthor.SetShown(IsRaceCreatedByGuild());
    ShowMoney();
    ShowStatus();
    weather.Show(*race);
}

void RaceDetailElement::ShowMoney() {
    txtEntry.SetText(EntryFee() != 0 ? Amount(EntryFee(), RaceMoney::FeeCurrency(*m_data)) : "FREE");
    txtPrize.SetText(TotalPrize() != 0 ? Amount(TotalPrize(), RaceMoney::PrizeCurrency(*m_data))
                                       : Texts::None);
}

void RaceDetailElement::ShowStatus() {
    const Record& race = *m_data;
    const bool isOpen = CurrentRaceStatus() == RaceStatus::OPEN;
    txtRegistered.SetShown(isOpen);
    txtRegistered.SetText(QString("%1/%2").arg(Registered()).arg(race.max_gate));
    gatesTaken.SetShown(isOpen);
    // With 3 of 12 gates taken the bar is filled to 0.25. The lower bound of 1 avoids dividing by
    // zero when `max_gate` is 0.
    gatesTaken.SetFill(double(Registered()) / std::max(1, race.max_gate));

    // The cell may have shown another race before, whose countdown must not run on under this one.
    txtStatus.Stop();
    if (race.status == RaceStatus::WAITING)
        txtStatus.Until(race.start_at, {"Live in ", {this, &RaceDetailElement::TurnLive}, Countdown::Device});
    else
        txtStatus.SetText(BadgeOfStatus(race.status));

    // Depends on the text set just above, so it has to stay below it. A race with a result has no
    // badge and shows its date.
    txtCloseDate.SetShown(!isOpen && txtStatus.GetText().isEmpty());
    txtCloseDate.SetText(Texts::Coloured(DateTimeUtils::GetDate(race.close_at), "#FF9C01"));
}

void RaceDetailElement::TurnLive() {
    // The status has to change before ShowStatus runs, or that would start the countdown again
    // instead of writing "Live".
    if (m_data->status == RaceStatus::WAITING) m_data->status = RaceStatus::LIVE;
    ShowStatus();
}

void RaceDetailElement::OnClickViewDetail() {
    const auto open = [](const RaceDetailData& race) {
        Show<OnShowMainMenuRaceDetailWindow>({race, false, true});
    };
    // The row's record lacks the details, so the full race is fetched and its window opens only
    // once the answer is in.
    MainMenuApiHelper::GetRaceById(RaceId(), m_opening.Into(Reading::Covered, open));
}

void RaceDetailElement::OnShowUserInfo() {
    ShowUserInfo(m_data->author.id);
}

}  // namespace Trovenna
