#include "core/Messages.h"
#include "gallery/SignIn.h"
#include "realtime/MessageNotificationPanel.h"
#include "support/SampleRace.h"

using namespace Trovenna;

static void ShowNews(TestGame& game) {
    MessageNotificationPanel* banner = game.world.FindActive<MessageNotificationPanel>();
    banner->SetEnablePanel(true);
    banner->Setup(
        "<color=red>Blue Comet</color> of <color=#00D2FF>Aki</color> has got jackpot prize in \"<color=#FFAA00>Tokyo Cup</color>\" race",
        false, false, MessageNotificationPanel::DEFAULT_WIDTH_FOR_TEXT_NOTICATION);
}

static Samples RealtimeSamples() {
    // Over a window whose head and body are both full of controls.
    const auto openWindow = [](TestGame& game) {
        Gallery::SignIn(game);
        game.http->Always("/races/list", 200, RacePage({SampleRaceRow(1, "OPEN"), SampleRaceRow(2, "OPEN")}));
        Player::Press("m_btnShowCreateRaceUI");
        game.Run(1);
    };
    const auto news = [=](TestGame& game) {
        openWindow(game);
        ShowNews(game);
    };
    const auto toast = [=](TestGame& game) {
        openWindow(game);
        ShowToast(
            "Your transaction was unsuccessful.\n\nIt is likely that your transaction is being processed.\nPlease check back in a few minutes.");
    };
    return {{"notification-banner", news, 2.5}, {"notification-toast", toast, 1}};
}

static const Gallery::Room realtimeRoom(RealtimeSamples);
