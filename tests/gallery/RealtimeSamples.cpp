#include "gallery/SignIn.h"
#include "realtime/MessageNotificationPanel.h"
#include "support/SampleRace.h"

using namespace Trovenna;

static Samples RealtimeSamples() {
    // Over a window whose head and body are both full of controls.
    const auto show = [](TestGame& game) {
        Gallery::SignIn(game);
        game.http->Always("/races/list", 200, RacePage({SampleRaceRow(1, "OPEN"), SampleRaceRow(2, "OPEN")}));
        Player::Press("m_btnShowCreateRaceUI");
        game.Run(1);
        MessageNotificationPanel* banner = game.world.FindActive<MessageNotificationPanel>();
        banner->SetEnablePanel(true);
        banner->Setup(
            "<color=red>Blue Comet</color> of <color=#00D2FF>Aki</color> has got jackpot prize in \"<color=#FFAA00>Tokyo Cup</color>\" race",
            false, false, MessageNotificationPanel::DEFAULT_WIDTH_FOR_TEXT_NOTICATION);
    };
    return {{"notification-banner", show, 2.5}};
}

static const Gallery::Room realtimeRoom(RealtimeSamples);
