/*
 * Tracks each deed by its key and decides from that whether it may be begun. The order is
 * MayBegin, Begin, perhaps Release, then End or Lose; Lose turns the entry into a Doubt that goes
 * on reading. A deed with a price is also written to KeptDeeds by Begin, and stays there until it
 * ends, its doubt is settled or the player has read the warning. OnCreated hands GameApp three
 * functions through which it learns of doubts and payments.
 */
#include "kit/deeds/OpenDeeds.h"

#include <cmath>

#include "api/WebRequestManager.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "engine/data/Record.h"
#include "kit/deeds/Doubt.h"
#include "kit/deeds/Inquiry.h"
#include "kit/deeds/KeptDeeds.h"
#include "routes/SessionSignals.h"
#include "ui/Uncovered.h"

namespace Trovenna {

namespace {

// %2 takes the plural ending: 1 gives "1 second.", 12 gives "12 seconds."
void TellOfWait(const QString& deed, int seconds, const Callback<>& onOK = {}) {
    const QString message = "Your last request may still be on its way. Please try again in %1 second%2.";
    const auto tell = [&] { ShowLastingTrouble(message.arg(seconds).arg(seconds == 1 ? "" : "s"), onOK); };
    TellForNow(tell, deed);
}

/// It waits for the overlay to go, and may be slower than the news.
Routine CloseMessageOfLoss(QString deed) {
    if (!IsScreenUncovered()) co_await Wait::Until(IsScreenUncovered);
    CloseMessageAbout(deed);
}

void TellOfLostConnection() {
    WebRequestManager::Instance()->rules->ActOnLostConnection();
}

}  // namespace

OpenDeeds& OpenDeeds::Instance() {
    Object& app = GameApp::Instance()->Owner();
    OpenDeeds* deeds = app.Get<OpenDeeds>();
    return deeds ? *deeds : app.Add<OpenDeeds>();
}

void OpenDeeds::OnCreated() {
    Signals::Get<OnSigningOut>().AddListener(this, &OpenDeeds::Forget);
    GameApp::Instance()->hasDoubts = std::bind_front(&OpenDeeds::HasDoubts, this);
    GameApp::Instance()->tellToWait = std::bind_front(&OpenDeeds::TellOfLoss, this);
    GameApp::Instance()->isPaying = [this] {
        return std::ranges::any_of(m_underWay, [](const auto& deed) { return !deed.second.isReleased; });
    };
}

void OpenDeeds::Forget() {
    // KeptDeeds is left alone here, for the server may still carry out what the game now forgets.
    // The time of the sign-out tells TellOfLeftOver how long that can take.
    ++m_signOuts;
    m_lastSignOut = Device().time->SinceStart();
    m_underWay.clear();
    m_doubts.clear();
    m_updates.clear();
}

std::function<bool()> OpenDeeds::WhileSignedIn() const {
    // A count rather than a flag: a function made before a sign-out stays false even after the
    // player has signed in again.
    return [this, before = m_signOuts] { return m_signOuts == before; };
}

// What the player may do

bool OpenDeeds::IsUnderWay(const QString& deed) {
    if (!GameApp::Instance()) return false;  // the game is being closed
    const auto& underWay = Instance().m_underWay;
    const auto entry = underWay.find(deed);
    return entry != underWay.end() && !entry->second.isReleased;
}

bool OpenDeeds::IsExpected(const DeedName& deed) const {
    const auto isIt = [&](const auto& doubt) { return doubt->IsAbout(deed.key) && !doubt->IsOver(); };
    // Counts released deeds as well, unlike IsUnderWay, since the chain may still carry them out.
    return m_underWay.contains(deed.key) || std::ranges::any_of(m_doubts, isIt);
}

bool OpenDeeds::HasDoubts() const {
    return !std::ranges::all_of(m_doubts, &Doubt::IsOver);
}

// Looks first at what is under way, then at doubts, then at what KeptDeeds holds from earlier.
// Only a deed that none of them stops may begin.
bool OpenDeeds::MayBegin(const QString& deed) {
    if (const auto entry = m_underWay.find(deed); entry != m_underWay.end()) {
        TellThatItTakesLong(entry->second);
        return false;
    }
    const auto isInTheWay = [&](const auto& doubt) {
        // A doubt that neither holds nor warns is merely reading on, and stops nobody.
        return doubt->IsAbout(deed) && (doubt->Holds() || !doubt->Warning().isEmpty());
    };
    const auto doubt = std::ranges::find_if(m_doubts, isInTheWay);
    if (doubt == m_doubts.end()) {
        if (!IsLeftOver(deed)) return true;
        TellOfLeftOver(deed);
    } else if ((*doubt)->Holds()) {
        TellWhatIsMissing(**doubt);
    } else {
        // Reading the warning clears it and has KeptDeeds forget the deed, so that neither stops
        // the next press.
        ShowFinding((*doubt)->Warning(), {doubt->get(), &Doubt::OnWarningRead});
    }
    return false;
}

// Says nothing about an unreleased deed that began at most 30 seconds ago while the server is
// reachable.
void OpenDeeds::TellThatItTakesLong(const Entry& entry) const {
    constexpr double LongestCover = 30;  // seconds, until nothing shows any more that it still runs
    if (entry.isReleased) return ShowOpenTransaction();
    WebRequestManager& server = *WebRequestManager::Instance();
    if (Device().time->SinceStart() - entry.begun > LongestCover || !server.IsReachable())
        TellOfLostConnection();
}

void OpenDeeds::TellWhatIsMissing(Doubt& doubt) const {
    const int seconds = doubt.Wait();
    // At 0 no time can be named, so the reading that may end the hold is hurried instead.
    seconds ? TellOfWait(doubt.Name(), seconds) : TryNow(doubt);
}

/// Whether it was open when the game was closed or the player signed out.
bool OpenDeeds::IsLeftOver(const QString& deed) const {
    const auto isIt = [&](const auto& doubt) { return doubt->IsAbout(deed); };
    // Any doubt about the deed, even one that is over, means that this session already deals with
    // it, so the kept entry isn't reported a second time.
    return KeptDeeds::Has(deed) && std::ranges::none_of(m_doubts, isIt);
}

/// Once the server can no longer be at it, and with balances in which the player can look.
void OpenDeeds::TellOfLeftOver(const QString& deed) const {
    // Signed out at 100 and pressed at 112.5 leaves 17.5 seconds, told as 18. After a new start
    // the 30 seconds count from the start of the game.
    const double wait = m_lastSignOut + Doubt::LongestWork - Device().time->SinceStart();
    if (wait > 0) return TellOfWait(deed, int(std::ceil(wait)));
    GameApp* app = GameApp::Instance();
    // The kept entry goes only with the finding. If the balances can't be read it stays, and the
    // next press comes here again.
    const Callback<> read(app, [deed] { KeptDeeds::Remove(deed); });
    const auto tell = [read, busy = ShowBusyPopup()](bool isKnown) {
        isKnown ? ShowFinding(Doubt::MayHaveSucceeded, read) : TellOfLostConnection();
    };
    app->ReadBalances(true);
    app->TryBalancesNow({app, tell});
}

void OpenDeeds::TryNow(Doubt& doubt) const {
    // The balances and each open reading report to this function separately. Its copies share
    // `hasTold`, so that the lost connection is told once.
    const auto tell = [busy = ShowBusyPopup(), hasTold = std::make_shared<bool>()](bool isKnown) {
        if (!isKnown && !std::exchange(*hasTold, true)) TellOfLostConnection();
    };
    doubt.TryNow({GameApp::Instance(), tell});
}

// What becomes of it

void OpenDeeds::Begin(const Deed& deed) {
    // Has to come before the deed is kept below: an older doubt that settled later would otherwise
    // remove the new entry.
    for (const auto& doubt : m_doubts)
        if (doubt->IsAbout(deed.key)) doubt->OnDoneAgain();
    if (deed.price != Deed::Nothing) KeptDeeds::Add(deed.key);
    // Should the answer be lost, Lose hands these balances to the Doubt, which compares later ones
    // with them.
    m_underWay[deed.key] = {Device().time->SinceStart(), WriteRecord(GameApp::Instance()->ResouceDatas)};
}

void OpenDeeds::Release(const QString& deed) {
    const auto entry = m_underWay.find(deed);
    // The entry itself stays, so MayBegin still refuses the deed, while IsUnderWay and `isPaying`
    // no longer count it.
    if (entry != m_underWay.end()) entry->second.isReleased = true;
}

void OpenDeeds::End(const QString& deed) {
    KeptDeeds::Remove(deed);
    m_underWay.erase(deed);
    AskAnew();
}

/// Two deeds may change the same horse, and the answer about the first must not hide the second.
void OpenDeeds::AskAnew() const {
    for (const auto& doubt : m_doubts) doubt->AskAnew();
    for (const auto& update : m_updates) update->AskAnew();
}

void OpenDeeds::Lose(const Deed& deed, const Callback<>& known, bool isUntold) {
    // Copied first, as the erase below destroys the entry.
    const QByteArray before = m_underWay[deed.key].balances;
    m_underWay.erase(deed.key);
    AskAnew();
    // A doubt that is over but has an unread warning stays, for MayBegin still has to show it.
    std::erase_if(m_doubts, [](const auto& doubt) { return doubt->IsOver() && doubt->Warning().isEmpty(); });
    const Callback<> settled(this, [key = deed.key] { KeptDeeds::Remove(key); });
    m_doubts.push_back(std::make_shared<Doubt>(*this, deed, before, known, settled));
    // A deed without a price has no wait, so its loss is never noted here.
    if (isUntold && m_doubts.back()->Wait() > 0) m_untold = m_doubts.back();
}

bool OpenDeeds::TellToWait(const DeedName& deed) const {
    const auto hasToWait = [&](const auto& doubt) { return doubt->IsAbout(deed.key) && doubt->Wait() > 0; };
    const auto doubt = std::ranges::find_if(m_doubts, hasToWait);
    if (doubt == m_doubts.end()) return false;
    TellOfWait(deed.key, (*doubt)->Wait());
    return true;
}

bool OpenDeeds::TellOfLoss(const Callback<>& onOK) {
    // Emptied at once, so that one loss is told once. The weak pointer lets go of a doubt that a
    // sign-out has dropped.
    const std::shared_ptr<Doubt> untold = std::exchange(m_untold, {}).lock();
    if (!untold || untold->Wait() == 0) return false;
    TellOfWait(untold->Name(), untold->Wait(), onOK);
    return true;
}

void OpenDeeds::OnDone(const DeedName& deed) {
    StartRoutine(CloseMessageOfLoss(deed.key));
}

void OpenDeeds::Refuse(const Deed& deed) {
    // The place in the list comes before the inquiry, so that `end` knows what to erase. List
    // iterators stay valid while other updates come and go.
    const auto place = m_updates.emplace(m_updates.end());
    const auto end = [this, place] {
        // The inquiry is itself calling this function, and must outlive its own place in the list
        // until the call returns.
        const auto kept = std::move(*place);
        m_updates.erase(place);
    };
    *place = std::make_shared<Inquiry>(*this, deed.truth, false, Callback<>(this, end));
}

}  // namespace Trovenna
