/*
 * Builds the gallery samples for horse and player profiles, their popups, item tabs, records and
 * race history. The helpers wrap a name and some steps into a Sample: InMenu signs in and runs the
 * steps, and InGuild, OfPlayer and History build on it, while InScene also loads bundles and
 * visits a horse. Inside the steps, the fake server gets its answers before the window that asks
 * for them is opened. Steps with parameters, such as Records and Items, are functions that return
 * the step to run.
 */
#include "engine/View.h"
#include "engine/controls/DropDown.h"
#include "engine/controls/Rows.h"
#include "gallery/SignIn.h"
#include "kit/Navigation.h"
#include "routes/ProfileRoutes.h"
#include "spare/widgets/HorseListItem.h"
#include "support/Player.h"
#include "support/SampleBundles.h"
#include "support/SampleProfile.h"

// The profiles of horses and players.

using namespace Trovenna;

namespace {

using Step = std::function<void(TestGame&)>;

// The player's own horse with two pieces on; it serves most of the samples here, so a change to it
// alters many pictures at once.
HorseDetailData DressedHorse() {
    HorseDetailData horse = PromisingHorse();
    horse.weapon_items_equipped = {SamplePiece("STORM_GUARD_HEAD", 3), SamplePiece("STORM_GUARD_LEG", 2)};
    horse.msp_details.msp = true;
    return horse;
}

// The opposite of DressedHorse: lent, inactive, out of energy, with an empty career and its
// ability list cut to two entries.
HorseDetailData BorrowedHorse() {
    HorseDetailData horse = SampleHorse(3);
    horse.bloodline.color_code = "#E9E5DC";
    horse.own_status = "LENDING";
    horse.career = {};
    horse.active = false;
    horse.current_energy = 0;
    horse.remaining_time_to_next_energy = 50'000'000;
    horse.list_horse_ability.resize(2);
    return horse;
}

// Six stacks that differ in amount and level: the amounts run 4, 8, up to 24, and i % 3 + 1 gives
// the levels 2, 3, 1, 2, 3, 1.
QByteArray Boosters() {
    QList<BoostRecord> stacks;
    for (int i = 1; i <= 6; ++i) {
        BoostRecord& stack = stacks.emplaceBack(BoostRecord{.amount = i * 4, .id = i});
        stack.boost.name = "Oat Mash";
        stack.boost.level = i % 3 + 1;
        stack.boost.img = PictureAddress("items/OAT_MASH.png");
    }
    return PageOf<BoostResponse>(stacks);
}

// The sample for a horse's 3D profile. The optional step runs last, when the visit is done, so it
// can press what the profile shows.
Sample InScene(const QString& name, const HorseDetailData& horse, const Step& then = {}) {
    // Captures by copy, because the sample is played long after this function has returned and its
    // reference parameters are gone.
    const auto show = [=](TestGame& game) {
        Gallery::SignIn(game);
        LoadSampleBundles(game, *AssetBundleManager::Instance());
        AnswerAbout(*game.http, horse);
        game.http->Always("/weapons", 200, PiecesForHead(5));
        game.http->Always("/items/users/boost", 200, Boosters());
        // A page without tickets, which is what the "items-no-tickets" sample opens its tab on.
        game.http->Always("/items/users/ticket", 200, PageOf<TicketRecordResponse>(QList<TicketRecord>()));
        VisitHorse(game, horse.id);
        if (then) then(game);
    };
    return {"profile-" + name, show};
}

Sample InMenu(const QString& name, const Step& then) {
    return {"profile-" + name, [=](TestGame& game) {
                Gallery::SignIn(game);
                then(game);
            }};
}

/// The popups need no 3D scene behind them.
Sample InGuild(const QString& name, const QStringList& buttons = {}) {
    // DressedHorse is built once for the server's answer and once for the window's HorseId; both
    // calls give the same id, so the window asks about the horse that is answered for.
    return InMenu(name, [=](TestGame& game) {
        AnswerAbout(*game.http, DressedHorse());
        auto horse = std::make_shared<MyHorseInfoWindowProperties>();
        horse->HorseId = DressedHorse().id;
        OpenMenuWindow(ScreenIds::MyHorseInfoWindow, horse);
        for (const QString& button : buttons) {
            // Time must pass before each press, first for the window to open and then for whatever
            // the previous button brought up.
            game.Run(1);
            Player::Press(button);
        }
    });
}

// A count of 0 gives the newcomer with no wins, horses or guild; any other count gives the
// champion. With 11 the places are 33, 11 and 11 * 3 / 4 = 8 (whole division), over 121 races and
// 55 horses.
Sample OfPlayer(const QString& name, int count, bool showsItems) {
    return InMenu(name, [=](TestGame& game) {
        game.http->Always("/user/horses", 200, HorsesOfAStable(count, 2));
        game.http->Always("/weapons", 200, PiecesForHead(count));
        YourProfileProperties profile;
        profile.UserInfomation = {.name = count ? "Ana the Undefeated" : "Nari",
                                  .first_count = count * 3,
                                  .second_count = count,
                                  .third_count = count * 3 / 4,
                                  .avatar = PictureAddress("users/user_3.png"),
                                  .total_race = count * 11,
                                  .total_horse = count * 5,
                                  .guild_tag = count ? "MRN" : ""};
        Show<OnShowYourProfileWindow>(profile);
        game.Run(1);
        // The second that has just run lets the window appear, so that its tabs can be found here.
        if (showsItems) Player::On<DropDown>("tabs").Choose(1);
    });
}

Sample History(const QString& name, int count) {
    return InMenu(name, [=](TestGame& game) {
        game.http->Always("/career", 200, PastRaces(count));
        Show<OnShowRaceHistoryWindow>();
    });
}

// Gives the list lines a home outside their usual window: the member's "lines" names the rows in
// the sheet that the View on the same object loads.
struct HorseLines : Component {
    Rows<HorseListItem> lines{this, "lines"};
};

void ShowLines(TestGame& game) {
    Object& sheet = game.world.scenes.Active().Add("Sheet", [](Object& object) {
        object.Add<View>("gallery/HorseLinesSheet.qml");
        object.Add<HorseLines>();
    });
    sheet.GetPlacement().SetOrder(100);
    // The two lines show the extremes side by side, the dressed horse and the borrowed one.
    sheet.Get<HorseLines>()->lines.Add().Init(1, DressedHorse(), {});
    sheet.Get<HorseLines>()->lines.Add().Init(2, BorrowedHorse(), {});
}

// Registers the answer before pressing the button, since the press is what asks for the records. A
// count of 0 gives the empty window.
Step Records(int count) {
    return [=](TestGame& game) {
        game.http->Always("/new-records", 200, HeldRecords(count, 3));
        Player::Press("m_btnShowNewRecordDetails");
    };
}

// Opens the item window and then picks a tab, counted from 0. The press must come first, as the
// drop-down belongs to that window.
Step Items(int tab) {
    return [=](TestGame&) {
        Player::Press("m_btnItems");
        Player::On<DropDown>("itemWindow.tabs").Choose(tab);
    };
}

}  // namespace

