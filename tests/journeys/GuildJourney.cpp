/*
 * Plays through a guild's life on the client's screens: founding, joining, editing, upgrading and
 * disbanding. Every test begins with Enter, which adds the sample guilds and then signs a player
 * in, so nothing about guilds exists on the server before that call. From there controls are
 * tapped by name, popups are confirmed, and the outcome is awaited as a toast, a hub title or a
 * row in the guild list. Pictures come from a temporary folder by way of the simulated phone.
 */
#include <QTemporaryDir>

#include "core/GameApp.h"
#include "guild/form/GuildForm.h"
#include "guild/list/GuildItemElement.h"
#include "journeys/MenuJourney.h"
#include "kit/PagedList.h"
#include "server/guild/SampleGuilds.h"

namespace Trovenna {
namespace {

struct GuildJourney : MenuJourney {
    static constexpr auto Outsider = "jin@trovenna.example";
    static constexpr auto Master = server::SampleGuilds::MasterEmail;

    void Enter(const QString& email) {
        server::SampleGuilds(server->World()).Add();
        EnterMenu(email);
        Tap("btnGuild");
    }
    bool StandsInHubOf(const QString& name) {
        return Sees([&] {
            // Only the end is compared because the guild's tag comes before the name, as in "[007]
            // </color> 1234".
            return On<Control>("goContent").IsShown() && Read("informationElement.txtName").endsWith(name);
        });
    }
    void Agree(const QString& title) {
        ASSERT_TRUE(Sees([&] { return Message().startsWith(title); })) << Message().toStdString();
        // Returns right after the press without waiting for the outcome, so callers follow it with
        // a check that waits.
        Tap("m_btnOk");
    }
    bool Toasts(const QString& text) {
        return Sees([&] { return Toast() == text; });
    }
    // The argument is the path of the form that holds the upload button. The picture has to be on
    // disk before the tap, since that is when the phone is asked for it.
    void Pick(const QString& form) {
        game.phone->picture = folder.filePath("logo.png");
        QImage picture(1024, 600, QImage::Format_RGB32);
        picture.fill(Qt::red);
        picture.save(game.phone->picture);
        Tap(form + ".logo._btnUploadAvatar");
    }
    static bool ShowsPicked(const Image& logo) {
        // The logo is known by its size alone: the 1024 by 600 picture from Pick comes out at half
        // that, 512 by 300, with its proportions kept.
        return logo.GetSprite().Picture().size() == QSize(512, 300);
    }
    static PagedList<GuildItemElement>& Guilds() {
        return On<PagedList<GuildItemElement>>("_joinGuildScrollView");
    }
    void Search(const QString& text) {
        // Lets a load already under way finish first, so its rows can't be taken for the answer.
        // The second wait holds callers back until the filtered rows are in, which needs the list
        // to count as loading by the time Filter returns.
        ASSERT_TRUE(Sees([] { return !Guilds().IsLoading(); }));
        Guilds().Filter("search", text);
        ASSERT_TRUE(Sees([] { return !Guilds().IsLoading(); }));
    }

