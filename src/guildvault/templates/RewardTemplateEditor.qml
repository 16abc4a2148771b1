import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// A GuildRewardPackageSettingPanel.
SubPanel {
    id: root

    readonly property Columns table: Columns {
        width: list.width - Theme.gap / 2
        all: [{ title: "No.", width: 56, align: Text.AlignHCenter }, { title: "Item type", width: 250 }, { title: "Collection", width: 250 },
              { title: "Item name" }, { title: "Rarity", width: 300 }, { title: "Quantity", width: 260 }, { width: 72 }]
    }

    component Choice: GameDropDown {
        required property Columns columns
        required property int column

        x: columns.places[column].x
        y: 8
        width: columns.places[column].width
    }
    component Quantity: GameInput {
        required property Columns columns

        x: columns.places[5].x
        y: 8
        width: columns.places[5].width
    }

    title: parts._textTitle.text
    close: parts._btnClose
    panelWidth: 1872

    ControlLink { control: root.parts._textTitle }
    FilterBar {
        Label { height: Theme.touch; rightPadding: Theme.gap / 2; text: "Package Code" }
        GameInput { control: root.parts._ipfRewardCode; hint: "Up to 25 letters and digits" }
        trailing: [
            Label { height: Theme.touch; rightPadding: Theme.gap / 2; text: root.parts.mListItems.count + " of at most 12 rewards" },
            GameButton { control: root.parts._btnAdd; icon: "qrc:/assets/icons/ui/plus.png"; text: "Add reward"; kind: "other" }
        ]
    }
    Item {
        width: parent.width
        height: Math.min(root.height - 490, 900)

        TableHeading { id: heading; bare: root.parts.mListItems.count === 0; columns: root.table }
        GameScroll {
            id: list
            anchors { top: heading.bottom; bottom: parent.bottom }
            width: parent.width
            control: root.parts._tfmScrollViewContent

            GameRows {
                width: root.table.width
                control: root.parts.mListItems
                spacing: 10
                delegate: Surface {
                    height: cell._textProblem.shown ? 150 : 112
                    border.color: cell._textProblem.shown ? Theme.danger : Theme.raised

                    TableText { columns: root.table; column: 0; height: 112; control: cell._textNo; baseColour: Theme.muted }
                    Choice { columns: root.table; column: 1; control: cell._dropdownItemType }
                    Choice { columns: root.table; column: 2; control: cell._dropdownCollection }
                    Choice { columns: root.table; column: 3; control: cell._dropdownItemName }
                    Choice { columns: root.table; column: 4; control: cell._dropdownRarity }
                    Quantity { columns: root.table; control: cell._ipfQuantity }
                    Quantity { columns: root.table; control: cell._ipfCoinQuantity }
                    GameButton { x: root.table.places[6].x - 12; y: 8; control: cell._btnDelete; icon: "qrc:/assets/icons/ui/trash.png"; kind: "quiet" }
                    GameText {
                        x: root.table.places[6].x - Theme.gap - width
                        y: 110
                        control: cell._textProblem
                        baseColour: Theme.danger
                        baseSize: Theme.captionSize
                    }
                }
            }
        }
        Notice {
            anchors.centerIn: list
            visible: root.parts.mListItems.count === 0 && !root.parts._goLoading.shown && !root.parts._btnRetry.shown
            icon: "ui/gift"
            text: "Add the rewards that this template gives"
        }
        LoadFailure { retry: root.parts._btnRetry; text: "The template could not be loaded" }
        GameGroup { anchors.centerIn: list; control: root.parts._goLoading; Spinner { width: 132 } }
    }

    buttons: [
        GameButton { control: root.parts._btnCancel; text: "Cancel"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.parts._btnSave; text: "Save"; implicitWidth: 340 }
    ]
}
