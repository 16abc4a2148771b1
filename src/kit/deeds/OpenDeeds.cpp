#include "kit/deeds/OpenDeeds.h"

#include "api/WebRequestManager.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "kit/deeds/Inquiry.h"
#include "routes/SessionSignals.h"

namespace Trovenna {

OpenDeeds& OpenDeeds::Instance() {
    Object& app = GameApp::Instance()->Owner();
    OpenDeeds* deeds = app.Get<OpenDeeds>();
    return deeds ? *deeds : app.Add<OpenDeeds>();
}

void OpenDeeds::OnCreated() {
    Signals::Get<OnSigningOut>().AddListener(this, &OpenDeeds::Forget);
}

void OpenDeeds::Forget() {
    ++m_signOuts;
    m_entries.clear();
    m_updates.clear();
}

std::function<bool()> OpenDeeds::WhileSignedIn() const {
    return [this, before = m_signOuts] { return m_signOuts == before; };
}

// What the player may do

bool OpenDeeds::IsUnderWay(const QString& deed) {
    if (!GameApp::Instance()) return false;  // the game is being closed
    const OpenDeeds& deeds = Instance();
    const auto entry = deeds.m_entries.find(deed);
    return entry != deeds.m_entries.end() && !entry->second.inquiry;
}

bool OpenDeeds::MayBegin(const QString& deed) {
    const auto entry = m_entries.find(deed);
    if (entry == m_entries.end()) return true;
    if (entry->second.inquiry)
        TryNow(*entry->second.inquiry);
    else
        TellThatItTakesLong(entry->second.begun);
    return false;
}

void OpenDeeds::TellThatItTakesLong(double begun) const {
    constexpr double LongestCover = 30;  // seconds, until nothing shows any more that it still runs
    WebRequestManager& server = *WebRequestManager::Instance();
    if (Device().time->SinceStart() - begun > LongestCover || !server.IsReachable())
        server.rules->ActOnLostConnection();
}

void OpenDeeds::TryNow(Inquiry& inquiry) const {
    const auto tell = [busy = ShowBusyPopup(), hasTold = std::make_shared<bool>()](bool isKnown) {
        if (!isKnown && !std::exchange(*hasTold, true))
            WebRequestManager::Instance()->rules->ActOnLostConnection();
    };
    inquiry.TryNow({GameApp::Instance(), tell});
}

// What becomes of it

void OpenDeeds::Begin(const QString& deed) {
    m_entries[deed] = {Device().time->SinceStart(), {}};
}

void OpenDeeds::End(const QString& deed) {
    m_entries.erase(deed);
    AskAnew();
}

/// Two deeds may change the same horse, and the answer about the first must not hide the second.
void OpenDeeds::AskAnew() const {
    for (const auto& [deed, entry] : m_entries)
        if (entry.inquiry) entry.inquiry->AskAnew();
    for (const auto& update : m_updates) update->AskAnew();
}

void OpenDeeds::Doubt(const Deed& deed, const Callback<>& known) {
    AskAnew();
    const auto end = [this, key = deed.key, known] {
        const auto kept = m_entries.extract(key);  // the inquiry, until this has run
        known();
    };
    m_entries[deed.key].inquiry =
        std::make_shared<Inquiry>(*this, deed.truth.And(deed.trace), true, Callback<>(this, end));
}

void OpenDeeds::Refuse(const Deed& deed) {
    const auto place = m_updates.emplace(m_updates.end());
    const auto end = [this, place] {
        const auto kept = std::move(*place);
        m_updates.erase(place);
    };
    *place = std::make_shared<Inquiry>(*this, deed.truth, false, Callback<>(this, end));
}

}  // namespace Trovenna
