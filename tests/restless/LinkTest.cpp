/*
 * Opens the form for a new guild and taps along the lower edge of the approval switch, then beside
 * the link and on it. Each tap on the row must flip the switch and open nothing; of the two on the
 * text, only the second may open a page.
 */
#include "engine/controls/Toggle.h"
#include "restless/TouchScreen.h"
#include "support/GameTest.h"
#include "support/SampleGuilds.h"
#include "ui/widgets/TextHyperLink.h"

using namespace Trovenna;

namespace {

struct LinkTest : GameTest {
    void SetUp() override {
        GuildSamples::ServeMembership(*game->http, {}, 100);
        StartSignedIn();
        for (const char* button : {"btnGuild", "_btnCreateGuild"}) {
            Player::Press(button);
            Show(120);
        }
    }
    void Show(int frames) {
        for (int frame = 0; frame < frames; ++frame) {
            game->Frame();
            screen.Refresh();
        }
    }
    void Tap(QPointF place) {
        screen.Tap(place);
        Show(60);  // the next one is another tap
    }

    TouchScreen screen{game->world};
};

}  // namespace

TEST_F(LinkTest, TheSwitchAboveALinkKeepsItsTaps) {
    Toggle& approval = On<Toggle>("form._toggleNeedApproval");
    const QRectF row = approval.ScreenRect(), policy = On<Text>("form._tmpTextHyperLink").ScreenRect();
    for (double x = row.left() + 5; x < row.right(); x += 40) {
        // Read anew for each tap, since the switch goes back and forth along the row.
        const bool before = approval.IsOn();
        Tap({x, row.bottom() - 4});
        EXPECT_NE(approval.IsOn(), before) << x;
    }
    EXPECT_TRUE(game->phone->opened.isEmpty());

    // The text's rectangle is wider than its link: 60 from the left end misses it, 60 from the
    // right end hits it.
    Tap({policy.left() + 60, policy.center().y()});
    EXPECT_TRUE(game->phone->opened.isEmpty()) << "beside the link";
    Tap({policy.right() - 60, policy.center().y()});
    EXPECT_EQ(game->phone->opened.size(), 1);
}
