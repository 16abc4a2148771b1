import QtQuick
import QtWebEngine

// A WebPage in Qt WebEngine. Its code is foreign: it may draw, play, use the network and post texts, and nothing else.
// It has a profile of its own, in memory, which accepts no download: whatever a page has stored goes with it.
WebEngineView {
    id: view

    required property QtObject page
    required property int turn
    readonly property string marker: "to-game:"
    readonly property int mostTold: 1e6  // in a second: a faster page would fill all memory with what nobody reads
    property int told: 0
    property bool hasStarted: false
    property bool hasLoaded: false

    // The one way into the game leads over the console, so that the page gets no object of ours.
    readonly property string firstScript: `{
        const write = console.debug.bind(console)
        window.postToGame = text => write("${marker}" + text)
    }`

    // The game's own files are no web address. A page can't take such a rule back, and no part of it loads sooner.
    readonly property string webOnly: `{
        const [root, head, rule] = ["html", "head", "meta"].map(name => document.createElement(name))
        rule.httpEquiv = "Content-Security-Policy"
        rule.content = "default-src * data: blob: 'unsafe-inline' 'unsafe-eval'"
        head.append(rule)
        root.append(head)
        document.append(root)
        root.remove()
    }`

    profile: WebEngineProfile {
        offTheRecord: true
        // Qt 6.8 would remember a refusal, and no longer tell how often the page asks.
        Component.onCompleted: {
            if ("persistentPermissionsPolicy" in this) persistentPermissionsPolicy = WebEngineProfile.AskEveryTime
        }
    }
    backgroundColor: "transparent"
    settings {
        javascriptCanAccessClipboard: false
        javascriptCanPaste: false
        javascriptCanOpenWindows: false
        localContentCanAccessFileUrls: false
        errorPageEnabled: false
        focusOnNavigationEnabled: false
        navigateOnDropEnabled: false
        pdfViewerEnabled: false
        playbackRequiresUserGesture: false
        unknownUrlSchemePolicy: WebEngineSettings.DisallowUnknownUrlSchemes
    }

    function refuse(dialog) {
        dialog.accepted = true  // or WebEngine shows its own
        dialog.dialogReject()
    }

    function bears(message) {
        told += 1000 + message.length
        if (told > mostTold) page.TellFailed(turn)
        return told <= mostTold
    }

    Component.onCompleted: {
        const script = { "injectionPoint": WebEngineScript.DocumentCreation, "worldId": WebEngineScript.MainWorld }
        userScripts.collection = [
            Object.assign({ "sourceCode": webOnly, "runOnSubframes": true }, script),
            Object.assign({ "sourceCode": firstScript }, script)
        ]
        loadHtml(page.html, page.baseAddress)
    }
    onJavaScriptConsoleMessage: (level, message) => {
        if (bears(message) && message.startsWith(marker)) page.Post(message.slice(marker.length), turn)
    }
    onLoadingChanged: info => {
        if (hasLoaded) return
        hasLoaded = info.status === WebEngineView.LoadSucceededStatus
        if (hasLoaded) page.TellLoaded(turn)
        if (info.status === WebEngineView.LoadFailedStatus) page.TellFailed(turn)
    }
    onRenderProcessTerminated: page.TellFailed(turn)
    onNavigationRequested: request => {
        const isAllowed = request.isMainFrame ? !hasStarted : /^(https?|about):/.test(request.url)
        if (request.isMainFrame) hasStarted = true
        isAllowed ? request.accept() : request.reject()
    }
    onJavaScriptDialogRequested: dialog => refuse(dialog)
    onFileDialogRequested: dialog => refuse(dialog)
    onColorDialogRequested: dialog => refuse(dialog)
    onAuthenticationDialogRequested: dialog => refuse(dialog)
    onContextMenuRequested: menu => menu.accepted = true
    onTouchSelectionMenuRequested: menu => menu.accepted = true
    onTooltipRequested: tooltip => tooltip.accepted = true
    onFeaturePermissionRequested: (origin, feature) => {
        if (bears("")) grantFeaturePermission(origin, feature, false)
    }

    Timer { interval: 1000; running: true; repeat: true; onTriggered: view.told = 0 }
    Connections {
        target: view.page
        function onScriptRequested(script) { view.runJavaScript(script) }
    }
}
