/*
 * Works through the player's profile as opened from the main menu: the list of horses, the items
 * with their filters, the name, the picture and the two ways out. Open answers the list of horses
 * before it presses the button; a test that wants other data replaces the answer and makes the
 * screen ask again. Results are read from the last request, from the controls and from the state
 * kept in App(), which outlasts the screen. Several tests hold an answer back to see what a late
 * one does.
 */
#include <QImageWriter>
#include <QTemporaryDir>

#include "ProfileTest.h"
#include "spare/widgets/HorseListItem.h"

struct PlayerProfileTest : ProfileTest {
    void Open() {
        Answer("/user/horses", HorsesOfAStable(1, 4));
        Press("m_btnUserProfile");
        Run(1);
    }
};

TEST_F(PlayerProfileTest, TheListIsAsItWasLeftUntilThePlayerGoesBack) {
    App().ProfileListState = {3, "a&b", 2, 3};
    Open();
    // Page, search text and both choices come from the saved state. Query decodes the address, so
    // an encoded ampersand reads as a plain one here.
    EXPECT_EQ(Query("/user/horses"), "limit=50&page=3&search=a&b&region=SEOUL&ownStatus=IN_GUILD");
    EXPECT_EQ(On<DropDown>("horses.region").Caption(), "SEOUL");
    Choose("horses.status", 0);
    // A page number belongs to the filter it was counted under, so a new choice starts again at
    // page 1 instead of staying on 3.
    EXPECT_EQ(App().ProfileListState->Page, 1);
    EXPECT_EQ(App().ProfileListState->HorseStatusIndex, 0);

    Press("btnBack");
    Run(2);
    Open();
    EXPECT_EQ(Query("/user/horses"), "limit=50&page=1");
}

TEST_F(PlayerProfileTest, ACardOpensItsHorseWithOneRequestOrStaysInSilence) {
    horse = SampleHorse(1);
    horse.own_status = "IN_GUILD";
    // Of 3 races 1 was a first place and 2 were wins, which makes the 33.33% and 66.67% below, in
    // this order.
    horse.career = {.total_number_of_races = 3, .win_count = 2, .first_count = 1};
    Open();
    Answer("/user/horses", PageOf<HorseDetailListDataResponse>(QList{horse}));
    Press("horses.btnSearch");
    EXPECT_EQ(Read("card.txtWinRate"), "33.33% - 66.67%");
    EXPECT_EQ(Read("card.txtStatus"), "IN GUILD");

    Refuse("/horse/1", 400);
    Press("card.button");
    Run(1);
    // Scene and popup are joined, so this one comparison also demands that no popup is open.
    EXPECT_EQ(Scene() + Popup(), "MainMenu");
    EXPECT_TRUE(FadeAnimation::Instance()->IsIdle());

    AnswerAbout(*game->http, horse);
    Press("card.button");
    Run(2);
    EXPECT_EQ(Read("horse.m_textHorseName"), "Blue Comet");
    // One request was refused and one answered; opening the horse doesn't ask a second time.
    EXPECT_EQ(Count("/horse/1"), 2);
    EXPECT_TRUE(FadeAnimation::Instance()->IsIdle());
}

TEST_F(PlayerProfileTest, AHorseThatComesOnceThePlayerFillsInAFormDoesNotOpen) {
    Open();
    game->http->Never("/horse/1");
    Press("card.button");
    Run(31);  // the overlay has given up
    Press("header.btnEditName");
    // Opening the horse now would take the form away while the player is typing, so the late
    // answer has to be dropped.
    game->http->Find("/horse/1")->Answer(200, WriteRecord(HorseDetailResponse{200, SampleHorse(1)}));
    Run(2);
    EXPECT_EQ(Scene(), "MainMenu");
    EXPECT_FALSE(Popup().isEmpty());
}

TEST_F(PlayerProfileTest, ItemsAreFilteredWithOneRequestForEachChange) {
    const QString weapons = "/items/users/weapons";
    Open();
    Choose("tabs", 1);
    Type("items.search", " helmet ");
    Choose("items.rarity", 2);
    On<Toggle>("items.HEAD").Press();
    // The body parts exclude each other: BODY takes the place of HEAD in the query, and a second
    // press leaves no type at all. The blanks around the search text are cut off as well.
    On<Toggle>("items.BODY").Press();
    EXPECT_EQ(Query(weapons), "limit=30&page=1&search=helmet&rarity=RARE&type=BODY");
    EXPECT_EQ(Count(weapons), 4);
    On<Toggle>("items.BODY").Press();
    EXPECT_EQ(Query(weapons), "limit=30&page=1&search=helmet&rarity=RARE");

    BoostRecord stack{.amount = 12};
    stack.boost.rarity_type = "EPIC";
    Answer("/items/users/boost", PageOf<BoostResponse>(QList{stack}));
    Choose("items.type", 1);
    // Three pieces arrive for the type that has been left; the list must keep its single stack of
    // boosts.
    game->http->Find(weapons)->Answer(200, PiecesForHead(3));  // too late
    EXPECT_FALSE(Can("items.HEAD"));
    EXPECT_EQ(On<ListBase>("items.list.rows").Count(), 1);
    EXPECT_EQ(Read("card.txtFooter"), "<size=80%>×</size>12");
    // The stack does have a rarity, EPIC, but its card doesn't show one.
    EXPECT_FALSE(Shows("card.imgRarity"));
    Press("card.button");
    EXPECT_EQ(Popup(), "DopingItemInformationPopup");
}

