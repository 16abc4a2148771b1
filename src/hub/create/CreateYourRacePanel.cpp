/*
 * Takes a race from the filled-in form to the server. A submitted form leads to AskToCreate, which
 * puts the terms before the player and sends the settings; success ends in OnRaceCreated. If an
 * unanswered creation later turns up in the lists of races, OnRaceFound settles it by whether the
 * form still holds that race.
 */
#include "hub/create/CreateYourRacePanel.h"

#include "api/MainMenuApiHelper.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "hub/create/DoubtfulRace.h"
#include "kit/deeds/OpenDeeds.h"
#include "kit/deeds/Truths.h"

namespace Trovenna {

namespace {
const QString Creation = "create race";
}

void CreateYourRacePanel::Listen() {
    SetShown(false);
    submitted.AddListener(this, &CreateYourRacePanel::AskToCreate);
    _btnClose.clicked.AddListener(this, [this] { SetShown(false); });
}

void CreateYourRacePanel::Show() {
    m_terms.Refresh();
    // A sub panel left open at the last closing would otherwise come back with the form.
    HideSubPanels();
    SetShown(true);
}

void CreateYourRacePanel::AskToCreate() {
    // The answers may come after the question below is built, which then shows what is known so
    // far.
    if (!m_terms.IsComplete()) m_terms.Refresh();  // for a player who goes back and asks again
    // One copy feeds the question, the request and the search, so later edits to the form can't
    // change what was agreed to.
    const CreateRaceSettings race = GetUserCreateRaceSettings();
    const Truth trace = DoubtfulRace::LookFor(this, MainMenuApiHelper::GetListRacesCreatedByUser, race,
                                              [=, this] { OnRaceFound(race); });
    m_create.Run({.deed = Deed(Creation, 0, Truths::OfBalances(), trace).CostingEachTime(),
                  .question = m_terms.For(race),
                  .send = [race](const auto& answer) { MainMenuApiHelper::PostUserCreateRace(race, answer); },
                  .done = [this](const QByteArray&) { OnRaceCreated(); }});
}

/// After all. By now the player may have turned the form into another race.
void CreateYourRacePanel::OnRaceFound(const CreateRaceSettings& race) {
    // Has to be the same name and number as the deed in AskToCreate.
    OpenDeeds::Instance().OnDone({Creation, 0});
    if (WriteRecord(race) == WriteRecord(GetUserCreateRaceSettings())) return OnRaceCreated();
    // The callback runs but stays set, and the form is left alone, since it now holds another
    // race.
    CreateRaceSuccessfullyCallback();
    DoubtfulRace::TellThatItStands(*race.name);
}

void CreateYourRacePanel::OnRaceCreated() {
    ShowToast("<color=green>You have created race successfully</color>");
    GameApp::Instance()->LoadUserResource(false);
    ResetPanel();
    SetShown(false);
    // Emptied before it is called, so a callback that is set during the call isn't lost.
    std::exchange(CreateRaceSuccessfullyCallback, {})();
}

}  // namespace Trovenna
