// A guild's races: their list, their requirements, and the form with its rewards.
#include "gallery/SignIn.h"
#include "kit/Navigation.h"
#include "routes/GuildRoutes.h"
#include "support/SampleGuildRace.h"
#include "support/SampleRace.h"

using namespace Trovenna;

namespace {

using GuildRaceStep = std::function<void(TestGame&)>;

// Takes the role and serves the vault before the first step, then runs the steps in order with a
// second after each, so that a step finds the windows opened by the one before. A step may
// therefore depend on those listed ahead of it.
Sample AsGuildMaster(const QString& name, const std::vector<GuildRaceStep>& steps) {
    return {"guildrace-" + name, [=](TestGame& game) {
                Gallery::SignIn(game);
                SampleGuildRace::TakeRole("MASTER");
                SampleGuildRace::ServeVault(*game.http);
                for (const GuildRaceStep& step : steps) {
                    step(game);
                    game.Run(1);
                }
            }};
}

// Nothing is pressed yet: the returned step keeps a copy of the name and looks for the button when
// it runs.
GuildRaceStep Pressing(const QString& button) {
    return [=](TestGame&) { Player::Press(button); };
}

GuildRaceStep ListingGuildRaces(const QString& status, int count) {
    return [=](TestGame& game) {
        QList<Record> races;
        for (int id = 1; id <= count; ++id) {
            // Race 3 is cancelled and the others have results, so a list of 10 shows both kinds.
            // The guild's id is set to 3 to match the address below.
            races << SampleRaceRow(id, id == 3 ? "CANCEL" : "RESULT");
            races.last().guild.id = 3;
        }
        game.http->Always("/guild/races/3/list", 200, RacePage(races, 3));
        GuildListRaceWindowProperties list;
        list.RaceStatus = status;
        Show<OnShowGuildListRaceWindowSignal>(list);
    };
}

// Needs the reward panel to be open, because it adds a line there and presses that line's button.
// The pieces are served first, as the press asks for them; 0 gives an empty chooser.
GuildRaceStep ChoosingAmong(int pieces) {
    return [=](TestGame& game) {
        game.http->Always("/items/exclude-ids", 200, SampleGuildRace::Pieces(1, pieces, 2));
        SampleGuildRace::AddLine(GuildVaultItemType::NFT)._btnShowListItemNames.Press();
    };
}

Samples GuildRaceSamples() {
    // The guild in the address and the one in the window's properties are both 3 and must stay
    // equal, or the window would ask for something that has no answer here.
    const GuildRaceStep requirements = [](TestGame& game) {
        game.http->Always("/conditions/3", 200, R"({"data":{"horses_in_guild":2,"total_race":25}})");
        OpenMenuWindow(ScreenIds::GuildJoinRequirementsWindow,
                       std::make_shared<GuildJoinRequirementsWindowProperties>(3));
    };
    const GuildRaceStep form = [](TestGame&) {
        OpenMenuWindow(ScreenIds::GuildCreateRaceWindow, std::make_shared<GuildCreateRaceWindowProperties>());
        Player::Type("form._ipfRaceName", "Founders Cup");
        Player::On<DropDown>("form._dropdownMaxHorse").Choose(10);
    };
    const GuildRaceStep rewards = Pressing("_btnShowGuildCreateRaceItemRewardSettingPanel");
    // Switches to the second entry of the ranking, adds a line of coins there with an amount of
    // 2.5, and goes back to the first entry, so that the panel ends on a place other than the one
    // just filled.
    const GuildRaceStep secondPlace = [](TestGame&) {
        SampleGuildRace::Editor()._dropdownRanking.Choose(1);
        auto& coins = SampleGuildRace::AddLine(GuildVaultItemType::COIN);
        coins._dropdownItemName.Choose(1);
        coins._ipfAmount.Type("2.5");
        SampleGuildRace::Editor()._dropdownRanking.Choose(0);
    };
    const GuildRaceStep applying = [](TestGame& game) {
        Player::Press("_itemRewardInfoPanel._btnApply");
        // Answers two requests by hand, the first with one piece and the second with none, which a
        // fixed answer could not do. The half second lets a request go out first, since Find must
        // have one to return.
        for (const int found : {1, 0}) {
            game.Run(0.5);
            game.http->Find("/items/exclude-ids")->Answer(200, SampleGuildRace::Pieces(1, found));
        }
    };
    // Fills in what the race form needs besides its rewards: a region and a prize of 150 for the
    // first place, saved in the prize panel.
    const GuildRaceStep prizes = [](TestGame&) {
        Player::On<DropDown>("form._dropdownRegion").Choose(1);
        Player::Press("form._btnShowPrizePoolSettingPanel");
        Player::Type("form._createRacePrizePoolPanel.place1", "150");
        Player::Press("form._createRacePrizePoolPanel._btnSave");
    };
    const GuildRaceStep save = Pressing("_itemRewardInfoPanel._btnSave"),
                        create = Pressing("form._btnCreateRace");
    // The order within each list matters: form opens the window that the later steps work in, and
    // rewards opens the panel that secondPlace, applying and save use. "terms" stops after create,
    // while "transfer" goes on to confirm with m_btnOk.
    return {
        AsGuildMaster("history", {ListingGuildRaces("CLOSED", 10)}),
        AsGuildMaster("current-empty", {ListingGuildRaces("OPEN", 0)}),
        AsGuildMaster("requirements", {requirements}),
        AsGuildMaster("requirements-edit", {requirements, Pressing("_btnEdit")}),
        AsGuildMaster("form", {form, rewards, secondPlace, save}),
        AsGuildMaster("rewards-empty", {form, rewards}),
        AsGuildMaster("rewards", {form, rewards, secondPlace, applying}),
        AsGuildMaster("chooser", {form, rewards, ChoosingAmong(50)}),
        AsGuildMaster("chooser-empty", {form, rewards, ChoosingAmong(0)}),
        AsGuildMaster("terms", {form, rewards, secondPlace, save, prizes, create}),
        AsGuildMaster("transfer", {form, prizes, create, Pressing("m_btnOk")}),
    };
}

const Gallery::Room guildRaceRoom(GuildRaceSamples);

}  // namespace
