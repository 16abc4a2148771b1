/*
 * Loads the advert page from the program's resources, fills in the partner's data and decides when
 * the page may be seen. Open starts a load with a time limit, and Destroy brings the state back to
 * nothing loaded and nothing suspended. Whatever changes that state ends in Refresh, the one place
 * that works out visibility after construction. Text that the page posts goes through Read and
 * leaves as a typed message.
 */
#include "messaging/adverts/AdvertPage.h"

#include <QFile>

#include "api/NetworkManager.h"
#include "core/GameApp.h"
#include "engine/data/Record.h"
#include "ui/UIFrameManager.h"
#include "ui/Uncovered.h"

namespace Trovenna {

namespace {

constexpr char AD_PAGE[] = ":/assets/WatchAndEarn/lumacast-ad.html";

/// The placeholders stand in attributes, and a value must not become a placeholder itself.
QString Escaped(const QString& value) {
    // The HTML escaping must come first, or it would turn the "&" of "&#123;" into "&amp;". A
    // value "{{FORCE_LOGOUT}}" becomes "&#123;&#123;FORCE_LOGOUT}}", which the later replacements
    // no longer match.
    return value.toHtmlEscaped().replace(u'{', "&#123;");
}

QString Filled(QString html) {
    const NetworkManager& server = *NetworkManager::Instance();
    // Reading the request also clears it, so just one page is told to sign out.
    const bool mustSignOut = std::exchange(GameApp::Instance()->PendingLumacastLogout, false);
    return html.replace("{{PARTNER_ID}}", Escaped(server.LumacastPartnerId()))
        .replace("{{PARTNER_NAME}}", Escaped(server.LumacastPartnerName()))
        .replace("{{FORCE_LOGOUT}}", mustSignOut ? "1" : "0");
}

}  // namespace

AdvertPage::AdvertPage(IWindowController* window, const QString& name)
    : WebPage(window, name), m_window(*window) {
    SetShown(false);
    posted.AddListener(this, &AdvertPage::Read);
    failed.AddListener(this, &AdvertPage::Destroy);
    loaded.AddListener(this, [this] {
        m_loadTimeout.Stop();
        m_isLoaded = true;
        Refresh();
    });
}

void AdvertPage::Open() {
    Destroy();
    QFile page(AD_PAGE);
    // This reports failure before Open returns, so callers must be ready for the outcome before
    // they call.
    if (!page.open(QIODevice::ReadOnly)) return failed.Dispatch();
    // Destroyed before the signal goes out, so listeners find the old page closed and may open a
    // new one.
    const auto giveUp = [this] {
        Destroy();
        timedOut.Dispatch();
    };
    m_loadTimeout = m_window.After(LOADING_TIMEOUT, giveUp);
    Load(Filled(QString::fromUtf8(page.readAll())),
         ServerSettings::For(NetworkManager::ApiMode()).lumacastAddress);
}

void AdvertPage::Destroy() {
    m_loadTimeout.Stop();
    // A suspension doesn't outlive its page: whoever wants the next one suspended must say so
    // after Open.
    m_isLoaded = m_isSuspended = false;
    Close();
    Refresh();
}

void AdvertPage::SetSuspended(bool suspended) {
    m_isSuspended = suspended;
    Refresh();
}

void AdvertPage::Refresh() {
    SetShown(m_isLoaded && !m_isSuspended && !IsCovered());
}

bool AdvertPage::IsCovered() const {
    // A layer without a window covers nothing, and neither does the advert's own window.
    const auto hasOtherInFront = [this](const UILayer& layer) {
        const IWindowController* front = layer.UIFrame->CurrentWindow();
        return front && front != &m_window;
    };
    return !IsScreenUncovered() || std::ranges::any_of(UIFrameManager::Instance()->Layers(), hasOtherInFront);
}

void AdvertPage::Read(const QString& text) {
    SDKMessage message;
    // Text that can't be read as a record, or that names no event, is dropped.
    if (TryReadRecord(text.toUtf8(), message) && !message.event.isEmpty()) happened.Dispatch(message);
}

}  // namespace Trovenna
