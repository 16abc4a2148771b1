import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.farm

// A SpecialRaceStatusView: the stages along a track, each under a course. The one that is running has a golden frame.
WidgetView {
    id: root

    SpecialRaceLoading { control: root.parts.objLoading }
    WidgetView {
        id: timeline

        readonly property var stages: [
            { part: "open", course: "TOKYO", icon: "ui/horse", hint: "Register your horses in the farm." },
            { part: "selection", course: "SEOUL", icon: "ui/lock", hint: "The farm closes and the fields are drawn." },
            { part: "races", course: "TOKYO_CITY_NIGHT", icon: "ui/finish", hint: "Two days of races to watch live." },
            { part: "end", course: "GALAXY_ROAD", icon: "ui/trophy", hint: "Take your horses home from the old farm." }]
        readonly property int reached: stages.filter(stage => parts[stage.part].parts.lit.shown).length
        readonly property real step: (width - Theme.margin * 2) / stages.length
        readonly property real now: Theme.margin + step * (Math.max(1, reached) - 0.5)

        anchors.centerIn: parent
        width: parent.width
        height: 780
        control: root.parts.timeline

        GamePanel { anchors.fill: parent }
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
                width: timeline.step
                control: timeline.parts[look.part]

                Image {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: Theme.gap
                    width: parent.width - Theme.gap
                    height: 252
                    source: `qrc:/assets/pictures/courses/${stage.look.course}.jpg`
                    fillMode: Image.PreserveAspectCrop
                    asynchronous: true
                    mipmap: true

                    Rectangle { anchors.fill: parent; color: Theme.panel; opacity: 0.65; visible: !stage.lit }
                    PictureFrame { colour: stage.index === timeline.reached - 1 ? Theme.gold : Theme.line }
                }
                Column {
                    y: 300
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
