/*
 * Fetches the version list and then the bundle list, joins them by file name and hands the bundles
 * to AssetBundleManager. It runs as a routine that repeats both requests with growing pauses until
 * the bundle list is delivered or refused.
 */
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
constexpr int Listed = 200, Refused = 400, BrokenDown = 500;

void LoadBundles(const QList<AssetBundleVersion>& versions, const QByteArray& answer) {
    // Each bundle is a copy, because its version is filled in here before it is passed on. A file
    // name that the version list lacks gets version 0.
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
    // The pause passed to NextAnswer doubles with each round: 1, 2, 4 and so on.
    for (double pause = FirstPause;; pause *= 2) {
        // Made anew in each round, so a late answer to an earlier round can't complete this one.
        const Async<QByteArray> list;
        const auto take = [list](bool success, const QByteArray& text) {
            // A failure completes the wait too, with no text, instead of using up the 10 seconds.
            list.Complete(success ? text : QByteArray());
        };
        SplashApiHelper::GetAssetBundleVersion({app, take});
        const double end = app->Clock().Now() + LongestWaitForVersions;
        const auto isOver = [=] { return list.IsDone() || app->Clock().Now() >= end; };
        co_await Wait::Until(isOver);

        // Asked for after the wait for versions is over. A version list that is late for that wait
        // but arrives during this request is still used, since IsDone is looked at again below.
        const std::optional<ServerAnswer> answer = co_await Ask(askForList);
        // 0 stands for no answer and matches none of the codes, so the round is repeated without a
        // message.
        const int status = answer ? answer->code : 0;
        if (status == Listed)
            LoadBundles(list.IsDone() ? ReadRecord<QList<AssetBundleVersion>>(list.Result())
                                      : QList<AssetBundleVersion>(),
                        answer->body);
        else if ((status == Refused || status == BrokenDown) && !std::exchange(isTold, true))
            ShowTrouble("INFORMATION", ServerMessage(answer->body));
        // 200 and 400 end the routine. After 500 it goes on, but isTold keeps a second message
        // from appearing.
        if (status == Listed || status == Refused) co_return;  // the rest passes
        co_await WebRequestManager::Instance()->NextAnswer(pause);
    }
}

}  // namespace Trovenna
