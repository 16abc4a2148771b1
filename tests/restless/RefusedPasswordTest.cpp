/*
 * Types a wrong password for a protected race, has the server refuse it and types another without
 * touching the field again. The refusal must therefore leave the field taking keys, with its old
 * text giving way to the new.
 */
#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "hub/detail/GateHorseElement.h"
#include "restless/TouchScreen.h"
#include "support/HubTest.h"
#include "support/SampleGates.h"

using namespace Trovenna;

namespace {

struct RefusedPasswordTest : HubTest {
    void Wait(int frames = 60) {
        for (; frames > 0; --frames) {
            game->Frame();
            screen.Refresh();
        }
    }
    void Tap(const Control& control) {
        screen.Touch({control.ScreenRect().center()});
        Wait();
    }
    void Type(const QString& keys) {
        screen.Type(keys);
        Wait();
    }

    TouchScreen screen{game->world};
};

}  // namespace

TEST_F(RefusedPasswordTest, ItIsTypedAnewWithoutATapOnTheField) {
    StartSignedIn();
    RaceDetailData race = SampleGates("OPEN", 2);
    race.protected_race = true;
    Serve(race);
    Show<OnShowMainMenuRaceDetailWindow>(MainMenuRaceDetailProperties(race, false, true));
    Wait();
    On<List<GateHorseElement>>("gates").LiveCells().at(2)->m_btnClick.Press();
    Wait();
    Tap(On<InputField>("m_inputName"));
    Type("wrong1");
    Tap(On<Button>("m_btnOk"));
    // The answer is given by hand, so the refusal comes only after the popup has sent its request.
    game->http->Find("/check-password")->Answer(400, R"({"message":"Wrong password"})");
    Wait();
    EXPECT_EQ(Read("m_warning"), "Wrong password");
    // No tap comes before this. If the old text stayed, the field would read "wrong1right2".
    Type("right2");
    EXPECT_EQ(On<InputField>("m_inputName").GetText(), "right2");
}
