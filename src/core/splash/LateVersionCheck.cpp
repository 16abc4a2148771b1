/*
 * Repeats the version check in the background until the server answers with 200, then announces a
 * newer version once the player can be interrupted. The announcement itself is shared with the
 * splash screen, so its link handler belongs to the application and not to a panel.
 */
#include "core/splash/LateVersionCheck.h"

#include "api/SplashApiHelper.h"
#include "api/WebRequestManager.h"
#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "core/splash/ServerAnswer.h"
#include "engine/data/Record.h"
#include "routes/SessionSignals.h"

namespace Trovenna {

namespace {

bool CanAnnounce() {
    const QString scene = World::Current().scenes.Active().Name();
    return (scene == "Login" || scene == "MainMenu") && IsPlayerFree();
}

}  // namespace

void AnnounceVersion(const VersionCheckData& version) {
    ShowMessage("INFORMATION", "Your version maybe out of date.\nPlease update and try again.",
                {GameApp::Instance(), [url = version.url] { FunctionUtils::OpenURL(url); }});
}

Routine CheckVersionLate() {
    constexpr double FirstPause = 1;
    const auto check = [](const RequestCallback& callback) {
        SplashApiHelper::CheckVersion(Device().phone->Platform(), StringUtils::GetVersionCode(), callback);
    };
    std::optional<ServerAnswer> answer;
    // Waits before asking, the first time too, with pauses of 1, 2, 4 and so on. An answer with
    // another code counts as little as none.
    for (double pause = FirstPause; !answer || answer->code != 200; pause *= 2) {
        co_await WebRequestManager::Instance()->NextAnswer(pause);
        answer = co_await Ask(check);
    }
    // Sent before the wait below, so listeners aren't held up until the player reaches a quiet
    // scene.
    Signals::Get<OnVersionChecked>().Dispatch();

    const VersionCheckData version = ReadRecord<VersionResponse>(answer->body).data;
    if (!version.has_new_version) co_return;
    co_await Wait::Until(CanAnnounce);
    AnnounceVersion(version);
}

}  // namespace Trovenna
