#include "core/Messages.h"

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

struct TroubleProperties : MessegerPopupProperties {};

template <class Properties>
void OpenMessage(const QString& title, const QString& message, Callback<> onOK, bool closePrevious) {
    auto properties = std::make_shared<Properties>();
    properties->Title = title;
    properties->Message = message;
    properties->OnClickOK = std::move(onOK);
    if (UIFrameManager* windows = UIFrameManager::Instance())
        windows->OpenWindow(ScreenIds::MessegerPopup, properties, closePrevious);
}

}  // namespace

void ShowMessage(const QString& title, const QString& message, Callback<> onOK) {
    OpenMessage<MessegerPopupProperties>(title, message, std::move(onOK), true);
}

void ShowTrouble(const QString& title, const QString& message, Callback<> onOK) {
    const UIFrameManager* windows = UIFrameManager::Instance();
    auto* popup =
        windows ? dynamic_cast<MessegerPopupUI*>(windows->FindWindow(ScreenIds::MessegerPopup)) : nullptr;
    if (popup && popup->IsOpen() && dynamic_cast<TroubleProperties*>(&popup->Properties())) popup->UI_Close();
    OpenMessage<TroubleProperties>(title, message, std::move(onOK), false);
}

void OfferToTryAgain(const QString& message, const Callback<>& tryAgain, const Callback<>& signIn) {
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

bool IsPlayerFree() {
    const FadeAnimation* overlay = FadeAnimation::Instance();
    const OtherLoginPopup* notice = OtherLoginPopup::Instance();
    const UIFrameManager* windows = UIFrameManager::Instance();
    const auto hasPopup = [](const UILayer& layer) { return layer.UIFrame->CurrentWindow() != nullptr; };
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

Busy ShowBusyPopup() {
    UIFrameManager* windows = UIFrameManager::Instance();
    auto* popup =
        windows ? dynamic_cast<LoadingPopup*>(windows->FindWindow(ScreenIds::LoadingPopup)) : nullptr;
    if (!popup) return {};
    windows->OpenWindow(ScreenIds::LoadingPopup, std::make_shared<LoadingPopupProperties>(), false);
    return popup->Hold();
}

}  // namespace Trovenna
