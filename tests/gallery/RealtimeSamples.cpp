/*
 * Shows the two kinds of message that can lie over the game, the news banner and the toast, above
 * an open window full of controls. Both samples first run the shared openWindow step, which signs
 * in and opens the window for creating races, and then raise their message. The long texts test
 * wrapping and rich text.
 */
#include "core/Messages.h"
#include "gallery/SignIn.h"
#include "realtime/MessageNotificationPanel.h"
#include "support/SampleRace.h"

using namespace Trovenna;

// Needs a game that has already signed in, since the panel is looked up among the active objects
// and used at once.
static void ShowNews(TestGame& game) {
    MessageNotificationPanel* banner = game.world.FindActive<MessageNotificationPanel>();
    banner->SetEnablePanel(true);
    banner->Setup(
        "<color=red>Emperor of the Autumn Chrysanthemum</color>, owned by <color=#00D2FF>Seo-yeon of the Han River Riders</color>, set a new record in the \"<color=#FFAA00>Championship of the Long Valley</color>\" race. Race type: <b>CLASS 3</b> - <b>TURF</b> - <b>2400m</b>. Record time: 02:25.230",
        false, false, 2500);
}

static Samples RealtimeSamples() {
    // Over a window whose head and body are both full of controls.
    const auto openWindow = [](TestGame& game) {
        Gallery::SignIn(game);
        // The two open races must be on the server before the press below, which opens the window.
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
    // The banner gets 8.5 seconds before its picture, the toast 1.
    return {{"notification-banner", news, 8.5}, {"notification-toast", toast, 1}};
}

static const Gallery::Room realtimeRoom(RealtimeSamples);
