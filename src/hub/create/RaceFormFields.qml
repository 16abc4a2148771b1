import QtQuick
import Trovenna.controls
import Trovenna.kit

// The fields of a RaceForm, beside a picture of the race. Give it a width.
Row {
    id: root

    required property var parts
    property int pictureWidth: 400

    spacing: Theme.margin * 0.75

    Image {  // a horse there, and below it the race as it will be
        width: root.pictureWidth
        height: fields.height
        source: "qrc:/assets/pictures/posters/" + root.parts._dropdownRegion.caption + ".jpg"
        fillMode: Image.PreserveAspectCrop
        verticalAlignment: Image.AlignTop
        asynchronous: true

        Rectangle {
            anchors.fill: parent
            gradient: Gradient {
                GradientStop { position: 0.45; color: "transparent" }
                GradientStop { position: 0.8; color: Theme.night }
            }
        }
        Column {
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.gap }
            spacing: Theme.gap / 2

            Row {
                spacing: Theme.gap / 2
                Icon { size: 72; name: "region/" + root.parts._dropdownRegion.caption }
                Icon { size: 72; name: "ability/" + root.parts._dropdownField.caption }
                Icon { size: 72; name: "class/" + root.parts._dropdownClass.caption.replace(" ", "_") }
            }
            Heading {
                width: parent.width
                text: root.parts._ipfRaceName.text || "Your race"
                textFormat: Text.PlainText
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            Label { text: root.parts._dropdownClass.caption + "  \u00B7  " + root.parts._dropdownDistance.caption + "m"; color: Theme.text }
            GameText { width: parent.width; control: root.parts._textPrizes; baseColour: Theme.gold; baseSize: Theme.smallSize; wrapMode: Text.Wrap }
        }
        PictureFrame {}
    }
    Flow {
        id: fields
        width: root.width - root.spacing - root.pictureWidth
        spacing: Theme.gap

        readonly property real quarter: Math.floor((width - spacing * 3) / 4)
        readonly property real third: Math.floor((width - spacing * 2) / 3)

        GameInput { width: fields.third * 2 + Theme.gap; control: root.parts._ipfRaceName; title: "Race name"; hint: "Name your race" }
        GameInput { width: fields.third; control: root.parts._ipfPassword; title: "Password"; hint: "None" }

        GameDropDown { width: fields.quarter; control: root.parts._dropdownRegion; title: "Region" }
        GameDropDown { width: fields.quarter; control: root.parts._dropdownClass; title: "Class" }
        GameDropDown { width: fields.quarter; control: root.parts._dropdownField; title: "Field" }
        GameDropDown { width: fields.quarter; control: root.parts._dropdownDistance; title: "Distance (m)" }

        MomentButton {
            width: fields.third
            control: root.parts._btnShowDateTimePickerForOpenAt
            title: "Race Open At"
            hint: root.parts._btnShowDateTimePickerForStartAt.shown ? "Choose" : "Now"
        }
        GameDropDown { width: fields.third; control: root.parts._dropdownTimeType; title: "Race closes" }
        MomentButton { width: fields.third; control: root.parts._btnShowDateTimePickerForStartAt; title: "Race Close At"; hint: "Choose" }
        GameGroup {
            control: root.parts._goContainerRaceCloseAtDefault
            Label {
                width: fields.third
                height: Theme.touch + 44
                topPadding: 44
                wrapMode: Text.Wrap
                text: "The race starts as soon as every gate is taken."
            }
        }
        GameGroup {
            control: root.parts._goContainerAfterOpenStartInInputFields
            Row {
                id: span
                readonly property real share: Math.floor((fields.third - spacing * 2) / 3)
                spacing: Theme.gap / 2
                GameInput { width: span.share; control: root.parts._ipfAfterOpenStartIn_Day; title: "Days"; hint: "0" }
                GameInput { width: span.share; control: root.parts._ipfAfterOpenStartIn_Hour; title: "Hours"; hint: "0" }
                GameInput { width: span.share; control: root.parts._ipfAfterOpenStartIn_Minute; title: "Minutes"; hint: "0" }
            }
        }

        GameDropDown { width: fields.third; control: root.parts._dropdownMinHorse; title: "Min Horse" }
        GameDropDown { width: fields.third; control: root.parts._dropdownMaxHorse; title: "Max Horse" }
        GameInput {
            width: fields.third
            control: root.parts._ipfEntryFee
            title: "Entry fee"
            hint: "Free"
            leftInset: 88
            Icon { x: Theme.gap; y: parent.height - (Theme.touch + size) / 2; name: "currency/ORVA_NEW" }
        }
    }
}
