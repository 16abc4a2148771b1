#include "hub/lists/RaceDetailElement.h"

#include "api/MainMenuApiHelper.h"
#include "base/DateTimeUtils.h"
#include "base/FunctionUtils.h"
#include "engine/data/NumberText.h"
#include "kit/GameConstant.h"
#include "kit/Navigation.h"
#include "kit/Texts.h"
#include "realtime/WebSocketComponent.h"
#include "routes/HubRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

namespace {

QString Amount(double amount, const QString& currency) {
    return ShortNumberText(amount, GameConstant::MAX_DIGITS_DECIMAL_PART) +
           FunctionUtils::GetIconCurrency(currency);
}

const char* PrizeCurrency(const Record& race) {
    if (race.entry_fee == 0) return race.legacy_data ? GameConstant::ZOMI : GameConstant::ORVA_NEW;
    return race.legacy_data ? GameConstant::TALIN : GameConstant::TALIN_NEW;
}

}  // namespace

void RaceDetailElement::OnCreated() {
    btnDetail.clicked.AddListener(this, &RaceDetailElement::OnClickViewDetail);
    btnAuthor.clicked.AddListener(this, &RaceDetailElement::OnShowUserInfo);
    btnGuildAuthor.clicked.AddListener(this, &RaceDetailElement::OnShowUserInfo);
}

void RaceDetailElement::OnDisabled() {
    m_opening.Drop();
    WebSocketComponent* pushes = WebSocketComponent::Instance();
    if (pushes && !isViewThisRace) pushes->OnUnSubRace(RaceId());
}

void RaceDetailElement::UpdateContent(const std::shared_ptr<Record>& race) {
    m_data = race;
    summary.Show(*race);
    txtCourse.SetText(RichText::Escape(race->course.name));
    imgRegion.SetSprite(SpriteManager::Instance()->GetRegionBackgroundSprite(race->course.name));
    factors.Setup(race->race_conditions);
    jackpot.SetShown(race->jackpot && race->status != "OPEN");
    btnAuthor.SetShown(IsRaceCreatedByUser() && !IsRaceCreatedByGuild());
    btnGuildAuthor.SetShown(IsRaceCreatedByGuild());
    ShowMoney();
    ShowStatus();
    weather.Show(*race);
}

void RaceDetailElement::ShowMoney() {
    const Record& race = *m_data;
    const char* feeCurrency = race.legacy_data ? GameConstant::ORVA : GameConstant::ORVA_NEW;
    txtEntry.SetText(race.entry_fee != 0 ? Amount(race.entry_fee, feeCurrency) : "FREE");
    txtPrize.SetText(race.total_prize != 0 ? Amount(race.total_prize, PrizeCurrency(race)) : Texts::None);
}

void RaceDetailElement::ShowStatus() {
    const Record& race = *m_data;
    const bool isOpen = race.status == "OPEN";
    txtRegistered.SetShown(isOpen);
    txtRegistered.SetText(QString("%1/%2").arg(race.registered).arg(race.max_gate));
    gatesTaken.SetShown(isOpen);
    gatesTaken.SetFill(double(race.registered) / std::max(1, race.max_gate));

    txtStatus.Stop();
    if (race.status == "WAITING")
        txtStatus.Until(race.start_at, {"Live in ", {this, &RaceDetailElement::TurnLive}, Countdown::Device});
    else
        txtStatus.SetText(race.status == "SCHEDULING" ? race.status : race.status == "LIVE" ? "Live" : "");

    txtCloseDate.SetShown(!isOpen && txtStatus.GetText().isEmpty());
    txtCloseDate.SetText(Texts::Coloured(DateTimeUtils::GetDate(race.close_at), "#FF9C01"));
}

void RaceDetailElement::TurnLive() {
    if (m_data->status == "WAITING") m_data->status = "LIVE";
    ShowStatus();
}

void RaceDetailElement::OnClickViewDetail() {
    isViewThisRace = true;
    const auto open = [this](const RaceDetailData& race) { OpenDetail(race); };
    MainMenuApiHelper::GetRaceById(RaceId(), m_opening.Into<RaceDetailResponse>(Reading::Covered, open));
}

void RaceDetailElement::OpenDetail(const RaceDetailData& race) {
    WebSocketComponent::Instance()->OnSubRace(race.id);
    const QString window = Owner().GetInParents<IWindowController>()->ScreenId();
    MainMenuRaceDetailProperties detail(race, false, true);
    detail.FromUserCreateRaceWindow = window == ScreenIds::MainMenuCreateRaceWindow;
    detail.FromGuildCreateRaceWindow = window == ScreenIds::GuildListRaceWindow;
    Show<OnShowMainMenuRaceDetailWindow>(detail);
}

void RaceDetailElement::OnShowUserInfo() {
    ShowUserInfo(m_data->author.id);
}

}  // namespace Trovenna
