// A race's own window, all that opens from it, and the form that creates a race.
#include "gallery/SignIn.h"
#include "hub/create/CreateYourRacePanel.h"
#include "hub/detail/MainMenuRaceDetailWindow.h"
#include "support/Player.h"
#include "support/SampleGates.h"

using namespace Trovenna;

namespace {

// A race with as many extras as the window can show: jackpot, record holder, doping, a guild tag,
// worn equipment and a highlighted record. It dresses the fourth gate, so the race needs at least
// four gates; the callers ask for 7, 8 or 12 horses.
RaceDetailData Rich(const QString& status, int horses) {
    RaceDetailData race = SampleGates(status, horses);
    race.image = PictureAddress("courses/TOKYO.jpg");
    // The id that Gallery::SignIn signs in with, so the race counts as the player's own.
    race.author.id = 7;
    race.race_conditions.doping = race.jackpot = true;
    race.count_down = 75'000;
    race.close_at = race.end_at;
    race.current_record_holder = {.sub_avatar = SampleHorse(2).avatar,
                                  .horse_id = 2,
                                  .horse_name = "Sakura Dancer",
                                  .record_time = 71'234};
    // One jackpot position with a single reward left at its defaults, enough for the list not to
    // be empty.
    race.jackpot_detail = {{.position = 1, .rewards_details = {{}}}};
    WeaponData helmet;
    helmet.active = true;
    helmet.body_part = "HEAD";
    Horse& horse = race.gates[3].horse;
    horse.weapon_items_equipped = {helmet};
    horse.guild.guild_tag = "HAN";
    horse.highlight = horse.is_new_record = true;
    return race;
}

// Signs in, prepares the answers and opens the window for a given race. The race comes as window
// data and not from the server, while the player's horses and the details of a horse are
// requested; passing HorsePage(1, 0) gives a player with no horse to enter.
void Open(TestGame& game, const RaceDetailData& race, const QByteArray& horses = HorsePage(1, 10)) {
    Gallery::SignIn(game);
    game.http->Always("/user/available-horses", 200, horses);
    // Ids 101 to 112 are answered with sample horses 1 to 12, so /horse/103/race/4 returns
    // SampleHorse(3).
    for (int id = 101; id <= 112; ++id)
        game.http->Always(QString("/horse/%1/race/4").arg(id), 200,
                          WriteRecord(HorseDetailResponse{200, SampleHorse(id - 100)}));
    Show<OnShowMainMenuRaceDetailWindow>({race, false, true});
    // Lets the window build its lists; TapGate and Rewards look for live cells right after this.
    game.Run(1);
}

// The index counts live cells from 0 and must be below their number, so this is to be called after
// Open.
void TapGate(int index) {
    Player::On<List<GateHorseElement>>("gates").LiveCells().at(index)->m_btnClick.Press();
}

void OpeningRace(TestGame& game) {
    RaceDetailData race = Rich("OPEN", 7);
    race.start_type = "START_AT";
    // Together with start_type this makes a race that starts at a set time.
    race.finished_at = 4'000'000;
    Open(game, race);
}

void Joined(TestGame& game) {
    RaceDetailData race = Rich("OPEN", 7);
    race.name = "Emperor's Autumn Championship Stakes of the Long Valley";
    race.had_joined = race.protected_race = true;
    race.count_down_cancel = 15'000;
    // User 7 is the signed-in player, so the second gate holds one of their own horses, in keeping
    // with had_joined.
    race.gates[1].horse.user = {7, "Ana"};
    Open(game, race);
}

void Password(TestGame& game) {
    // No horses at all, so the gate tapped below is a free one and the tap leads to the password
    // question instead of a horse.
    RaceDetailData race = SampleGates("OPEN", 0);
    race.protected_race = true;
    Open(game, race);
    TapGate(2);
    Player::Type("m_inputName", "abcd");
}

// Opens a finished race and then the reward window from the first result line. The jackpot answer
// has to be in place before that press. An empty body leaves the window on the tab it opens with;
// otherwise the jackpot tab is pressed to show the coins and items.
void Rewards(TestGame& game, const QByteArray& jackpot) {
    Open(game, Rich("RESULT", 8));
    game.http->Always("/jackpot-detail", 200, jackpot);
    Player::On<List<GateResultHorseElement>>("results")
        .LiveCells()
        .front()
        ->m_btnShowJackpotRewardInfo.Press();
    if (!jackpot.isEmpty()) Player::On<Toggle>("tabJackpot").Press();
}

// Opens the form for creating a race, and with a button name also fills it in and presses that
// button. An empty name stops at the untouched form. Limit and fee are answered for TOKYO alone,
// with 3 races left and a fee of 25.
void Form(TestGame& game, const QString& button) {
    Gallery::SignIn(game);
    game.http->Always("/user-created/creation-limit", 200,
                      R"({"data":{"race_creation_limit_by_regions":[{"region":"TOKYO","count":3}]}})");
    game.http->Always(
        "/user-created/fee", 200,
        R"({"data":{"fee_create_race":[{"region":"TOKYO","free":{"currency":"TALIN_NEW","fee":25}}]}})");
    Show<OnShowMainMenuCreateRaceWindowSignal>();
    game.Run(1);
    Player::On<CreateYourRacePanel>("form").Show();
    if (button.isEmpty()) return;
    game.Run(0.5);  // until the fees and limits are there
    Player::Type("form._ipfRaceName", "Harvest Moon Cup");
    // The button that creates the race uses the first time type; the two that open setting panels
    // use the second.
    Player::On<DropDown>("form._dropdownTimeType").Choose(button == "_btnCreateRace" ? 0 : 1);
    Player::On<DropDown>("form._dropdownMaxHorse").Choose(5);
    // Pressed last, since the name, time and field size must be entered before the form is sent or
    // a panel covers it.
    Player::Press("form." + button);
}

Samples RaceDetailSamples() {
    const QByteArray jackpot =
        R"({"data":{"coins":[{"amount":500,"item_type":"ORVA_NEW"}],"items":[{"name":"Storm Guard",)"
        R"("rarity_type":"EPIC","img":"https://pictures.example/items/STORM_GUARD_HEAD.png"}]}})";
    // The third value, where given, is the time in seconds that the sample runs before its
    // picture; the two selection samples take 2.
    return {
        {"hub-detail-open", OpeningRace},
        {"hub-detail-joined", Joined},
        {"hub-detail-waiting", [](TestGame& game) { Open(game, Rich("WAITING", 12)); }},
        {"hub-detail-result", [](TestGame& game) { Open(game, Rich("RESULT", 8)); }},
        {"hub-detail-password", Password},
        {"hub-detail-horse", [](TestGame& game) { Open(game, Rich("OPEN", 7)), TapGate(3); }},
        {"hub-detail-select", [](TestGame& game) { Open(game, Rich("OPEN", 7)), TapGate(2); }, 2},
        {"hub-detail-select-empty",
         [](TestGame& game) { Open(game, Rich("OPEN", 7), HorsePage(1, 0)), TapGate(2); }, 2},
        {"hub-detail-reward-pool", [](TestGame& game) { Rewards(game, {}); }},
        {"hub-detail-reward-jackpot", [=](TestGame& game) { Rewards(game, jackpot); }},
        {"hub-create-form", [](TestGame& game) { Form(game, {}); }},
        {"hub-create-prizes", [](TestGame& game) { Form(game, "_btnShowPrizePoolSettingPanel"); }},
        {"hub-create-conditions", [](TestGame& game) { Form(game, "_btnShowRaceConditionsSettingPanel"); }},
        {"hub-create-terms", [](TestGame& game) { Form(game, "_btnCreateRace"); }},
    };
}

const Gallery::Room raceDetailRoom(RaceDetailSamples);

}  // namespace
