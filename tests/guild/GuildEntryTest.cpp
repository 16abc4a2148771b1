/*
 * Plays the guild screens as a player would, against a server whose answers the tests prepare:
 * entering, browsing and joining, founding, and a master's settings. A test first sets what the
 * server knows, then signs in, taps controls by name, and checks the open window, the texts and
 * the requests sent. Serving a new membership halfway stands for a change made elsewhere, which
 * the game learns only when it asks again. Answers therefore have to be in place before the tap
 * that leads to the request.
 */
#include <QTemporaryDir>

#include "guild/GuildController.h"
#include "guild/form/GuildForm.h"
#include "guild/list/GuildDetailWindow.h"
#include "guild/list/JoinGuildGuildListWindow.h"
#include "support/GameTest.h"
#include "support/SampleGuilds.h"

namespace Trovenna {
namespace {

// Steps shared by the tests. Controls are named by their path within the window, as in
// "settingInformation.btnEdit".
struct GuildEntry : GameTest {
    // Answers are set before signing in, since the game may ask for them from then on. An empty
    // guild stands for a player who is in none.
    void Enter(const GuildRecord& guild, double fee = 100) {
        GuildSamples::ServeMembership(*game->http, guild, fee);
        GuildSamples::ServeGuilds(*game->http, 3, 2);
        StartSignedIn();
        Tap("btnGuild");
    }
    void EnterAs(const QString& role) { Enter(GuildSamples::Guild(1, role)); }
    // A second of game time lets answers arrive and windows change, so the line after a tap can
    // check the result.
    void Tap(const QString& button) {
        Press(button);
        Run(1);
    }
    void Switch(const QString& toggle) {
        On<Toggle>(toggle).Press();
        Run(1);
    }
    static bool Can(const QString& button) { return On<Button>(button).IsUsable(); }
    // Joins the ids of all open guild windows, so comparing with a single id also proves that no
    // second one is left open. Popups don't count, as long as their ids lack "Guild".
    static QString Window() {
        QStringList open;
        for (const auto* window : World::Current().FindAll<IWindowController>())
            if (window->IsOpen() && window->ScreenId().contains("Guild")) open << window->ScreenId();
        return open.join(' ');
    }
    // Sorted, so that checks don't depend on the order of the parameters: "page=2&limit=10" reads
    // "limit=10 page=2". The request must have been made already.
    QString QueryOf(const QString& path = "/guilds-list") {
        QStringList pairs = QUrl(game->http->Find(path)->address).query(QUrl::FullyDecoded).split('&');
        pairs.sort();
        return pairs.join(' ');
    }
    // Writes a PNG whatever the name says, so "logo.gif" can be refused only for its name.
    void Pick(const QString& name) {
        game->phone->picture = folder.filePath(name);
        QImage(600, 300, QImage::Format_Mono).save(game->phone->picture, "PNG");
        Tap("settingInformation.form.logo._btnUploadAvatar");
    }
    // Tells how the logo was sent: "avatar" for one that the server has, "avatarFile" for an
    // uploaded picture. Sending both would show as two words.
    QString FieldsSent() {
        QStringList names;
        for (const HttpFormField& field : game->http->Find("/guilds/1")->form)
            if (field.name.startsWith("avatar")) names << field.name;
        return names.join(' ');
    }

