import QtQuick
import Trovenna.controls
import Trovenna.kit

// A CreateYourRacePanel. Give it the window as parent.
Item {
    id: root

    required property QtObject control
    readonly property var parts: control.parts
    // What Return presses: the gold button of the panel in front.
    readonly property QtObject confirm: !control.shown ? null
                                      : prizes.visible ? prizes.parts._btnSave
                                      : conditions.visible ? conditions.parts._btnSave : parts._btnCreateRace

    anchors.fill: parent
    z: 100
    visible: control.shown

    SubPanel {
        control: root.control
        title: "Create your race"
        close: root.parts._btnClose
        panelWidth: 1860
        enabled: !prizes.visible && !conditions.visible

        RaceFormFields { width: parent.width; parts: root.parts }
        buttons: [
            GameButton {
                control: root.parts._btnShowPrizePoolSettingPanel
                text: "Prize pool"
                icon: "qrc:/assets/icons/ui/trophy.png"
                kind: "other"
                implicitWidth: 420
            },
            GameButton {
                control: root.parts._btnShowRaceConditionsSettingPanel
                text: "Conditions"
                icon: "qrc:/assets/icons/ui/settings.png"
                kind: "other"
                implicitWidth: 420
            },
            GameButton { control: root.parts._btnCreateRace; text: "Create race"; implicitWidth: 420 }
        ]
    }
    PrizePoolEditor { id: prizes; control: root.parts._createRacePrizePoolPanel }
    RaceConditionsEditor { id: conditions; control: root.parts._createRaceConditionsPanel }
}
