import QtQuick
import Trovenna.controls
import Trovenna.kit

// A GuildRewardPackageDetailElement.
Surface {
    id: root

    required property var controls
    required property Columns table
    readonly property bool wrong: controls._tfmInvalidDataSymbol.shown

    implicitHeight: 120
    border { width: wrong ? 3 : 2; color: wrong ? Theme.danger : Theme.raised }

    TableCell {
        columns: root.table
        column: 0
        GameDropDown { anchors.verticalCenter: parent.verticalCenter; width: parent.width; control: root.controls._dropdownItemType }
    }
    TableCell {
        columns: root.table
        column: 1

        GameImage { id: picture; anchors.verticalCenter: parent.verticalCenter; width: 88; height: 88; control: root.controls._imgSelectingItem }
        Icon { anchors.centerIn: picture; visible: picture.control.source === ""; name: "ui/gift"; size: 64; opacity: 0.25 }
        GameDropDown {
            id: names
            anchors { left: picture.right; leftMargin: Theme.gap / 2; right: parent.right; verticalCenter: parent.verticalCenter }
            control: root.controls._dropdownItemName
            hint: "Choose"
        }
        Surface {
            anchors.fill: names
            visible: button.shown
            button: root.controls._btnShowListItemNames
            color: down ? Theme.line : Theme.raised
            border.color: Theme.line

            GameText {
                id: name
                anchors { fill: parent; leftMargin: Theme.gap; rightMargin: rarity.control.shown ? 132 : 72 }
                control: root.controls._textSelectingItemName
                baseSize: Theme.rowSize
            }
            GameImage {
                id: rarity
                anchors { right: parent.right; rightMargin: 72; verticalCenter: parent.verticalCenter }
                width: 56
                height: 56
                control: root.controls._imgRarity
            }
            Label { anchors.fill: name; visible: name.control.text === ""; text: "Choose"; font.pixelSize: Theme.textSize }
            Icon { anchors { right: parent.right; rightMargin: Theme.gap * 2 / 3; verticalCenter: parent.verticalCenter } name: "ui/vault"; size: 44 }
        }
    }
    TableCell {
        columns: root.table
        column: 2
        GameInput { anchors.verticalCenter: parent.verticalCenter; width: parent.width; control: root.controls._ipfAmount; hint: "0" }
    }
    TableText {
        columns: root.table
        column: 3
        control: root.controls._ipfAvailableAmount
        baseColour: Theme.muted
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 20
    }
    TableCell {
        columns: root.table
        column: 4

        Icon {
            id: verdict
            x: Theme.gap / 2
            anchors.verticalCenter: parent.verticalCenter
            name: root.wrong ? "ui/warning" : "ui/check"
            opacity: root.wrong ? 1 : 0.5
        }
        GameText {
            anchors { left: verdict.right; leftMargin: Theme.gap / 2; right: parent.right; verticalCenter: parent.verticalCenter }
            control: root.controls._tfmInvalidDataSymbol
            baseColour: Theme.danger
            baseSize: Theme.smallSize
            font.weight: Font.DemiBold
            wrapMode: Text.Wrap
        }
    }
    TableCell {
        columns: root.table
        column: 5
        GameButton { anchors.centerIn: parent; control: root.controls._btnDelete; icon: "qrc:/assets/icons/ui/trash.png"; kind: "quiet" }
    }
}
