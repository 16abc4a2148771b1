#include "engine/View.h"
#include "gallery/Gallery.h"
#include "realtime/MessageNotificationPanel.h"

using namespace Trovenna;

static Samples RealtimeSamples() {
    const auto show = [](TestGame& game) {
        game.world.scenes.Active().Add("banner", [](Object& object) {
            object.Add<View>("realtime/MessageNotificationPanel.qml");
            object.Add<MessageNotificationPanel>();
        });
        MessageNotificationPanel* banner = game.world.FindActive<MessageNotificationPanel>();
        banner->SetEnablePanel(true);
        banner->Setup(
            "<color=red>Blue Comet</color> of <color=#00D2FF>Aki</color> has got jackpot prize in "
            "\"<color=#FFAA00>Tokyo Cup</color>\" race",
            false, false, MessageNotificationPanel::DEFAULT_WIDTH_FOR_TEXT_NOTICATION);
    };
    return {{"notification-banner", show, 2.5}};
}

static const Gallery::Room room(RealtimeSamples);
