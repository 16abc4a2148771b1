/*
 * Builds the properties of popups, opens them through UIFrameManager, and finds messages already
 * open in order to replace or close them. The C++ type of the properties marks the kind of
 * message, and a lookup by dynamic_cast tells a trouble or a sign-in notice from the rest.
 * Ordinary messages have two popups, so that a finding can stand beside another message. What is
 * opened inside TellForNow is provisional: ShowOutcome replaces it and CloseMessageAbout ends it
 * by its subject. Without a window manager nothing is shown.
 */
#include "core/Messages.h"

#include <QScopedValueRollback>
#include <algorithm>

#include "core/OtherLoginPopup.h"
#include "engine/data/Json.h"
#include "ui/FadeAnimation.h"
#include "ui/UIFrameManager.h"
#include "ui/popups/LoadingPopup.h"
#include "ui/popups/MessegerPopupUI.h"
#include "ui/popups/MiniPopupProperties.h"

namespace Trovenna {

namespace {

// Adds no fields. The type alone lets HasSessionNotice tell this notice from other messages in the
// same popup.
struct SignInNoticeProperties : MessegerPopupProperties {};

/// The message popup while it shows a message of this kind.
template <class Properties>
MessegerPopupUI* OpenMessageOf(const UIFrameManager* windows) {
    // Looks in MessegerPopup only, never in MessegerPopup2. A type derived from the one asked for
    // matches too, so asking for the base type would find any message.
    auto* popup =
        windows ? dynamic_cast<MessegerPopupUI*>(windows->FindWindow(ScreenIds::MessegerPopup)) : nullptr;
    return popup && popup->IsOpen() && dynamic_cast<Properties*>(&popup->Properties()) ? popup : nullptr;
}

// Gathers the open messages before the caller closes any, the one in MessegerPopup first.
// ShowOutcome depends on that order when both carry a callback.
std::vector<MessegerPopupUI*> OpenMessages() {
    std::vector<MessegerPopupUI*> open;
    const UIFrameManager* windows = UIFrameManager::Instance();
    for (const QString& id : QStringList{ScreenIds::MessegerPopup, ScreenIds::MessegerPopup2}) {
        auto* message = windows ? dynamic_cast<MessegerPopupUI*>(windows->FindWindow(id)) : nullptr;
        if (message && message->IsOpen()) open.push_back(message);
    }
    return open;
}

void CloseTrouble() {
    if (auto* earlier = OpenMessageOf<TroubleProperties>(UIFrameManager::Instance())) earlier->UI_Close();
}

// The type argument decides which later lookups find the message, so it has to be chosen by kind
// even where the fields are the same.
template <class Properties>
void OpenMessage(const QString& title, const QString& message, Callback<> onOK, bool closePrevious,
                 const ScreenId<MessegerPopupProperties>& popup = ScreenIds::MessegerPopup) {
    auto properties = std::make_shared<Properties>();
    properties->Title = title;
    properties->Message = message;
    properties->OnClickOK = std::move(onOK);
    if (UIFrameManager* windows = UIFrameManager::Instance())
        windows->OpenWindow(popup, properties, closePrevious);
}

}  // namespace

void ShowMessage(const QString& title, const QString& message, Callback<> onOK) {
    OpenMessage<MessegerPopupProperties>(title, message, std::move(onOK), true);
}

void ShowTrouble(const QString& title, const QString& message, Callback<> onOK) {
    // Only an earlier trouble in the first popup is closed; a message of another kind there is not
    // touched by this step.
    CloseTrouble();
    OpenMessage<TroubleProperties>(title, message, std::move(onOK), false);
}

void ShowLastingTrouble(const QString& message, Callback<> onOK) {
    CloseTrouble();
    // CloseTrouble has dealt with the first popup, so this is for the second one: a provisional
    // trouble there gives way, while one that isn't provisional is left alone.
    for (MessegerPopupUI* earlier : OpenMessages())
        if (earlier->Properties().ToldForNow && dynamic_cast<TroubleProperties*>(&earlier->Properties()))
            earlier->UI_Close();
    ShowFinding(message, std::move(onOK));
}

void ShowFinding(const QString& message, Callback<> onOK) {
    OpenMessage<TroubleProperties>("Information", message, std::move(onOK), false, ScreenIds::MessegerPopup2);
}

void TellForNow(const std::function<void()>& tell, const QString& about) {
    // The former value comes back when `tell` returns or throws, so nested calls work. The message
    // has to be opened within `tell` itself: from a callback that runs later it would not be
    // marked.
    const QScopedValueRollback telling(MessegerPopupProperties::s_toldForNow, std::optional(about));
    tell();
}

void ShowOutcome(const QString& message) {
    Callback<> onOK;
    for (MessegerPopupUI* earlier : OpenMessages()) {
        const MessegerPopupProperties& shown = earlier->Properties();
        if (!shown.ToldForNow) continue;
        // The callback is copied before the popup closes, because the properties may go with it.
        // If the first popup carries A and the second B, the loop ends with B, and OK on the
        // outcome runs B alone.
        if (shown.OnClickOK) onOK = shown.OnClickOK;  // what follows it still does
        earlier->UI_Close();
    }
    // The outcome is provisional as well, so a later outcome can take its place and inherit its
    // callback.
    TellForNow([&] { OpenMessage<TroubleProperties>("Information", message, onOK, false); });
}

void CloseMessageAbout(const QString& about) {
    for (MessegerPopupUI* message : OpenMessages()) {
        // A message without a subject never equals `about`, so ordinary messages stay open.
        if (message->Properties().ToldForNow != about) continue;
        // Copied, not referenced, since it is called after the popup has closed. Closing a message
        // here counts as the player's OK, so what waited for that goes on.
        const Callback<> onOK = message->Properties().OnClickOK;
        message->UI_Close();
        UIFrameManager::Instance()->DropTouch();
        onOK();
    }
}

void ShowSignInNotice(const QString& message, bool canCancel, Callback<> onOK) {
    auto notice = std::make_shared<SignInNoticeProperties>();
    notice->Title = "Oops!";
    notice->Message = message;
    notice->ShowOption = canCancel;
    notice->OnClickOK = std::move(onOK);
    if (UIFrameManager* windows = UIFrameManager::Instance())
        windows->OpenWindow(ScreenIds::MessegerPopup, notice, true);
}

bool HasSessionNotice() {
    const UIFrameManager* windows = UIFrameManager::Instance();
    const OtherLoginPopup* otherLogin = OtherLoginPopup::Instance();
    // The sign-in notice shares MessegerPopup with ordinary messages and must be told by its type.
    // The maintenance and advert popups have ids of their own, so being open is enough.
    return (otherLogin && otherLogin->IsShown()) || OpenMessageOf<SignInNoticeProperties>(windows) ||
           (windows &&
            (windows->IsOpen(ScreenIds::MessegerPopupM) || windows->IsOpen(ScreenIds::LumacastAdPopup)));
}

void OfferToTryAgain(const QString& message, const Callback<>& tryAgain, const Callback<>& signIn) {
    // Plain properties on purpose of lookup: CloseTrouble doesn't find this offer, and
    // HasSessionNotice doesn't count it, although one of its buttons leads to the sign-in.
    auto offer = std::make_shared<MessegerPopupProperties>();
    offer->Title = "Information";
    offer->Message = message;
    offer->ShowOption = true;
    offer->OKText = "Try again";
    offer->CancelText = "Sign in";
    offer->OnClickOK = tryAgain;
    offer->OnClickCancel = signIn;
    if (UIFrameManager* windows = UIFrameManager::Instance())
        windows->OpenWindow(ScreenIds::MessegerPopup, offer, true);
}

bool HasOpenMessage() {
    const UIFrameManager* windows = UIFrameManager::Instance();
    // The maintenance notice has another id and isn't counted here; HasSessionNotice covers it.
    return windows &&
           (windows->IsOpen(ScreenIds::MessegerPopup) || windows->IsOpen(ScreenIds::MessegerPopup2));
}

bool IsPlayerFree() {
    const FadeAnimation* overlay = FadeAnimation::Instance();
    const OtherLoginPopup* notice = OtherLoginPopup::Instance();
    const UIFrameManager* windows = UIFrameManager::Instance();
    const auto hasPopup = [](const UILayer& layer) { return layer.UIFrame->CurrentWindow() != nullptr; };
    // An overlay, notice or window manager that doesn't exist counts as nothing in the way.
    // Otherwise a single layer with a current window is enough to make this false, be it a message
    // or another popup.
    return (!overlay || overlay->IsIdle()) && (!notice || !notice->IsShown()) &&
           (!windows || std::ranges::none_of(windows->Layers(), hasPopup));
}

void ShowMaintenanceNotice() {
    UIFrameManager* windows = UIFrameManager::Instance();
    if (!windows) return;
    auto notice = std::make_shared<MessegerPopupProperties>();
    notice->Title = "Maintenance Notice";
    notice->Message =
        "Currently undergoing maintenance.\n"
        "Please wait for a while till the resumption of service.\n"
        "Click OK to quit game.";
    notice->OnClickOK = [] { engine::Device().phone->Quit(); };
    windows->OpenWindow(ScreenIds::MessegerPopupM, notice, true);
}

QString ServerMessage(const QByteArray& body) {
    // Not by a record: the item endpoints refuse with a text for a code, the others with a number.
    const engine::Json answer = engine::Json::Parse(body);
    // A message that is missing, empty or not text gives the general sentence: if it is the number
    // 12, the player doesn't see "12".
    const QString message = answer["message"].IsText() ? answer["message"].ToText() : QString();
    return message.isEmpty() ? "Something went wrong.\nPlease try again." : message;
}

void ShowToast(const QString& content) {
    UIFrameManager* windows = UIFrameManager::Instance();
    if (!windows) return;
    auto properties = std::make_shared<MiniPopupProperties>();
    properties->Content = content;
    windows->OpenWindow(ScreenIds::MiniPopup, properties, true);
}

void ShowOpenTransaction() {
    ShowToast(
        "Your transaction was unsuccessful.\n\nIt is likely that your transaction is being processed.\nPlease check back in a few minutes.");
}

Busy ShowBusyPopup() {
    UIFrameManager* windows = UIFrameManager::Instance();
    auto* popup =
        windows ? dynamic_cast<LoadingPopup*>(windows->FindWindow(ScreenIds::LoadingPopup)) : nullptr;
    // Without the popup an empty Busy comes back, so callers can be written the same way in both
    // cases.
    if (!popup) return {};
    windows->OpenWindow(ScreenIds::LoadingPopup, std::make_shared<LoadingPopupProperties>(), false);
    return popup->Hold();
}

}  // namespace Trovenna
