import QtQuick
import QtWebEngine

// A WebPage in Qt WebEngine. Its code is foreign: it may draw, play, use the network and post texts, and nothing else.
// The profile is WebEngine's default one, which nothing else here uses: it lives in memory and accepts no download.
WebEngineView {
    id: view

    required property QtObject page
    required property int turn
    readonly property string marker: "to-game:"
    property bool hasStarted: false
    property bool hasLoaded: false

    // The one way into the game leads over the console, so that the page gets no object of ours.
    readonly property string firstScript: `{
        const write = console.debug.bind(console)
        window.postToGame = text => write("${marker}" + text)
    }`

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

    Component.onCompleted: {
        userScripts.collection = [{
            "sourceCode": firstScript, "injectionPoint": WebEngineScript.DocumentCreation,
            "worldId": WebEngineScript.MainWorld
        }]
        loadHtml(page.html, page.baseAddress)
    }
    onJavaScriptConsoleMessage: (level, message) => {
        if (message.startsWith(marker)) page.Post(message.slice(marker.length), turn)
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
    onFeaturePermissionRequested: (origin, feature) => grantFeaturePermission(origin, feature, false)

    Connections {
        target: view.page
        function onScriptRequested(script) { view.runJavaScript(script) }
    }
}
