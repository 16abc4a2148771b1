import QtQuick
import Trovenna.controls
import Trovenna.view

// The wallet app of the desktop: what the game asks for, from whom, and the player's decision.
Rectangle {
    id: root

    required property url page
    required property QtObject app
    property var order: null
    property int chosen: 0
    property string trouble

    anchors.fill: parent
    color: "#F4F6FA"

    function send(method, address, body, done) {
        const request = new XMLHttpRequest()
        request.onreadystatechange = () => {
            if (request.readyState !== XMLHttpRequest.DONE) return
            if (request.status === 200 && request.responseText) done(JSON.parse(request.responseText))
            else trouble = "The wallet can't be reached. Go back and try again."
        }
        request.open(method, address)
        request.setRequestHeader("Accept", "application/json")
        request.setRequestHeader("Content-Type", "application/json")
        request.send(body)
    }

    // What a transaction does and costs; a message to sign is shown as it is.
    function describe(order) {
        if (order.action === "sign") return order.data
        try {
            const transaction = JSON.parse(order.data)
            const words = order.action.replace(/[A-Z]+/g, " $&").toLowerCase()
            return `Trovenna asks: ${words}\n` + (order.price ? `You pay: ${order.price}\n` : "")
                + `Nonce: ${transaction.nonce}`
        } catch (unreadable) {
            return order.data
        }
    }

    function decide(decision) {
        const address = String(page).split("?")[0] + "/decide"
        const answer = {
            "action": order.action, "data": order.data, "address": order.accounts[chosen].address, "decision": decision
        }
        send("POST", address, JSON.stringify(answer), reply => app.Answer(reply.answer))
    }

    Component.onCompleted: send("GET", page, undefined, reply => order = reply)

    Shield { anchors.fill: parent }

    component Choice: Rectangle {
        id: choice
        property string text
        property bool strong
        signal tapped
        width: 317
        height: Theme.touch
        radius: Theme.radius
        color: strong ? (area.pressed ? "#1A5FB4" : "#2B7CE0") : (area.pressed ? "#D8DEE9" : "#E6EAF1")
        Label { anchors.centerIn: parent; text: choice.text; color: choice.strong ? "white" : "#24324A"; font.pixelSize: Theme.textSize }
        TapArea { id: area; anchors.fill: parent; onClicked: choice.tapped() }
    }

    Column {
        id: sheet
        anchors.centerIn: parent
        width: 1000
        spacing: Theme.gap

        Label {
            text: root.order && root.order.action !== "sign" ? "Confirm this transaction?" : "Sign this message?"
            color: "#14213A"
            font { pixelSize: Theme.titleSize; weight: Font.Bold }
        }
        Rectangle {
            width: parent.width
            height: 180
            radius: Theme.radius
            color: "white"
            border { width: 2; color: "#D5DCE8" }
            clip: true
            Label {
                anchors { fill: parent; margins: Theme.gap }
                text: root.trouble !== "" ? root.trouble
                    : root.order ? root.describe(root.order).replace(/(\d)x/g, "$1\u2060x")  // or "0x5" shows as "0×5"
                    : "Loading…"
                color: root.trouble !== "" ? "#C01C28" : "#3B4A63"
                textFormat: Text.PlainText
                wrapMode: Text.Wrap
                verticalAlignment: Text.AlignTop
            }
        }
        Label { text: "Account"; color: "#5B6B86" }
        Grid {
            id: accounts
            columns: 3
            spacing: Theme.gap
            Repeater {
                model: root.order ? root.order.accounts : []
                Rectangle {
                    required property var modelData
                    required property int index
                    width: (sheet.width - accounts.spacing * (accounts.columns - 1)) / accounts.columns
                    height: 120
                    radius: Theme.radius
                    color: "white"
                    border { width: 4; color: index === root.chosen ? "#2B7CE0" : "#D5DCE8" }
                    Column {
                        anchors { fill: parent; margins: 18 }
                        spacing: 6
                        Label {
                            text: modelData.name
                            textFormat: Text.PlainText
                            color: "#14213A"
                            width: parent.width
                            elide: Text.ElideRight
                        }
                        Label {
                            text: modelData.address
                            textFormat: Text.PlainText
                            color: "#5B6B86"
                            width: parent.width
                            elide: Text.ElideMiddle
                            font { pixelSize: 24; preferShaping: false }
                        }
                    }
                    TapArea { anchors.fill: parent; onClicked: root.chosen = index }
                }
            }
        }
        Item { width: 1; height: Theme.gap }
        Row {
            spacing: Theme.gap
            Choice { text: "Approve"; strong: true; visible: root.order !== null; onTapped: root.decide("approve") }
            Choice { text: "Refuse"; visible: root.order !== null; onTapped: root.decide("refuse") }
            Choice { text: "Back"; onTapped: root.order && !root.trouble ? root.decide("refuse") : root.app.Leave() }
        }
    }
}
