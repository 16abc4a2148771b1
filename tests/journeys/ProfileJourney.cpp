/*
 * Takes a player through her stable: finding, training and renaming horses, reading their races
 * and records, dressing one, and changing her own picture and name. SetUp fills the server's
 * stable, signs in and opens the profile, so a test begins with the list of horses loaded. Most
 * steps follow one pattern: press something, wait with HasLoaded, Reads or IsTold for the answer,
 * then compare. Visit leads from the list to one horse by its name, and PageThrough walks a paged
 * list to its end.
 */
#include <QTemporaryDir>

#include "core/GameApp.h"
#include "journeys/MenuJourney.h"
#include "profile/horse/ProfileController.h"
#include "profile/items/ItemScrollView.h"
#include "profile/player/ProfileHorseCardElement.h"
#include "race/horse/BaseHorseController.h"
#include "server/profile/SampleStable.h"
#include "stage/HorseFigure.h"

using namespace Trovenna;
using server::SampleStable;

/// Ana among her horses, with the real server at the other end.
struct ProfileJourney : MenuJourney {
    void SetUp() override {
        // The horses are added before the sign-in, so that the first list the game asks for
        // already has them.
        SampleStable(server->World()).Add();
        EnterMenu();
        Tap("m_btnUserProfile");
        ASSERT_TRUE(HasLoaded("horses.list"));
    }

    // A name is shown behind a coloured tag, and the whole text has to match, tag included.
    bool IsCalled(const QString& label, const QString& name) {
        return Reads(label, "<color=#feeb34>[MRN] </color>" + name);
    }
    bool IsTold(const QString& text) {
        // A toast has to match in full. A message is read with its title in front, as in "Confirm:
        // Sure?", so only its end is compared.
        return Sees([&] { return Toast() == text || Message().endsWith(text); });
    }
    bool HasLoaded(const QString& list) {
        // Failure is looked at only once loading has ended. False therefore means either that the
        // wait ran out or that the list came back with an error.
        return Sees([&] { return !On<PagedListBase>(list).IsLoading(); }) &&
               !On<PagedListBase>(list).HasFailed();
    }
    void Agree(const QString& question) {
        ASSERT_TRUE(IsTold(question));
        Press("m_btnOk");
    }
    void Visit(const QString& name) {
        Type("horses.search", name);
        Press("horses.btnSearch");
        ASSERT_TRUE(HasLoaded("horses.list"));
        Tap("card.button");
        // The card is pressed without looking at whose it is, so this check is what shows that the
        // search led to the right horse.
        ASSERT_TRUE(IsCalled("horse.m_textHorseName", name));
    }
    /// How many rows each page has.
    QList<int> PageThrough(const QString& list) {
        QList<int> rows;
        // Counts a page before turning it, and stops where the next button can't be used. A page
        // that fails to load also ends the walk, which gives a shorter list: 55 horses in pages of
        // 50 give 50 and 5.
        while (HasLoaded(list)) {
            rows << On<ListBase>(list + ".rows").Count();
            if (!On<Button>(list + ".bar.m_btnNext").IsUsable()) break;
            Press(list + ".bar.m_btnNext");
        }
        return rows;
    }
    static double Coins() { return GameApp::Instance()->GetResourcesAmount("ORVA_NEW"); }
};

TEST_F(ProfileJourney, BackFromAHorseTheListIsStillFiltered) {
    EXPECT_EQ(PageThrough("horses.list"), (QList{50, 5}));
    On<DropDown>("horses.region").Choose(2);
    ASSERT_TRUE(HasLoaded("horses.list"));
    const int fromSeoul = On<PagedListBase>("horses.list").Total();
    // Unfiltered there are 55 horses, so fewer than 50 shows that the region has taken effect.
    // Otherwise the comparison at the end would prove nothing.
    EXPECT_LT(fromSeoul, 50);

    Tap("card.button");
    ASSERT_TRUE(Sees([] { return Scene() == "Profile"; }));
    EXPECT_EQ(ProfileController::Instance->Horse().HorseDetail()->region, "SEOUL");
    Tap("m_btnBack");
    ASSERT_TRUE(HasLoaded("horses.list"));
    EXPECT_EQ(On<PagedListBase>("horses.list").Total(), fromSeoul);
}

