// The tournaments: each stage of one, the past ones, and the ways into and out of their farms.

#include "core/GameApp.h"
#include "engine/controls/DropDown.h"
#include "engine/controls/Toggle.h"
#include "farm/special/HorseInPoolElement.h"
#include "gallery/SignIn.h"
#include "support/SampleTournament.h"

using namespace Trovenna;

namespace {

using TournamentSteps = std::vector<std::function<void()>>;

// A sample of the tournament window at one stage, after some steps in it. An empty stage makes the
// status request fail with 500, and isFull = false turns the farm, history, horse and race lists
// into empty pages while the tournament itself stays the same.
Sample AtStage(const QString& name, const QString& stage, const TournamentSteps& steps = {},
               bool isFull = true) {
    return {"special-" + name, [=](TestGame& game) {
                Gallery::SignIn(game);
                // Set after signing in and before the window opens, so that the window sees a
                // player who came with a wallet.
                GameApp::Instance()->IsLoginViaWallet = true;
                TestHttp& http = *game.http;
                http.Always("/tournament-status", stage.isEmpty() ? 500 : 200, TournamentAnswer(stage, 7385));
                http.Always("/search-horses", 200, FarmPage(isFull ? 120 : 0));
                http.Always("/event-history", 200, PastEventsPage(isFull ? 45 : 0));
                http.Always("/my-horses", 200, OwnHorsesPage(isFull ? 10 : 0));
                http.Always("/detail", 200, FarmHorseAnswer(SampleHorse(1)));
                // The answers above are in place by now, because opening the window asks for them.
                Player::Press("m_btnSpecialRace");
                game.Run(1);
                // Registered after the window has had its second to open, so it serves what the
                // steps ask for from here on. The five races cover a finished, a running, a
                // waiting and two scheduled ones.
                http.Always("/current-race", 200,
                            SpecialRacesPage(
                                isFull ? QStringList{"RESULT", "LIVE", "WAITING", "SCHEDULING", "SCHEDULING"}
                                       : QStringList()));
                // The pause after each step lets the next one find its control: the farm's cards,
                // for example, exist only when the farm tab has been opened.
                for (const auto& step : steps) {
                    step();
                    game.Run(0.5);
                }
            }};
}

}  // namespace

static Samples SpecialRaceSamples() {
    // These look up their controls when they run and not when they are defined, so their order
    // within a sample matters: `horse` and `add` need `farm` before them, and `events` follows
    // `history`.
    const auto farm = [] { Player::On<Toggle>("content.tabFarm").Press(); };
    const auto races = [] { Player::On<Toggle>("content.tabRace").Press(); };
    const auto history = [] { Player::On<DropDown>("content.modes").Choose(1); };
    const auto events = [] { Player::On<Toggle>("content.tabEvent").Press(); };
    // The button on the card of the first horse in the pool, reached through its list cell because
    // the cells share their names.
    const auto horse = [] { InCell<Button, HorseInPoolElement>(0, "card.button").Press(); };
    const auto add = [] { Player::Press("content.farm.btnAdd"); };
    // The entries follow a tournament from none and announced to the farm and the races; names
    // ending in "empty" repeat a state with isFull = false.
    return {
        AtStage("no-event", "END"),
        AtStage("failed", ""),
        AtStage("announced", "PENDING"),
        AtStage("timeline", "SELECTION_HORSE"),
        AtStage("farm", "POOL_OPEN", {farm}),
        AtStage("old-farm-empty", "POOL_OPEN", {history}, false),
        AtStage("farm-closing", "POOL_OPEN", {races}),
        AtStage("races", "SCHEDULE_PUBLIC", {races}),
        AtStage("races-empty", "SCHEDULE_PUBLIC", {races}, false),
        AtStage("events", "END", {history, events}),
        AtStage("events-empty", "END", {history, events}, false),
        AtStage("horse", "POOL_OPEN", {farm, horse}),
        AtStage("select", "POOL_OPEN", {farm, add}),
        AtStage("select-terms", "POOL_OPEN", {farm, add, [] { Player::Press("btnSelect"); }}),
        AtStage("select-empty", "POOL_OPEN", {farm, add}, false),
    };
}

static const Gallery::Room specialRaceRoom(SpecialRaceSamples);
