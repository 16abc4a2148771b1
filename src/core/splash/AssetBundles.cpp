#include "core/splash/AssetBundles.h"

#include "api/SplashApiHelper.h"
#include "content/AssetBundleManager.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "engine/data/Record.h"
#include "engine/time/Async.h"

namespace Trovenna {

namespace {

constexpr double LongestWaitForVersions = 10;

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
    GameApp* const app = GameApp::Instance();
    const Async<QByteArray> list;
    const auto take = [list](bool success, const QByteArray& text) {
        list.Complete(success ? text : QByteArray());
    };
    SplashApiHelper::GetAssetBundleVersion({app, take});
    const double end = app->Clock().Now() + LongestWaitForVersions;
    const auto isOver = [=] { return list.IsDone() || app->Clock().Now() >= end; };
    co_await Wait::Until(isOver);

    QList<AssetBundleVersion> versions;
    if (list.IsDone()) versions = ReadRecord<QList<AssetBundleVersion>>(list.Result());
    const QString platform = Device().phone->Platform() == "ANDROID" ? "Android" : "IOS";
    const auto load = [versions](bool, int code, const QByteArray& body) {
        if (code == 200)
            LoadBundles(versions, body);
        else
            ShowTrouble("INFORMATION", ServerMessage(body));
    };
    SplashApiHelper::GetAssetbundle(platform, {app, load});
}

}  // namespace Trovenna
