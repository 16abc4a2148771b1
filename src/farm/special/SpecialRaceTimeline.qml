import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.farm

// A SpecialRaceStatusView: the stages along a track, with the horses at the one that is running.
WidgetView {
    id: root

    SpecialRaceLoading { control: root.parts.objLoading }
    WidgetView {
        id: timeline

        readonly property var stages: [
            { part: "open", icon: "ui/horse", hint: "Register your horses in the farm." },
            { part: "selection", icon: "ui/lock", hint: "The farm closes and the fields are drawn." },
            { part: "races", icon: "ui/finish", hint: "Two days of races to watch live." },
            { part: "end", icon: "ui/trophy", hint: "Take your horses home from the old farm." }]
        readonly property int reached: stages.filter(stage => parts[stage.part].parts.lit.shown).length
        readonly property real step: (width - Theme.margin * 2) / stages.length
        readonly property real now: Theme.margin + step * (Math.max(1, reached) - 0.5)

        anchors.centerIn: parent
        width: parent.width
        height: 780
        control: root.parts.timeline

        GamePanel { anchors.fill: parent }
        SpecialRaceSunset { x: Theme.gap; y: Theme.gap; width: parent.width - x * 2; height: 252 }
        Image {
            x: timeline.now - width / 2
            y: Theme.gap * 1.5
            width: 440
            height: 232
            source: "qrc:/assets/pictures/gallopers.png"
            mipmap: true

            Behavior on x { NumberAnimation { duration: Theme.calm * 2; easing.type: Easing.InOutQuad } }
        }
        Rectangle {
            id: track

            x: Theme.margin + timeline.step / 2
            y: 364
            width: timeline.step * (timeline.stages.length - 1)
            height: 12
            color: Theme.raised

            Rectangle { width: timeline.now - track.x; height: parent.height; color: Theme.gold }
        }
        Repeater {
            model: timeline.stages.length

            WidgetView {
                id: stage

                required property int index
                readonly property var look: timeline.stages[index]
                readonly property bool lit: parts.lit.shown

                x: Theme.margin + index * timeline.step
                y: 300
                width: timeline.step
                control: timeline.parts[look.part]

                Column {
                    width: parent.width
                    spacing: Theme.gap * 2 / 3

                    Rectangle {
                        anchors.horizontalCenter: parent.horizontalCenter
                        width: 140
                        height: 140
                        radius: 70
                        color: Theme.night
                        border { width: 4; color: Theme.line }

                        WidgetView {
                            anchors.fill: parent
                            control: stage.parts.lit

                            Rectangle { anchors.fill: parent; radius: 70; color: Theme.goldPressed; border { width: 6; color: Theme.gold } }
                        }
                        Icon { anchors.centerIn: parent; name: stage.look.icon; size: 76; opacity: stage.lit ? 1 : 0.4 }
                    }
                    GameText {
                        width: parent.width
                        control: stage.parts.txtTournamentStatusName
                        baseColour: stage.lit ? Theme.gold : Theme.muted
                        baseSize: Theme.titleSize
                        baseAlignment: Text.AlignHCenter
                        font.family: Theme.titleFont
                    }
                    GameText { width: parent.width; control: stage.parts.txtTournamentStatusTime; baseAlignment: Text.AlignHCenter; font.weight: Font.DemiBold }
                    Label {
                        x: Theme.margin
                        width: parent.width - x * 2
                        text: stage.look.hint
                        horizontalAlignment: Text.AlignHCenter
                        wrapMode: Text.WordWrap
                    }
                }
            }
        }
    }
}