static Samples ProfileSamples() {
    // Spends two points on speed, so the picture has a change that is not yet confirmed by any
    // further press.
    const auto spend = [](TestGame&) {
        for (int i = 0; i < 2; ++i) Player::Press("horse.stats.SPEED.m_btnAdd");
    };
    // The horses in the InScene entries are built here, with the list, and copied into their
    // samples.
    return {
        InScene("horse", DressedHorse(), spend),
        InScene("horse-borrowed", BorrowedHorse()),
        InMenu("horse-missing",
               [](TestGame& game) {
                   // A successful answer with an empty object: the request works, yet nothing
                   // about horse 8 comes back.
                   game.http->Always("/horse/8", 200, "{}");
                   VisitHorse(game, 8);
               }),
        InScene("items", DressedHorse(), Items(0)),
        InScene("items-boosters", DressedHorse(), Items(2)),
        InScene("items-no-tickets", DressedHorse(), Items(3)),
        InScene("records", DressedHorse(), Records(10)),
        InScene("records-empty", DressedHorse(), Records(0)),
        InGuild("guild-horse"),
        InGuild("level-up", {"horse.m_btnExp"}),
        InGuild("rename", {"horse.m_btnEditHorseName"}),
        InGuild("reset", {"horse.m_btnResetHorseStatsPoint"}),
        OfPlayer("player", 11, false),
        OfPlayer("player-empty", 0, false),
        OfPlayer("player-items", 11, true),
        OfPlayer("player-items-empty", 0, true),
        InMenu("lines", ShowLines),
        History("history", 10),
        History("history-empty", 0),
    };
}

static const Gallery::Room profileRoom(ProfileSamples);
