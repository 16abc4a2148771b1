#pragma once

#include "engine/controls/DropDown.h"
#include "engine/controls/Text.h"
#include "hub/create/CreateRaceConditionsPanel.h"
#include "hub/create/CreateRacePrizePoolPanel.h"
#include "hub/create/MomentField.h"
#include "kit/RegionChoice.h"
#include "kit/WholeAmountField.h"

namespace Trovenna {

/// All that the creator of a race says about it, be it a player or a guild. Its looks are RaceFormFields, a
/// PrizePoolEditor and a RaceConditionsEditor.
class RaceForm : public Control {
public:
    enum Creator { OnePlayer, Guild };  ///< a player can offer no more than they have

    template <class Parent>
    RaceForm(Parent* parent, const QString& name, Creator creator)
        : Control(parent, name), m_creator(creator) {
        SetUp();
    }

    Button _btnCreateRace{this, "_btnCreateRace"};

    Signal<> submitted;           ///< Create was pressed, and the form has no fault
    Signal<int> maxHorseChanged;  ///< the places beyond win nothing any more

    void ResetPanel();
    void HideSubPanels();

    CreateRaceSettings GetUserCreateRaceSettings() const;
    int GetSetting_MaxHorse() const { return _dropdownMaxHorse.Caption().toInt(); }

private:
    void SetUp();
    void SetOptions();
    void OnRaceNameChanged(const QString& name);
    void OnStartTypeChanged();
    void OnHorseCountChanged(const DropDown& changed, DropDown& other);
    void ShowPrizes();
    void OnCreateRace();

    RaceStartType GetSetting_StartType() const { return RaceStartType(_dropdownTimeType.Value()); }
    int GetSetting_FinishedAfter() const;
    QString FirstFault(const CreateRaceSettings& race) const;  ///< empty when there is none

    const Creator m_creator;

    InputField _ipfRaceName{this, "_ipfRaceName"};
    InputField _ipfPassword{this, "_ipfPassword"};
    AmountField _ipfEntryFee{this, "_ipfEntryFee"};
    RegionChoice _dropdownRegion{this, "_dropdownRegion", RegionChoice::One};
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
    WholeAmountField _ipfAfterOpenStartIn_Day{this, "_ipfAfterOpenStartIn_Day"};
    WholeAmountField _ipfAfterOpenStartIn_Hour{this, "_ipfAfterOpenStartIn_Hour"};
    WholeAmountField _ipfAfterOpenStartIn_Minute{this, "_ipfAfterOpenStartIn_Minute"};
    MomentField _btnShowDateTimePickerForStartAt{this, "_btnShowDateTimePickerForStartAt"};

    Text _textPrizes{this, "_textPrizes"};  ///< what is saved, and how much it may be
    Button _btnShowPrizePoolSettingPanel{this, "_btnShowPrizePoolSettingPanel"};
    Button _btnShowRaceConditionsSettingPanel{this, "_btnShowRaceConditionsSettingPanel"};
    CreateRacePrizePoolPanel _createRacePrizePoolPanel{this, "_createRacePrizePoolPanel"};
    CreateRaceConditionsPanel _createRaceConditionsPanel{this, "_createRaceConditionsPanel"};
};

}  // namespace Trovenna