TEST_F(PlayerProfileTest, TheNameThatStandsInThePopupIsSent) {
    const QString path = "/update-basic-information";
    Open();
    Refuse(path, 400, R"({"message":"No.Error in running checked-exception to unchecked-exception."})");
    Press("header.btnEditName");
    Type("m_inputName", "Wrong");
    Press("m_btnOk");
    // The text from "Error in running" onwards is cut from the server's message before the player
    // sees it.
    EXPECT_EQ(Message(), "Information: No.");
    Press("m_btnOk");

    Answer(path, "{}");
    Press("header.btnEditName");
    Press("m_btnOk");
    // Nothing was typed this time. The form must have gone back to the player's real name, not
    // kept the refused "Wrong".
    EXPECT_TRUE(game->http->Find(path)->body.contains(R"("Ana")"));
    Press("header.btnEditName");
    Type("m_inputName", "Anabel");
    Press("m_btnOk");
    EXPECT_EQ(Read("header.txtName"), "Anabel");
    EXPECT_EQ(App().UserInfomation.name, "Anabel");

    // The popup outlives the menu, and still reads the same.
    Answer("/user/information", R"({"data":{"id":7,"name":"Anabel"}})");
    App().ChangeScene("MainMenu");
    Run(4);
    Open();
    Press("header.btnEditName");
    Press("m_btnOk");
    EXPECT_TRUE(game->http->Find(path)->body.contains(R"("Anabel")"));
}

TEST_F(PlayerProfileTest, APictureIsScaledDownAndMayHaveFiveMegabytes) {
    const QTemporaryDir folder;
    game->phone->picture = folder.filePath("me.png");
    // Saves a real picture and then stretches the file to the exact size. The padding lies behind
    // the image data, so the picture stays readable while the size check sees the wanted number of
    // bytes.
    const auto pickFileOf = [this](qint64 bytes) {
        QImage picture(1024, 600, QImage::Format_RGB32);
        picture.fill(Qt::red);
        picture.save(game->phone->picture);
        QFile::resize(game->phone->picture, bytes);
        Press("header.btnChangeAvatar");
    };
    Open();
    // 5 × 1024 × 1024 is 5'242'880, so this is one byte too many; the next file meets the limit
    // exactly.
    pickFileOf(5'242'881);
    EXPECT_EQ(Message(), "Information: File too large.\nPlease select file size less than or equal to 5MB");
    Press("m_btnOk");

    pickFileOf(5'242'880);
    // The upload hasn't been answered yet, and the button stays locked so that a second one can't
    // overlap it.
    EXPECT_FALSE(Can("header.btnChangeAvatar"));
    game->http->Find("/update-information")->Answer(400);
    Run(1);
    EXPECT_EQ(Message(), "Information: Can not change avatar");
    Press("m_btnOk");

    Answer("/update-information", "{}");
    Press("header.btnChangeAvatar");
    EXPECT_EQ(Message(), "Information: Change Avatar Success");
    // 1024 × 600 is halved: the longer side becomes 512 and the proportions are kept.
    EXPECT_EQ(On<Image>("header.imgAvatar").GetSprite().Picture().size(), QSize(512, 300));
    Run(1);
    EXPECT_TRUE(FadeAnimation::Instance()->IsIdle());
}

TEST_F(PlayerProfileTest, APhonesPhotoServesAndWhatIsNoPictureSaysSo) {
    const QTemporaryDir folder;
    Open();
    Answer("/update-information", "{}");
    QImage photo(5000, 4000, QImage::Format_RGB32);
    photo.fill(Qt::darkGreen);
    // The assignment inside the call gives the phone and the writer the same path.
    QImageWriter writer(game->phone->picture = folder.filePath("photo.jpg"));
    writer.setProgressiveScanWrite(true);
    ASSERT_TRUE(writer.write(photo));
    Press("header.btnChangeAvatar");
    EXPECT_EQ(Message(), "Information: Change Avatar Success");
    // 4000 × 512 / 5000 is 409.6, and the fraction is dropped, not rounded up.
    EXPECT_EQ(On<Image>("header.imgAvatar").GetSprite().Picture().size(), QSize(512, 409));
    Press("m_btnOk");

    const int uploads = game->http->Count("/update-information");
    for (const auto& [path, message] :
         {std::pair(folder.filePath("none.jpg"),
                    "Information: This file can't be used.\nPlease select a PNG or JPEG picture"),
          {QString(), ""}}) {
        game->phone->picture = path;
        Press("header.btnChangeAvatar");
        EXPECT_EQ(Message(), message);
        if (!Popup().isEmpty()) Press("m_btnOk");
    }
    EXPECT_EQ(game->http->Count("/update-information"), uploads);
}

TEST_F(PlayerProfileTest, OnlySigningOutForgetsTheSignIn) {
    Open();
    // Quitting has to be tried first: signing out removes the entry, and after that nothing could
    // show that quitting keeps it.
    for (const QString button : {"btnQuit", "btnLogout"}) {
        game->phone->hasQuit = false;
        Press(button);
        Press("m_btnOk");
        EXPECT_TRUE(game->phone->hasQuit);
        EXPECT_EQ(game->secrets->values.contains("tn_login_info"), button == "btnQuit");
    }
}

TEST_F(PlayerProfileTest, AReusedLineTellsOnlyOfItsLastHorse) {
    auto& line = game->world.scenes.Active().Add("Line").Add<HorseListItem>();
    QList<int> tapped;
    for (const int id : {1, 2})
        line.Init(id, SampleHorse(id), {&line, [&](const HorseDetailData& data) { tapped << data.id; }});
    static_cast<Button*>(line.Controls().front())->Press();
    // Both calls of Init pass a handler. Had the first one stayed connected, a single press would
    // have noted 1 as well as 2.
    EXPECT_EQ(tapped, QList{2});
    EXPECT_EQ(Read("txtClass"), "CLASS 4");
}
