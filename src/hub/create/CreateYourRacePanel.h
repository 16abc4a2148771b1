#pragma once

#include "hub/create/RaceCreationTerms.h"
#include "hub/create/RaceForm.h"
#include "kit/Action.h"

namespace Trovenna {

/// The form in which a player creates a race. It starts hidden, and lies over the window that hosts it. Its
/// looks are CreateYourRaceView.
class CreateYourRacePanel : public RaceForm {
public:
    template <class Parent>
    CreateYourRacePanel(Parent* parent, const QString& name) : RaceForm(parent, name, OnePlayer) {
        Listen();
    }

    Callback<> CreateRaceSuccessfullyCallback;  ///< is cleared when it has run

    void Show();  ///< with what was entered before

private:
    void Listen();
    void AskToCreate();
    void OnRaceCreated();
    void OnRaceFound(const CreateRaceSettings& race);

    Button _btnClose{this, "_btnClose"};

    RaceCreationTerms m_terms{this};
    Action m_create{this, {&_btnCreateRace}};
};

}  // namespace Trovenna
