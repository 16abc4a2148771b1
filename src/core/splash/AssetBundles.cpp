#include "core/splash/AssetBundles.h"

#include "api/SplashApiHelper.h"
#include "api/WebRequestManager.h"
#include "content/AssetBundleManager.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "core/splash/ServerAnswer.h"
#include "engine/data/Record.h"
#include "engine/time/Async.h"

namespace Trovenna {

namespace {

constexpr double LongestWaitForVersions = 10;
constexpr int ServerFault = 500;  // it passes; a refusal doesn't

void LoadBundles(const QList<AssetBundleVersion>& versions, const QByteArray& answer) {
    for (AssetBundleRes bundle : ReadRecord<GetAssetBundleResponse>(answer).data) {
        const auto version =
            std::find_if(versions.begin(), versions.end(),
                         [&](const AssetBundleVersion& each) { return each.file_name == bundle.file_name; });
        bundle.version = version == versions.end() ? 0 : version->version;
        AssetBundleManager::Instance()->LoadAssetBundle(bundle);
    }
}

}  // namespace

Routine LoadAssetBundles() {
    constexpr double FirstPause = 1;
    const QString platform = Device().phone->Platform() == "ANDROID" ? "Android" : "IOS";
    const auto askForList = [platform](const RequestCallback& callback) {
        SplashApiHelper::GetAssetbundle(platform, callback);
    };
    GameApp* const app = GameApp::Instance();
    bool isTold = false;
    for (double pause = FirstPause;; pause *= 2) {
        const Async<QByteArray> list;
        const auto take = [list](bool success, const QByteArray& text) {
            list.Complete(success ? text : QByteArray());
        };
        SplashApiHelper::GetAssetBundleVersion({app, take});
        const double end = app->Clock().Now() + LongestWaitForVersions;
        const auto isOver = [=] { return list.IsDone() || app->Clock().Now() >= end; };
        co_await Wait::Until(isOver);

        const std::optional<ServerAnswer> answer = co_await Ask(askForList);
        if (answer && answer->code == 200)
            LoadBundles(list.IsDone() ? ReadRecord<QList<AssetBundleVersion>>(list.Result())
                                      : QList<AssetBundleVersion>(),
                        answer->body);
        else if (answer && !std::exchange(isTold, true))
            ShowTrouble("INFORMATION", ServerMessage(answer->body));
        if (answer && answer->code != ServerFault) co_return;
        co_await WebRequestManager::Instance()->NextAnswer(pause);
    }
}

}  // namespace Trovenna
