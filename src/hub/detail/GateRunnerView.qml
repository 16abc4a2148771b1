import QtQuick
import Trovenna.controls
import Trovenna.kit

// Who a GateRunner is: portrait, name, owner and marks.
WidgetView {
    id: root

    Portrait {
        id: portrait
        anchors.verticalCenter: parent.verticalCenter
        width: 78
        control: root.parts.m_imageAva
        Mark { x: -14; y: -10; control: root.parts.imgIconHighlight; name: "ui/star"; size: 36 }
        Mark { x: 50; y: 48; control: root.parts.objNewRecordIcon; name: "status/new_record"; size: 40 }
    }
    Column {
        id: names
        anchors { left: portrait.right; leftMargin: 18; right: parent.right; verticalCenter: parent.verticalCenter }
        spacing: 2

        FittedText { room: parent.width; smallest: 0.75; control: root.parts.m_textHorse; baseSize: Theme.rowSize - 2; font.weight: Font.DemiBold }
        Row {
            spacing: 6
            GameImage { width: 32; height: 32; control: root.parts.m_imgHorseGender }
            GameImage { width: 32; height: 32; control: root.parts.m_imgHorseFlagIcon }
            GameText {
                width: Math.min(implicitWidth, names.width - 76)
                height: 32
                leftPadding: 4
                control: root.parts.m_textOwner
                baseColour: Theme.muted
                baseSize: Theme.captionSize
                Tap { control: root.parts.m_btnShowUserInfo; fingertip: 0; anchors { leftMargin: -76; rightMargin: -40; topMargin: -10; bottomMargin: -24 } }
            }
        }
    }
}