    // Removes itself with the fixture, so the picture lasts as long as the test that uploads it.
    QTemporaryDir folder;
};

TEST_F(GuildJourney, APlayerFoundsAGuildWithTheirOwnPicture) {
    Enter(Outsider);
    Tap("_btnCreateGuild");
    ASSERT_TRUE(Sees([] { return On<GuildForm>("form").IsShown(); }));
    Type("form._ipfGuildName", "1234");
    Type("form._ipfGuildTag", "007");
    // This text has 13 characters, counting the quotes and the line break, so the form complains.
    // The 37 added below bring it to exactly 50, the least it accepts.
    Type("form._ipfGuildDescription", "We say \"go\".\n");
    EXPECT_EQ(Read("form._txtErrorMessageInputGuild"), "Min 50 characters!");
    Type("form._ipfGuildDescription", "We say \"go\".\n" + QString(37, 'x'));
    EXPECT_EQ(Read("form._txtErrorMessageInputGuild"), "");
    Pick("form");
    On<Toggle>("form._toggleSystemPolicy").Press();
    Tap("_btnCreate");
    Agree("CREATE GUILD");

    ASSERT_TRUE(StandsInHubOf("[007] </color> 1234")) << Message().toStdString();
    // Quotes and the line break must come back from the server unchanged.
    EXPECT_TRUE(Read("informationElement.txtDescription").startsWith("We say \"go\".\nx"));
    EXPECT_TRUE(Sees([] { return ShowsPicked(On<Image>("informationElement.imgAvatar")); }));
    EXPECT_TRUE(Sees([] { return GameApp::Instance()->GetResourcesAmount("ORVA_NEW") == 1400; }));
}

TEST_F(GuildJourney, APlayerFindsAGuildAndJoinsIt) {
    Enter(Outsider);
    Tap("_btnJoinGuild");
    Search("qqq");
    EXPECT_TRUE(Guilds().IsEmpty());
    EXPECT_EQ(Read("_txtMessageNodata"), "GUILD NOT FOUND");
    Search("han river");
    // Has to hold before the next line takes the first cell.
    ASSERT_EQ(Guilds().Total(), 1);
    Guilds().rows.LiveCells().front()->_btn.Press();
    Tap("btnJoinGuild");
    Agree("JOIN GUILD");
    EXPECT_TRUE(Toasts("Join the guild successfully!"));
    EXPECT_TRUE(StandsInHubOf(server::SampleGuilds::OpenGuild));
}

TEST_F(GuildJourney, TheMasterUploadsALogoAndChangesTheShares) {
    Enter(Master);
    ASSERT_TRUE(StandsInHubOf("Morning Riders"));
    Tap("btnGuildSetting");
    Tap("settingInformation.btnEdit");
    Pick("settingInformation.form");
    On<Toggle>("settingInformation.form._toggleSystemPolicy").Press();
    Tap("settingInformation.btnSave");
    Agree("EDIT GUILD INFO");
    ASSERT_TRUE(Toasts("Edit Guild Info successfully!"));

    On<Toggle>("tgIncome").Press();
    Tap("settingIncome.btnEdit");
    // One point more for the guild upsets the total and brings up the error. Taking the owner to
    // 39 mends it: 21 and 39 make 60, which leaves 40 for the other shares.
    Type("settingIncome.guildIncome.inputField", "21");
    EXPECT_EQ(Read("settingIncome.txtError"), "Total is 100%");
    Type("settingIncome.ownerIncome.inputField", "39");
    Tap("settingIncome.btnSave");
    Agree("EDIT INCOME");
    ASSERT_TRUE(Toasts("Edit profit percentage successfully!"));
    EXPECT_EQ(State().guilds.Find(1).shares.owner, 39);

    Tap("btnBack");
    // The new logo must show in the hub and also in the guild list, which loads its rows
    // separately.
    EXPECT_TRUE(Sees([] { return ShowsPicked(On<Image>("informationElement.imgAvatar")); }));
    Tap("btnGuildList");
    Search("MRN");
    EXPECT_TRUE(Sees([] { return ShowsPicked(Guilds().rows.LiveCells().at(0)->_imgGuildLogo); }));
}

TEST_F(GuildJourney, TheMasterUpgradesOnceAndTheGuildHearsOfIt) {
    Enter(Master);
    ASSERT_TRUE(StandsInHubOf("Morning Riders"));
    Tap("btnGoUpgradeGuildScreen");
    Tap("settingUpgrade._btnEdit");
    Tap("settingUpgrade._btnUpgrade");
    Agree("Confirm Guild Upgrade");
    EXPECT_TRUE(Reads("_textNotification", "Morning Riders has reached Level 4!"));
    // Waits until the new level is on the screen, so that the second press asks for the step after
    // Level 4. That one is refused in a popup, which Agree closes like any other.
    ASSERT_TRUE(Reads("settingUpgrade.present.level", "Level 4"));
    Tap("settingUpgrade._btnUpgrade");
    Agree("Cannot Upgrade Yet");
}

TEST_F(GuildJourney, TheMasterDisbandsTheGuild) {
    Enter(Master);
    ASSERT_TRUE(StandsInHubOf("Morning Riders"));
    Tap("btnGuildSetting");
    ASSERT_TRUE(Sees([] { return On<Toggle>("tgDisbandGuild").IsUsable(); }));
    On<Toggle>("tgDisbandGuild").Press();
    Tap("settingDisband.btnDisband");
    Agree("DISBAND GUILD");
    // Without a guild the master meets the same join button as an outsider does. The search that
    // finds the guild in the logo test now has to come back empty.
    Tap("_btnJoinGuild");
    Search("MRN");
    EXPECT_TRUE(Guilds().IsEmpty());
}

}  // namespace
}  // namespace Trovenna
