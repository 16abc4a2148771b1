#include "core/Messages.h"

#include "api/records/CommonRecords.h"
#include "engine/data/Record.h"
#include "ui/UIFrameManager.h"
#include "ui/popups/LoadingPopup.h"
#include "ui/popups/MessegerPopupProperties.h"
#include "ui/popups/MiniPopupProperties.h"

namespace Trovenna {

void ShowMessage(const QString& title, const QString& message, Callback<> onOK) {
    UIFrameManager* windows = UIFrameManager::Instance();
    if (!windows) return;
    auto properties = std::make_shared<MessegerPopupProperties>();
    properties->Title = title;
    properties->Message = message;
    properties->OnClickOK = std::move(onOK);
    windows->OpenWindow(ScreenIds::MessegerPopup, properties, true);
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
    const QString message = engine::ReadRecord<MessageResponse>(body).message;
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
