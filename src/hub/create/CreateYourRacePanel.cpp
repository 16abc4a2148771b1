#include "hub/create/CreateYourRacePanel.h"

#include "api/MainMenuApiHelper.h"
#include "core/GameApp.h"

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
    if (!m_terms.IsComplete()) m_terms.Refresh();  // for a player who goes back and asks again
    const CreateRaceSettings race = GetUserCreateRaceSettings();
    m_create.Run({.question = m_terms.For(race),
                  .send = [race](const auto& answer) { MainMenuApiHelper::PostUserCreateRace(race, answer); },
                  .toast = "<color=green>You have created race successfully</color>",
                  .done = [this](const QByteArray&) { OnRaceCreated(); },
                  .reread = CreateRaceSuccessfullyCallback});
}

void CreateYourRacePanel::OnRaceCreated() {
    GameApp::Instance()->LoadUserResource(false);
    ResetPanel();
    SetShown(false);
    std::exchange(CreateRaceSuccessfullyCallback, {})();
}

}  // namespace Trovenna
