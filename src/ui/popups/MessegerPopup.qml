import QtQuick
import Trovenna.controls

// A message with one or two answers.
PopupView {
    id: root
    confirm: screen.m_btnCancel.shown ? null : screen.m_btnOk  // a question may cost something: it wants a tap
    title: screen.m_txtTitle
    emblem: confirm ? "ui/bell" : "ui/horseshoe"
    colour: confirm ? Theme.sky : Theme.gold
    panelWidth: screen.m_txtContent.text.length > 300 ? widest : unbroken <= widest ? Math.max(unbroken, 980) : 980

    readonly property int widest: 1400
    readonly property int unbroken: Math.ceil(ruler.width) + Theme.margin * 2  // no line leaves a word behind

    LongContent {
        width: parent.width
        longest: root.longestBody

        Text { id: ruler; visible: false; text: words.text; textFormat: words.textFormat; font: words.font }
        GameText {
            id: words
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
            kind: root.screen.parting.shown ? "main" : "other"
            implicitWidth: 340
        },
        GameButton {
            control: root.screen.m_btnOk
            label: root.screen.m_txtOKText
            kind: root.screen.parting.shown ? "other" : "main"
            implicitWidth: Math.max(340, Math.min(roomy, 520))  // a price may be long
        }
    ]
}
