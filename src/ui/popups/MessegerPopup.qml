import QtQuick
import Trovenna.controls

// A message with one or two answers.
PopupView {
    id: root
    confirm: screen.m_btnCancel.shown ? null : screen.m_btnOk  // a question may cost something: it wants a tap
    title: screen.m_txtTitle
    panelWidth: screen.m_txtContent.text.length > 300 ? 1400 : 980

    LongContent {
        width: parent.width
        longest: root.height - 420

        GameText {
            control: root.screen.m_txtContent
            width: parent.width
            wrapMode: Text.Wrap
            baseAlignment: Text.AlignHCenter
            lineHeight: 1.25
        }
    }

    buttons: [
        GameButton {
            control: root.screen.m_btnCancel
            label: root.screen.m_txtCancelText
            kind: "other"
            implicitWidth: 340
        },
        GameButton {
            control: root.screen.m_btnOk
            label: root.screen.m_txtOKText
            implicitWidth: 340
        }
    ]
}
