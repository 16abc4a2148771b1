#pragma once

#include "engine/controls/DropDown.h"
#include "hub/create/CreateRaceConditionsPanel.h"
#include "hub/create/CreateRacePrizePoolPanel.h"
#include "hub/create/MomentField.h"
#include "hub/create/RaceCreationTerms.h"
#include "kit/Action.h"

namespace Trovenna {

/// The form in which a player creates a race. It starts hidden, and lies over the window that hosts it. Its
/// looks are CreateYourRaceView.
class CreateYourRacePanel : public Control {
public:
    template <class Parent>
    CreateYourRacePanel(Parent* parent, const QString& name) : Control(parent, name) {
        SetUp();
    }

    Callback<> CreateRaceSuccessfullyCallback;  ///< is cleared when it has run

    void Show();  ///< with what was entered before
    void ResetPanel();
    CreateRaceSettings GetUserCreateRaceSettings() const;

private:
    void SetUp();
    void SetOptions();
    void OnRaceNameChanged(QString name);
    void OnStartTypeChanged();
    void OnHorseCountChanged(const DropDown& changed, DropDown& other);
    void OnCreateRace();
    void OnRaceCreated();

    RaceStartType GetSetting_StartType() const { return RaceStartType(_dropdownTimeType.Value()); }
    int GetSetting_MaxHorse() const { return _dropdownMaxHorse.Caption().toInt(); }
    int GetSetting_FinishedAfter() const;
    QString FirstFault(const CreateRaceSettings& race) const;  ///< empty when there is none

    InputField _ipfRaceName{this, "_ipfRaceName"};
    InputField _ipfPassword{this, "_ipfPassword"};
    AmountField _ipfEntryFee{this, "_ipfEntryFee"};
    DropDown _dropdownRegion{this, "_dropdownRegion"};
    DropDown _dropdownClass{this, "_dropdownClass"};
    DropDown _dropdownField{this, "_dropdownField"};
    DropDown _dropdownDistance{this, "_dropdownDistance"};
    DropDown _dropdownMinHorse{this, "_dropdownMinHorse"};
    DropDown _dropdownMaxHorse{this, "_dropdownMaxHorse"};

    // When the race opens, and the three ways in which it closes.
    MomentField _btnShowDateTimePickerForOpenAt{this, "_btnShowDateTimePickerForOpenAt"};
    DropDown _dropdownTimeType{this, "_dropdownTimeType"};
    Control _goContainerRaceCloseAtDefault{this, "_goContainerRaceCloseAtDefault"};
    Control _goContainerAfterOpenStartInInputFields{this, "_goContainerAfterOpenStartInInputFields"};
    InputField _ipfAfterOpenStartIn_Day{this, "_ipfAfterOpenStartIn_Day"};
    InputField _ipfAfterOpenStartIn_Hour{this, "_ipfAfterOpenStartIn_Hour"};
    InputField _ipfAfterOpenStartIn_Minute{this, "_ipfAfterOpenStartIn_Minute"};
    MomentField _btnShowDateTimePickerForStartAt{this, "_btnShowDateTimePickerForStartAt"};

    Button _btnShowPrizePoolSettingPanel{this, "_btnShowPrizePoolSettingPanel"};
    Button _btnShowRaceConditionsSettingPanel{this, "_btnShowRaceConditionsSettingPanel"};
    Button _btnCreateRace{this, "_btnCreateRace"};
    Button _btnClose{this, "_btnClose"};

    CreateRacePrizePoolPanel _createRacePrizePoolPanel{this, "_createRacePrizePoolPanel"};
    CreateRaceConditionsPanel _createRaceConditionsPanel{this, "_createRaceConditionsPanel"};

    RaceCreationTerms m_terms{this};
    Action m_create{this, {&_btnCreateRace}};
};

}  // namespace Trovenna
