#pragma once

#include "engine/controls/DropDown.h"
#include "engine/controls/ListBase.h"
#include "engine/controls/Toggle.h"
#include "routes/HubRoutes.h"
#include "routes/HubSignals.h"
#include "support/GameTest.h"
#include "support/SampleRace.h"

namespace Trovenna {

/// The game with what the tests of the home panel and of the hub's lists have in common.
struct HubTest : GameTest {
    /// The query of the latest request to this path.
    QString Asked(const QString& path) const { return game->http->Find(path)->address.section(u'?', 1); }
    int Count(const QString& path) const { return game->http->Count(path); }

    void Choose(const QString& choice, int index) {
        On<DropDown>(choice).Choose(index);
        Run(0.5);
    }
    void Flip(const QString& toggle) {
        On<Toggle>(toggle).Press();
        Run(0.5);
    }

    void Serve(const RaceDetailData& race) { Answer(QString("/races/%1").arg(race.id), RaceAnswer(race)); }
    template <class Channel = OnReloadListRunTime>
    void Push(int raceId, const QString& status, const QString& cancelBy = "SYSTEM") {
        Signals::Get<Channel>().Dispatch({.raceId = raceId, .newStatus = status, .cancelBy = cancelBy});
        Run(0.5);
    }

    /// Keeps what the race's window is opened with.
    void WatchDetail() {
        Signals::Get<OnShowMainMenuRaceDetailWindow>().AddListener(&game->owner,
                                                                   [this](auto with) { detail = with; });
    }
    std::shared_ptr<MainMenuRaceDetailProperties> detail;

    static bool IsOpen(const QString& screenId) {
        return std::ranges::any_of(World::Current().FindAll<IUIScreenController>(), [&](const auto* screen) {
            return screen->ScreenId() == screenId && screen->IsOpen();
        });
    }
    static bool IsHome() { return IsOpen("MainMenuStreamPanel"); }
};

}  // namespace Trovenna
