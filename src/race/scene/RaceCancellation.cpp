/*
 * Three routes lead to a called-off race: two push signals, and a question to the server when the
 * socket connects again before the start. All of them end in CallOff, which stops the start,
 * freezes the scene and shows the notice once the picture has faded out. A broadcast skips all
 * that and restarts the scene.
 */
#include "race/scene/RaceCancellation.h"

#include "api/MainMenuApiHelper.h"
#include "base/RaceStatus.h"
#include "core/Messages.h"
#include "kit/Reading.h"
#include "kit/race/Cancellation.h"
#include "race/scene/RaceEnding.h"
#include "race/scene/RaceExits.h"
#include "race/scene/RaceStart.h"
#include "race/ui/UIIngameController.h"
#include "realtime/ConnectionSignals.h"
#include "routes/HubSignals.h"
#include "routes/SpecialRaceSignals.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

void RaceCancellation::OnCreated() {
    Signals::Get<OnReloadListRunTime>().AddListener(this, &RaceCancellation::OnNews);
    Signals::Get<OnLoadSpecialRaceStatusRealTime>().AddListener(this, &RaceCancellation::OnNews);
    Signals::Get<OnSocketConnectedSignal>().AddListener(this, [this] {
        if (game.IsLive() && Race().id != 0 && !Start().IsStarted()) Ask();
    });
}

void RaceCancellation::OnNews(const RaceStatusDetail& news) {
    // The signals carry the id of the race they speak of, so news of another race, or of another
    // status, is dropped here.
    if (news.raceId == Race().id && news.newStatus == RaceStatus::CANCEL) CallOff(news.cancelBy);
}

void RaceCancellation::Ask(std::function<void()> otherwise) {
    // `take` holds its own copy of `otherwise`, for the answer may come after Ask has returned.
    const auto take = [=, this](const RaceDetailData& race) {
        if (race.status == RaceStatus::CANCEL)
            CallOff({});
        else if (otherwise)
            otherwise();
    };
    MainMenuApiHelper::GetRaceById(Race().id, Read(this, Reading::Silent, take, otherwise));
}

void RaceCancellation::CallOff(const QString& canceller) {
    if (game.isStreaming) return game.RestartScene();
    // The same cancellation can come by both signals and by Ask as well. The first one marks the
    // start as called off, and the later ones return here, so the notice isn't shown twice. Once
    // the ending has begun, the result stands.
    if (Start().IsCalledOff() || Ending().HasBegun()) return;
    Start().CallOff();
    Freeze(true);
    Panels().ShowLoading(false);
    Panels().ShowLoadingRaceData(false);

    const auto& notice = Cancellation::IsBySystem(canceller) ? Cancellation::BySystem : Cancellation::ByAdmin;
    const auto tell = [&notice, this] {
        ShowMessage(notice.title, notice.message, {this, [this] { Exits().LeaveCancelledRace(); }});
    };
    FadeAnimation::Instance()->FadeOutThen({this, tell});
}

}  // namespace Trovenna