    QTemporaryDir folder;
};

// The two doors

TEST_F(GuildEntry, EachDoorLeadsToTheOtherWhenTheMembershipHasChanged) {
    EnterAs("MEMBER");
    EXPECT_EQ(Window(), "GuildWindow");
    Tap("btnMyGuild");
    // The membership ends on the server while the player looks at their guild; the hub's door must
    // then lead to the choice of joining or founding, and the guild kept in memory must be gone.
    GuildSamples::ServeMembership(*game->http, {});
    Tap("btnBack");
    EXPECT_EQ(Window(), "SelectOptionGuildWindow");
    EXPECT_FALSE(GuildController::Instance()->MyGuildInfo);

    Tap("_btnJoinGuild");
    // The other way round: admitted by guild 2, the Han River Club, while browsing the list.
    GuildSamples::ServeMembership(*game->http, GuildSamples::Guild(2, "MEMBER"));
    Tap("_btnBack");
    EXPECT_EQ(Window(), "GuildWindow");
    EXPECT_TRUE(Read("informationElement.txtName").endsWith("Han River Club"));
}

// Doesn't use Enter, because the refusal has to be in place before the hub first asks for the
// guild.
TEST_F(GuildEntry, TheHubsButtonsWaitForTheGuildAndAFailureCanBeTriedAgain) {
    GuildSamples::ServeMembership(*game->http, GuildSamples::Guild(1, "MASTER"));
    Refuse("/guilds/information/1", 500);
    StartSignedIn();
    Tap("btnGuild");
    // None of these may open anything while the guild is unknown, so the hub is still the only
    // guild window.
    for (const char* button : {"btnGuildSetting", "btnGuildVault", "btnMyGuild"}) Tap(button);
    EXPECT_EQ(Window(), "GuildWindow");

    // Serves the guild again in place of the refusal, so that the retry succeeds.
    GuildSamples::ServeMembership(*game->http, GuildSamples::Guild(1, "MASTER"));
    Tap("btnRetry");
    Tap("btnGuildRace");
    EXPECT_TRUE(Can("btnGuildCreateRace_Expand"));
    Tap("btnGuildSetting");
    EXPECT_EQ(Window(), "GuildSettingWindow");
}

TEST_F(GuildEntry, AManagerHasNothingOfTheMasters) {
    GuildRecord guild = GuildSamples::Guild(1, "MANAGER");
    // The backslashes are doubled, so the server's text holds the escapes themselves. The expected
    // text below has them turned into a line break and an emoji, while the tag is shown as plain
    // characters and makes nothing bold.
    guild.description = "<b>One\\nTwo \\U0001F600";
    Enter(guild);
    EXPECT_EQ(RichText::ToHtml(Read("informationElement.txtDescription"), {}),
              "&lt;b&gt;One<br>Two \U0001F600");
    Tap("btnGuildRace");
    EXPECT_TRUE(Can("btnGuildRaceHistory_Expand"));
    // The race menu is open, as the history button shows, but what belongs to the master stays
    // unusable.
    for (const char* button :
         {"btnGuildCreateRace_Expand", "btnGuildRewardTemplate", "btnGoUpgradeGuildScreen"})
        EXPECT_FALSE(Can(button)) << button;
    Tap("btnGuildSetting");
    // The tab itself can be opened; it shows the missing permission instead of a usable button.
    Switch("tgDisbandGuild");
    EXPECT_TRUE(On<Control>("objNoPermission").IsShown());
    EXPECT_FALSE(Can("settingDisband.btnDisband"));
}

// The list

TEST_F(GuildEntry, TheListsFiltersAddUpAndOutliveALookAtAGuild) {
    // Follows the query through search, sorting, paging and a visit to a guild. Each filter has to
    // be kept when another changes, and a changed filter leads back to page 1.
    Enter({});
    Tap("_btnJoinGuild");
    GuildController& guilds = *GuildController::Instance();
    auto& list = On<PagedList<GuildItemElement>>("_joinGuildScrollView");
    EXPECT_EQ(QueryOf(), "limit=10 page=1 sort=created-desc");
    EXPECT_FALSE(guilds.GetGuildDetail(1));

    list.Filter("search", "Han River");
    On<DropDown>("_sortDropDown").Choose(2);
    Run(1);
    Tap("_joinGuildScrollView.bar.m_btnNext");
    EXPECT_EQ(QueryOf(), "limit=10 page=2 search=Han River sort=name-asc");
    EXPECT_EQ(guilds.GetGuildDetail(2)->name, "Han River Club");
    // Counts from here, so that the return from the detail window is seen to ask exactly once
    // more, with the same page and filters.
    const int asked = game->http->Count("/guilds-list");
    Tap("_btn");
    EXPECT_EQ(Window(), "GuildDetailWindow");
    Tap("btnBack");
    EXPECT_EQ(QueryOf(), "limit=10 page=2 search=Han River sort=name-asc");
    EXPECT_EQ(game->http->Count("/guilds-list"), asked + 1);

    // An emptied search leaves the query altogether rather than being sent as an empty value.
    list.Filter("search", "");
    Switch("_toggleMyGuildHorse");
    EXPECT_EQ(Read("_txtMessageNodata"), "Your horse is not in the guild");
    // Switched off again, the filter is sent as myHorse=false, and the sorting chosen earlier is
    // still there.
    Switch("_toggleMyGuildHorse");
    EXPECT_EQ(QueryOf(), "limit=10 myHorse=false page=1 sort=name-asc");

    Tap("_btnBack");
    // Without filters of its own, a member list gets its own defaults, sorted by rank, and takes
    // nothing from the list of guilds.
    guilds.GetGuildMember(1, {}, {});
    EXPECT_EQ(QueryOf("/members/1"), "limit=10 page=1 sort=rank-desc");
}

// The cases stand on both sides of a limit: an open guild can be joined at 29 members but not at
// 30, and a private one takes applications when it asks for 12 races but not for 13.
TEST_F(GuildEntry, TheWayInDependsOnTheGuildsTerms) {
    Enter({});
    const struct {
        bool isPrivate;
        int members, races;
        bool join, apply;
    } cases[] = {{false, 29, 0, true, false},
                 {false, 30, 0, false, false},
                 {true, 1, 12, false, true},
                 {true, 1, 13, false, false}};
    for (const auto& [isPrivate, members, races, join, apply] : cases) {
        GuildRecord guild = GuildSamples::Guild(1);
        guild.private_guild = isPrivate;
        guild.total_member = members;
        guild.guild_policy.total_race = races;
        // Opens the window directly with the altered record, so the list needn't offer such a
        // guild.
        OpenMenuWindow(ScreenIds::GuildDetailWindow, std::make_shared<GuildDetailProperties>(guild));
        Run(1);
        // Compares both buttons at once, since a guild must never offer joining and applying
        // together.
        EXPECT_EQ(std::pair(Can("btnJoinGuild"), Can("btnApplyGuild")), std::pair(join, apply))
            << members << races;
        Tap("btnBack");
    }
}

// A refusal alone leaves the player where they are; one that comes while they already have a guild
// takes them there.
TEST_F(GuildEntry, WhoHasBeenAdmittedMeanwhileIsLedIntoTheirGuild) {
    Enter({});
    GuildRecord guild = GuildSamples::Guild(1);
    guild.private_guild = true;
    OpenMenuWindow(ScreenIds::GuildDetailWindow, std::make_shared<GuildDetailProperties>(guild));
    Run(1);
    Refuse("/join-guilds/1", 400, R"({"message":"You must have won a race."})");
    Tap("btnApplyGuild");
    // The first OK confirms the application, the second closes the server's refusal.
    Tap("m_btnOk");
    Tap("m_btnOk");
    EXPECT_EQ(Window(), "GuildDetailWindow");

    // The server now knows a membership, so after the refusal the game finds the guild and opens
    // its window once the message is closed.
    GuildSamples::ServeMembership(*game->http, GuildSamples::Guild(2, "MEMBER"));
    Refuse("/join-guilds/1", 400, R"({"message":"You are already in a guild."})");
    Tap("btnApplyGuild");
    Tap("m_btnOk");
    EXPECT_TRUE(Message().endsWith("You are already in a guild."));
    Tap("m_btnOk");
    EXPECT_EQ(Window(), "GuildWindow");
    EXPECT_TRUE(Read("informationElement.txtName").endsWith("Han River Club"));
}

// The form

TEST_F(GuildEntry, TheFormSaysWhatIsWrong) {
    Enter({});
    Tap("_btnCreateGuild");
    // Each case is the field, what is typed, what the field keeps and the error shown. "A-b!"
    // loses its signs and is too short at two letters. The wide space becomes a plain one. A
    // joiner at the end stays in the field but doesn't count towards the length. The long name is
    // cut after 20 characters, which happen to end in a space. "AÉ1" keeps two characters, "AB12"
    // three. The symbol's short escape comes back with eight digits.
    const std::array<const char*, 4> cases[] = {
        {"Name", "A-b!", "Ab", "Length must be between 3 and 20!"},
        {"Name", "Abc ", "Abc ", "You can't use space before or after name"},
        {"Name", "東京\u3000杯", "東京 杯", ""},
        {"Name", "می\u200C", "می\u200C", "Length must be between 3 and 20!"},
        {"Name", "A  b", "A  b", "You can't use more than one space between text"},
        {"Name", "Élan of the far far north", "Élan of the far far ",
         "You can't use space before or after name"},
        {"Tag", " AB", " AB", "You can't use space before or after guild tag"},
        {"Tag", "A B", "A B", "Guild Tag cannot contain space"},
        {"Tag", "AÉ1", "A1", "Guild tag had length 3 characters!"},
        {"Description", "Hi \\u263A", "Hi \\U0000263A", "Min 50 characters!"},
        {"Tag", "AB12", "AB1", ""},
    };
    // The fields share one error text, which speaks of the field typed into last: the valid tag at
    // the end clears the description's error.
    for (const auto& [name, typed, kept, error] : cases) {
        const QString field = QString("form._ipfGuild") + name;
        Type(field, typed);
        EXPECT_EQ(On<InputField>(field).GetText(), kept);
        EXPECT_EQ(Read("form._txtErrorMessageInputGuild"), error);
    }
    // The field may keep a joiner at the end while typing goes on, but the content that is sent
    // drops it.
    Type("form._ipfGuildName", "خواهمی\u200C");
    EXPECT_EQ(On<GuildForm>("form").Content().name, "خواهمی");
    Type("form._ipfGuildName", "Élan ");
    // Neither moving to another field nor accepting the policy may hide the name's error.
    On<InputField>("form._ipfGuildTag").Focus();
    Switch("form._toggleSystemPolicy");
    EXPECT_EQ(Read("form._txtErrorMessageInputGuild"), "You can't use space before or after name");
    // A valid tag doesn't make the form valid: once its field is left, the error of the name is
    // shown again.
    Type("form._ipfGuildTag", "ABC");
    On<InputField>("form._ipfGuildTag").Leave();
    EXPECT_EQ(Read("form._txtErrorMessageInputGuild"), "You can't use space before or after name");
}

// The player can pay 1250, so a fee a hundredth higher must keep the button locked although the
// form is complete.
TEST_F(GuildEntry, FoundingTakesTheWholeFee) {
    for (const double fee : {1250.01, 1250.}) {
        // The fee is served on entering, so each round needs a fresh game.
        Restart();
        Enter({}, fee);
        Tap("_btnCreateGuild");
        Type("form._ipfGuildName", "Abc");
        Type("form._ipfGuildTag", "ABC");
        // 50 characters is the shortest description that the form takes.
        Type("form._ipfGuildDescription", QString(50, 'x'));
        // Everything is filled in but the policy, which locks the button whatever the fee.
        EXPECT_FALSE(Can("_btnCreate"));
        Switch("form._toggleSystemPolicy");
        EXPECT_EQ(Can("_btnCreate"), fee == 1250);
    }
}

TEST_F(GuildEntry, TheLogoInSightIsTheOneSaved) {
    EnterAs("MASTER");
    Answer("/guilds/1", "{}");
    Tap("btnGuildSetting");
    // Accepts the policy, saves and confirms, then tells how the logo was sent. It flips the
    // policy's toggle, so it relies on each edit starting with it off.
    const auto save = [this] {
        Switch("settingInformation.form._toggleSystemPolicy");
        Tap("settingInformation.btnSave");
        Tap("m_btnOk");
        return FieldsSent();
    };

    // A picture picked before cancelling is forgotten: the next save sends the guild's old logo.
    Tap("settingInformation.btnEdit");
    Pick("logo.png");
    Tap("settingInformation.btnCancel");
    Tap("settingInformation.btnEdit");
    EXPECT_EQ(save(), "avatar");

    Tap("settingInformation.btnEdit");
    Pick("logo.png");
    // The third of the ready-made logos, chosen after a picture was picked, takes its place; the
    // last choice counts.
    auto& choice = *On<GuildLogoPicker>("settingInformation.form.logo").choices.At(2);
    choice._imgGuildLogo.SetSprite(Sprite::FromAsset("pictures/guilds/guild_3.png"));
    choice._btn.Press();
    EXPECT_EQ(save(), "avatar");
    EXPECT_EQ(GuildController::Instance()->MyGuildInfo->avatar, GuildSamples::Logo(3));

    Tap("settingInformation.btnEdit");
    // A refused file doesn't push out the picture picked before it, so the PNG is what gets
    // uploaded.
    Pick("logo.png");
    Pick("logo.gif");
    EXPECT_EQ(Message(), "Information: You can not upload this type of file.");
    Tap("m_btnOk");
    EXPECT_EQ(save(), "avatarFile");

    // Accepting the policy isn't a change to the guild, so there is nothing to save until the
    // approval setting is switched.
    Tap("settingInformation.btnEdit");
    Switch("settingInformation.form._toggleSystemPolicy");
    EXPECT_FALSE(Can("settingInformation.btnSave")) << "the picture is the guild's by now";
    Switch("settingInformation.form._toggleNeedApproval");
    EXPECT_TRUE(Can("settingInformation.btnSave"));
}

TEST_F(GuildEntry, ARefusedEditShowsTheGuildAsItIs) {
    EnterAs("MASTER");
    Refuse("/guilds/1", 400, R"({"message":"Another guild has this name."})");
    Tap("btnGuildSetting");
    Tap("settingInformation.btnEdit");
    Type("settingInformation.form._ipfGuildName", "Taken");
    // The name has changed, but without the policy accepted it can't be saved yet.
    EXPECT_FALSE(Can("settingInformation.btnSave"));
    Switch("settingInformation.form._toggleSystemPolicy");
    Tap("settingInformation.btnSave");
    Tap("m_btnOk");
    EXPECT_EQ(Message(), "Information: Another guild has this name.");
    Tap("m_btnOk");
    // After the refusal the form is back to the guild's real name and out of editing, so the edit
    // button works again.
    EXPECT_EQ(On<InputField>("settingInformation.form._ipfGuildName").GetText(), "Morning Riders");
    EXPECT_TRUE(Can("settingInformation.btnEdit"));
}

// A save that got no answer must not leave the form in a state where news about the guild
// overwrites later typing.
TEST_F(GuildEntry, WhoEditsAgainAfterALostSaveKeepsWhatTheyTypeWhenTheGuildChanges) {
    EnterAs("MASTER");
    Tap("btnGuildSetting");
    Tap("settingInformation.btnEdit");
    Switch("settingInformation.form._toggleSystemPolicy");
    Tap("settingInformation.btnSave");
    Tap("m_btnOk");
    // No answer was prepared for this path, so the request is still waiting and can be made to
    // fail here.
    game->http->Find("/guilds/1")->Fail();
    Run(1);
    Tap("m_btnOk");

    Tap("settingInformation.btnEdit");
    Type("settingInformation.form._ipfGuildName", "Evening Riders");
    GuildRecord richer = GuildSamples::Guild(1, "MASTER");
    ++richer.prize_orva;  // a member has won
    GuildSamples::ServeMembership(*game->http, richer, 100);
    // Nobody taps anything now: the game asks for the guild by itself within these seconds.
    Run(5);
    // Has to hold for the last check to mean anything: if the new record had not arrived, nothing
    // could have overwritten the name.
    ASSERT_EQ(GuildController::Instance()->MyGuildInfo->prize_orva, richer.prize_orva);
    EXPECT_EQ(On<InputField>("settingInformation.form._ipfGuildName").GetText(), "Evening Riders");
}

// Shares and levels

TEST_F(GuildEntry, AnEmptiedShareKeepsItsValueAndCancelBringsAllBack) {
    EnterAs("MASTER");
    Tap("btnGuildSetting");
    Switch("tgIncome");
    Tap("settingIncome.btnEdit");
    // Nothing has changed yet, so there is nothing to save.
    EXPECT_FALSE(Can("settingIncome.btnSave"));
    auto& guildShare = On<InputField>("settingIncome.guildIncome.inputField");
    const QString before = guildShare.GetText();
    guildShare.Focus();
    // The error shows only while the emptied field has the focus; leaving it brings back the old
    // share and clears the error.
    guildShare.Type("");
    EXPECT_EQ(Read("settingIncome.guildIncome.txtError"), "Please input your guild income!");
    guildShare.Leave();
    EXPECT_EQ(guildShare.GetText(), before);
    EXPECT_EQ(Read("settingIncome.guildIncome.txtError"), "");
    // The total is still summed with a share out of range: the other shares make 60, so 101 gives
    // 161. Cancelling restores the owner's 40 and with it the 100.
    Type("settingIncome.ownerIncome.inputField", "101");
    EXPECT_EQ(Read("settingIncome.ownerIncome.txtError"), "Percent max is 100% !");
    EXPECT_EQ(Read("settingIncome.txtTotal"), "TOTAL 161%");
    Tap("settingIncome.btnCancel");
    EXPECT_EQ(Read("settingIncome.txtTotal"), "TOTAL 100%");
}

TEST_F(GuildEntry, AnUpgradeNeedsAllFourRequirementsAndIsSentOnce) {
    EnterAs("MASTER");
    Tap("btnGuildSetting");
    // Starts from a next level that the guild just meets, changes one thing and tries to upgrade.
    // It returns the popup's title, the part before the colon, or nothing if no popup came. A
    // popup is answered with OK, which for the confirmation also sends the upgrade.
    const auto tryFor = [this](void (*change)(GuildUpgradingInfo&)) {
        GuildUpgradingInfo next = GuildSamples::Level(4);  // which the guild meets exactly
        change(next);
        GuildSamples::ServeLevels(*game->http, next);
        // Leaving the upgrade tab and coming back makes the game take up the newly served level.
        Switch("tgIncome");
        Switch("tgGuildUpgradeTab");
        Tap("settingUpgrade._btnEdit");
        Tap("settingUpgrade._btnUpgrade");
        const QString title = Message().section(':', 0, 0);
        if (!title.isEmpty()) Tap("m_btnOk");
        return title;
    };
    // With "Level 3" as the next level there is nothing to upgrade to, so no popup comes and the
    // fee reads "Max Level".
    EXPECT_EQ(tryFor([](GuildUpgradingInfo& next) { next.level = "Level 3"; }), "");
    EXPECT_EQ(Read("settingUpgrade._textFeeToUpgrade"), "Max Level");
    // Each of the four requirements in turn is raised by the smallest step, 0.01 or 1, just beyond
    // what the guild has.
    EXPECT_EQ(tryFor([](GuildUpgradingInfo& next) { next.level_up_cost += 0.01; }), "Cannot Upgrade Yet");
    EXPECT_EQ(tryFor([](GuildUpgradingInfo& next) { ++next.exp_to_level_up; }), "Cannot Upgrade Yet");
    EXPECT_EQ(tryFor([](GuildUpgradingInfo& next) { ++next.total_race; }), "Cannot Upgrade Yet");
    EXPECT_EQ(tryFor([](GuildUpgradingInfo& next) { next.win_rate += 0.01; }), "Cannot Upgrade Yet");
    // Has to come last, because its OK sends the request that the lines below rely on.
    EXPECT_EQ(tryFor([](GuildUpgradingInfo&) {}), "Confirm Guild Upgrade");

    // The first request is still unanswered, so a second tap must neither ask nor send again.
    Tap("settingUpgrade._btnUpgrade");
    EXPECT_EQ(Popup(), "");
    EXPECT_EQ(game->http->Count("/upgrade-level"), 1);
    game->http->Find("/upgrade-level")->Answer(400, R"({"message":"No"})");
    Run(1);
    EXPECT_TRUE(Message().startsWith("Cannot Upgrade Yet"));
}

}  // namespace
}  // namespace Trovenna
