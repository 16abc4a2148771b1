/*
 * Gives each loaded page a turn number and lets reports through only while their page is the
 * present one. After page 3, Load goes to turn 0 and then 4, so a late report for turn 3 is
 * dropped.
 */
#include "engine/controls/WebPage.h"

namespace engine {

void WebPage::Load(const QString& html, const QUrl& baseAddress) {
    Close();
    if (baseAddress.scheme() != "http" && baseAddress.scheme() != "https") return failed.Dispatch();
    m_html = html;
    m_baseAddress = baseAddress;
    // Comes last, because turnChanged also announces the HTML and the base address.
    SetTurn(++m_pages);
}

void WebPage::Close() {
    SetTurn(0);
}

void WebPage::SetTurn(int turn) {
    if (std::exchange(m_turn, turn) != turn) Q_EMIT turnChanged();
}

void WebPage::RunScript(const QString& script) {
    if (IsOpen()) Q_EMIT scriptRequested(script);
}

QString WebPage::StartBrowser() {
    if (!IsOpen() || !findBrowser) return {};
    const QString looks = findBrowser();
    if (looks.isEmpty()) TellFailed();
    return looks;
}

void WebPage::TellLoaded(int turn) {
    if (IsPresent(turn)) loaded.Dispatch();
}

void WebPage::TellFailed(int turn) {
    if (!IsPresent(turn)) return;
    // Closed before listeners hear of it, so that one of them can load a new page at once.
    Close();
    failed.Dispatch();
}

void WebPage::Post(const QString& text, int turn) {
    if (IsPresent(turn) && text.size() <= LongestText) posted.Dispatch(text);
}

}  // namespace engine
