#include "hub/detail/GateJoin.h"

#include "api/MainMenuApiHelper.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "hub/detail/MainMenuSelectHorseWindow.h"
#include "hub/detail/RacePassword.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

GateJoin::GateJoin() {
    Signals::Get<InputSignal>().AddListener(this, [this](const QString& text) { m_input = text; });
}

void GateJoin::Begin(const MainMenuRaceDetailProperties& opener, int gateIndex) {
    m_opener = opener;
    m_gateIndex = gateIndex;
    opener.RaceData->protected_race&& Password().isEmpty() ? AskForPassword() : LoadHorses();
}

void GateJoin::Abandon() {
    m_opener = {};
    ClosePopup(ScreenIds::RacePassword);
}

QString GateJoin::Password() const {
    return m_unlockedRace == m_opener.RaceData->id ? GameApp::Instance()->RacePassword : QString();
}

void GateJoin::AskForPassword() {
    auto popup = std::make_shared<RacePassPopupProperties>();
    popup->Title = "RACE PASSWORD";
    popup->OKText = "Join Race";
    popup->ShowOption = true;
    popup->OnClickOK = {this, &GateJoin::CheckPassword};
    OpenPopup(ScreenIds::RacePassword, popup);
}

void GateJoin::CheckPassword() {
    const int raceId = m_opener.RaceData->id;
    const QString password = m_input;
    const auto unlock = [=, this](const QByteArray&) {
        if (!m_opener.RaceData) return;
        m_unlockedRace = raceId;
        GameApp::Instance()->RacePassword = password;
        ClosePopup(ScreenIds::RacePassword);
        LoadHorses();
    };
    m_check.Run({.send =
                     [=](const auto& answer) {
                         MainMenuApiHelper::CheckPassword(raceId, {{"password", password}}, answer);
                     },
                 .done = unlock,
                 .refused =
                     [](const QByteArray& body) {
                         Signals::Get<WarningInputSignal>().Dispatch(ServerMessage(body));
                     }});
}

void GateJoin::LoadHorses() {
    const auto take = [this, race = m_opener.RaceData](bool, int code, const QByteArray& body) {
        FadeAnimation::Instance()->FadeOutThen({});
        if (race != m_opener.RaceData) return;
        if (code != 200 && body.isEmpty()) return ShowMessage("Information", "No Message");
        if (code != 200) return ShowRefusal(body);
        OfferHorses(ReadRecord<HorseDetailListDataResponse>(body).data);
    };
    MainMenuApiHelper::GetAvailableHorseListByRace(
        MainMenuSelectHorseWindow::FirstQuery(m_opener.RaceData->id), {this, take}, true);
}

void GateJoin::OfferHorses(const HorseDetailListData& page) const {
    SelectHorseWindowProperties choice;
    choice.HorseListResponse = page;
    choice.HorseData = page.records;
    choice.HorseData.removeIf([](const HorseDetailData& horse) { return !horse.active; });
    choice.RaceData = m_opener.RaceData;
    choice.GateId = m_gateIndex;
    choice.IsLock = m_opener.RaceData->protected_race;
    choice.Password = Password();
    choice.FromUserCreateRaceWindow = m_opener.FromUserCreateRaceWindow;
    choice.FromGuildCreateRaceWindow = m_opener.FromGuildCreateRaceWindow;
    Show<OnShowSelectHorseWindow>(choice);
}

}  // namespace Trovenna