TEST_F(ProfileJourney, AHorseIsTrainedRaisedRenamedAndReset) {
    Visit(SampleStable::Learner);
    for (int i = 0; i < 2; ++i) Tap("horse.stats.SPEED.m_btnAdd");
    // While points are unsaved the label has a space before the colon, and after saving it has
    // none. The wait for "Point: 3" below can't be met by the old text.
    EXPECT_EQ(Read("horse.stats.m_textRemainingPoints"), "Point : 3");
    Tap("horse.stats.m_btnSavePoint");
    Agree("Do you want to update stats point?");
    EXPECT_TRUE(Reads("horse.stats.m_textRemainingPoints", "Point: 3"));

    Tap("horse.m_btnExp");
    EXPECT_TRUE(Reads("m_textNote", "You already have enough Exp to level up"));
    Tap("m_btnLevelUp");
    Agree("You need to pay 140 ORVA to upgrade.\nOK?");
    EXPECT_TRUE(Reads("horse.m_textUserLevel", "Level 15"));
    // The balance is waited for separately, as it need not change in the same frame as the level:
    // 1500 less 140 is 1360.
    EXPECT_TRUE(Sees([] { return Coins() == 1500 - 140; }));

    Tap("horse.m_btnEditHorseName");
    // An empty warning shows that the dialog is open and that the next warning comes from the name
    // typed here.
    ASSERT_TRUE(Reads("m_warning", ""));
    Type("m_inputName", SampleStable::Champion);
    Tap("m_btnOk");
    EXPECT_TRUE(Reads("m_warning", "This name is already taken."));
    // The dialog stays open after the refusal, so another name can go into the same field.
    Type("m_inputName", "007");
    Tap("m_btnOk");
    Agree("You need to pay 50 ORVA to continue.\n OK?");
    EXPECT_TRUE(IsCalled("horse.m_textHorseName", "007"));

    Tap("horse.m_btnResetHorseStatsPoint");
    // Resetting asks twice, and both questions have a button of the same name.
    for (int i = 0; i < 2; ++i) Tap("_btnConfirm");
    EXPECT_TRUE(IsTold("You have reset your horse's points successfully"));
    EXPECT_TRUE(Reads("horse.stats.m_textRemainingPoints", "Point: 32"));
}

TEST_F(ProfileJourney, TheChampionsRacesAndRecords) {
    Visit(SampleStable::Champion);
    Tap("m_btnRaceHistory");
    // 25 races in pages of 10. The filter below leaves 6 of them on a single page.
    EXPECT_EQ(PageThrough("history"), (QList{10, 10, 5}));
    Tap("btnFilter");
    On<DropDown>("filter.raceType").Choose(2);
    Tap("filter._btnApply");
    EXPECT_EQ(PageThrough("history"), QList{6});
    Tap("btnBack");
    Tap("m_btnShowNewRecordDetails");
    EXPECT_EQ(PageThrough("records"), (QList{10, 10, 3}));
}

TEST_F(ProfileJourney, AHelmetIsDraggedOnAndOff) {
    const auto drag = [](Draggable& what, const QString& zone) {
        // The zone gets the item while it is still being dragged, and End comes last, as with a
        // real finger.
        what.Begin({});
        On<DropZone>(zone).Drop(&what);
        what.End();
    };
    Visit(SampleStable::Master);
    const HorseFigure& figure = ProfileController::Instance->Horse().figure;
    Tap("m_btnItems");
    ASSERT_TRUE(HasLoaded("itemWindow.scrollView"));
    // Takes the first item in the list. That it is a helmet shows in the check that follows.
    drag(On<ItemScrollView>("itemWindow.scrollView").rows.LiveCells().front()->drag,
         "itemWindow.slotArmor.drop");
    // Helmet and glass take turns on the figure: when one is shown, the other is hidden.
    ASSERT_TRUE(Sees([&] { return figure.armorHead.IsShown() && !figure._glass.IsShown(); }));

    drag(On<Draggable>("itemWindow.slotArmor.HEAD.drag"), "itemWindow.scrollView.drop");
    EXPECT_TRUE(Sees([&] { return !figure.armorHead.IsShown() && figure._glass.IsShown(); }));
}

TEST_F(ProfileJourney, ANewPictureAndANewNameReachTheTopBar) {
    // The folder is deleted with this object, so it has to live until the picture has been sent.
    const QTemporaryDir folder;
    QImage picture(64, 64, QImage::Format_RGB32);
    picture.fill(Qt::blue);
    // The same path is saved to and handed to the phone as the picture that the player will pick.
    picture.save(game.phone->picture = folder.filePath("me.png"));
    const QString before = GameApp::Instance()->UserInfomation.avatar;
    Tap("header.btnChangeAvatar");
    Agree("Change Avatar Success");
    EXPECT_TRUE(Sees([&] { return GameApp::Instance()->UserInfomation.avatar != before; }));

    Tap("header.btnEditName");
    Type("m_inputName", "Anabel");
    Tap("m_btnOk");
    EXPECT_TRUE(IsCalled("header.txtName", "Anabel"));
    // Back in the menu another label shows the name, and it must have changed too.
    Tap("btnBack");
    EXPECT_TRUE(IsCalled("m_textUserName", "Anabel"));
}
