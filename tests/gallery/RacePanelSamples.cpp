// The panels over a race, from the wait before it to the ways out, and the broadcast's own screens.
#include "core/GameServerTime.h"
#include "gallery/SignIn.h"
#include "race/ui/WeatherPanel.h"
#include "support/SampleField.h"
#include "ui/popups/MessegerPopupProperties.h"

using namespace Trovenna;

namespace {

// Signs in, moves to a bare scene and puts the race's panels over a painted backdrop, without a
// course or horses. The field is a local object, so `show` must not keep the reference beyond its
// call. The picture follows after `seconds`, which the samples with longer animations raise.
Sample Panels(const QString& name, std::function<void(SampleField&)> show, double seconds = 1.5) {
    return {"panels-" + name,
            [show](TestGame& game) {
                Gallery::SignIn(game);
                // The scene's builder does nothing, so the backdrop and the panels added below are
                // all that it holds.
                game.world.scenes.Define("Panels", [](engine::Scene&) {});
                game.world.scenes.Load("Panels");
                game.Run(0.5);
                Object& root = game.world.scenes.Active().Add("Race");
                root.Add<View>("gallery/CourseBackdrop.qml");
                SampleField field(root);
                // A common starting point: loading hidden, status live, camera at the left. It is
                // set before `show` so that a sample can override it, as "race" does with its
                // REPLAY status and "loading" by showing the loading panel again.
                field.ui.ShowLoadingRaceData(false);
                field.ui.SetRaceStatus("LIVE");
                field.ui.UpdateCamMode("LEFT");
                Signals::Get<UpdateGraphicUISignal>().Dispatch("Normal");
                show(field);
            },
            seconds};
}

// A moment on the server's clock in milliseconds, so In(97) is 97,000 after now. It is called
// inside the samples' functions, so the countdown starts when the sample is played and not when
// the list is built. The product is an int, which limits the seconds to about two million.
qint64 In(int seconds) {
    return GameServerTime::Instance()->Milliseconds() + seconds * 1000;
}

// The panels in the middle of a race; Result, AskToQuit and two of the listed samples start from
// this state and change it.
void Race(SampleField& field) {
    field.ui.GetWeatherPanel().PlaceInCorner();
    field.ui.SetEnableJackpotRaceIcon(true);
    field.ui.ShowMainGamePanel(true, field.horses);
    // The remainders of gate * 5 by 13 are all different for gates 1 to 12 and run from 1 to 12,
    // so no two horses tie. Gate 1 stands at 705, gate 8 is last at 701 and gate 5 leads at 712,
    // the distance given to the race info below.
    for (int gate = 1; gate <= 12; ++gate) field.Place(gate, float(700 + gate * 5 % 13));
    field.ui.RaceInfoSetDistance(712);
    field.ui.UpdateTime(43'000);
}

void Result(SampleField& field) {
    Race(field);
    field.ui.ShowSetting(false);
    // The prizes are loaded before the panel is shown; "result-empty" calls ShowPrize without this
    // step to get the panel with nothing in it.
    field.ui.LoadPrizePanel(field.Prizes(), field.race, true);
    field.ui.ShowPrize();
    field.ui.ShowWinner(field.Gate(1), true);
    field.ui.ShowEndPanel();
}

void AskToQuit(SampleField& field) {
    Race(field);
    const auto question = std::make_shared<MessegerPopupProperties>();
    question->Title = "Quit Race";
    question->Message = "Do you want to exit this race?";
    // Asks for an answer instead of merely telling something.
    question->ShowOption = true;
    UIFrameManager::Instance()->OpenWindow(ScreenIds::PopupQuitRace, question, true);
}

Samples RacePanelSamples() {
    // Most entries are a single call on the field's panels. Those with their own time wait for an
    // animation or a timeout: 3 seconds for the weather, 3.9 for the jackpot and 11 for the failed
    // loading.
    return {
        Panels("loading", [](SampleField& field) { field.ui.ShowLoadingRaceData(true); }),
        Panels("loading-map", [](SampleField& field) { field.ui.ShowLoadingMap(true, false); }),
        Panels("waiting", [](SampleField& field) { field.ui.ShowStartingPanel(true, In(97), 70, {}); }),
        Panels("waiting-special",
               [](SampleField& field) { field.ui.ShowSpecialRaceWaitingPanel(In(4000), 70); }),
        Panels("field", [](SampleField& field) { field.ui.ShowIntro(field.horses); }),
        Panels(
            "weather", [](SampleField& field) { field.ui.GetWeatherPanel().PlayIntro({}, {}); }, 3),
        Panels(
            "jackpot", [](SampleField& field) { field.ui.SetEnableJackpotRaceIntroPanel(true, {}); }, 3.9),
        Panels("horse", [](SampleField& field) { field.ui.ShowHorseDetail(3, field.Gate(3), 0, {}); }),
        Panels("count", [](SampleField& field) { field.ui.setCD(true, 3000); }),
        Panels("race",
               [](SampleField& field) {
                   // Comes first, because the status and the buttons below are to replace what a
                   // running race shows.
                   Race(field);
                   field.ui.SetRaceStatus("REPLAY");
                   field.ui.ShowButtonSkipIntro(true);
                   field.ui.ShowSettingCamAutoOnOff(true);
               }),
        Panels("race-bare",
               [](SampleField& field) {
                   // A race with little more than a name and a distance, so the panels must do
                   // without the other details.
                   field.ui.ShowRaceDetail(RaceDetailData{.name = "Free Run", .distance = {1, 1000}});
                   Race(field);
                   // Race switches the icon on, so it can be switched off only after that call.
                   field.ui.SetEnableJackpotRaceIcon(false);
                   Player::Press("btnHideLeaderboard");
                   field.ui.ShowErrorLoading(true);
               }),
        Panels("result", Result),
        Panels("result-empty", [](SampleField& field) { field.ui.ShowPrize(); }),
        Panels("error", [](SampleField& field) { field.ui.ShowPopupMess(true, true); }),
        Panels(
            "time-out", [](SampleField& field) { field.ui.ShowErrorLoading(true); }, 11),
        Panels("quit", AskToQuit),
        {"broadcast-sign-in",
         [](TestGame& game) {
             // Skips Gallery::SignIn, since this sample is the sign-in screen itself; the scenes
             // must therefore be defined here.
             DefineScenes(game.world.scenes);
             game.world.scenes.Load("LoginStreaming");
         }},
    };
}

const Gallery::Room racePanelRoom(RacePanelSamples);

}  // namespace
