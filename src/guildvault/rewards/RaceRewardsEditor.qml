import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guildvault

// A GuildCreateRaceItemRewardSettingPanel.
SubPanel {
    id: root

    readonly property Columns table: Columns {
        width: lines.width
        all: [{ title: "Type", width: 270 }, { title: "Reward" }, { title: "Amount", width: 220 },
              { title: "Free in vault", width: 200, align: Text.AlignRight }, { width: 270 }, { width: Theme.touch }]
    }

    title: "Guild rewards"
    close: parts._btnClose
    panelWidth: 1860

    Segments {
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(parent.width, options.length * 220)
        control: root.parts._dropdownRanking
    }
    Item {
        width: parent.width
        height: 600

        TableHeading { id: heading; y: -Theme.gap / 2; columns: root.table; bare: root.parts.objEmpty.shown }
        GameScroll {
            anchors { top: heading.bottom; bottom: parent.bottom }
            width: parent.width + Theme.gap
            control: root.parts.scroll

            GameRows {
                id: lines
                width: parent.width - Theme.gap
                control: root.parts.rows
                spacing: Theme.gap / 3
                delegate: RaceRewardLine { controls: cell; table: root.table }
            }
        }
        WidgetView {
            anchors.fill: parent
            control: root.parts.objEmpty
            Notice {
                readonly property bool failed: root.parts.btnRetry.shown
                anchors.centerIn: parent
                icon: failed ? "ui/warning" : "ui/gift"
                text: failed ? "The vault could not be loaded" : "This place wins nothing from the vault yet.\nAdd a reward, or apply a template."
            }
        }
        WidgetView { anchors.fill: parent; control: root.parts.objLoading; Spinner { anchors.centerIn: parent } }
    }
    Item {
        width: parent.width
        height: Theme.touch

        Row {
            spacing: Theme.gap / 2
            GameDropDown { width: 520; control: root.parts._dropdownPackageReward; hint: "No templates" }
            GameButton { control: root.parts._btnApply; text: "Apply"; kind: "other" }
            GameButton { control: root.parts.btnRetry; icon: "qrc:/assets/icons/ui/refresh.png"; kind: "other" }
        }
        Row {
            anchors.right: parent.right
            spacing: Theme.gap
            GameButton { control: root.parts._btnAdd; text: "Add"; icon: "qrc:/assets/icons/ui/plus.png"; kind: "other" }
            GameButton { control: root.parts._btnClearAll; text: "Clear all"; kind: "other" }
            GameButton { control: root.parts._btnSave; text: "Save"; implicitWidth: 300 }
        }
    }
}
