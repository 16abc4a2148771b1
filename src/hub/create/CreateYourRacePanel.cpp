#include "hub/create/CreateYourRacePanel.h"

#include "api/MainMenuApiHelper.h"
#include "core/GameApp.h"
#include "core/GameServerTime.h"
#include "core/Messages.h"

namespace Trovenna {

void CreateYourRacePanel::Listen() {
    SetShown(false);
    submitted.AddListener(this, &CreateYourRacePanel::OnSubmitted);
    _btnClose.clicked.AddListener(this, [this] { SetShown(false); });
}

void CreateYourRacePanel::Show() {
    m_terms.Refresh();
    HideSubPanels();
    SetShown(true);
}

void CreateYourRacePanel::OnSubmitted() {
    m_doubt.BeforeCreating(*GetUserCreateRaceSettings().name, [this] { AskToCreate(); });
}

void CreateYourRacePanel::AskToCreate() {
    if (!m_terms.IsComplete()) m_terms.Refresh();  // for a player who goes back and asks again
    const CreateRaceSettings race = GetUserCreateRaceSettings();
    const auto lookForIt = [=, this, since = GameServerTime::Instance()->Milliseconds()] {
        m_doubt.LookFor(
            MainMenuApiHelper::GetListRacesCreatedByUser, *race.name, since, [this] { OnRaceCreated(); },
            [] {});
    };
    m_create.Run({.question = m_terms.For(race),
                  .send = [race](const auto& answer) { MainMenuApiHelper::PostUserCreateRace(race, answer); },
                  .done = [this](const QByteArray&) { OnRaceCreated(); },
                  .reread = lookForIt});
}

void CreateYourRacePanel::OnRaceCreated() {
    ShowToast("<color=green>You have created race successfully</color>");
    GameApp::Instance()->LoadUserResource(false);
    ResetPanel();
    SetShown(false);
    std::exchange(CreateRaceSuccessfullyCallback, {})();
}

}  // namespace Trovenna
