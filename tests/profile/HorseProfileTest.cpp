/*
 * Visits a horse's profile and checks its figures, points, level, name and reset against a fake
 * server. Tests change the fixture's horse and hand it on with AnswerAbout; the scene learns of it
 * when it reads the horse again. Many of them are about doubt: a request whose answer was lost may
 * still have been booked, so the horse is read again before anything is paid or spent a second
 * time. The last test opens the horse's panel in a window outside the profile scene.
 */
#include "ProfileTest.h"
#include "engine/controls/Draggable.h"
#include "kit/Navigation.h"
#include "race/horse/BaseHorseController.h"
#include "routes/ProfileRoutes.h"
#include "stage/HorseFigure.h"

using HorseProfileTest = ProfileTest;

TEST_F(HorseProfileTest, ShowsWhoTheHorseIsAndWhatItHasWon) {
    horse.name = "<b>Bold";
    horse.career = {.total_number_of_races = 3, .win_count = 1, .first_count = 1, .second_count = 1};
    Visit();
    // Tags in a horse's name are escaped and shown as text; only the colour around the guild's tag
    // takes effect.
    EXPECT_EQ(Read("horse.m_textHorseName"), "<color=#feeb34>[MRN] </color>" + RichText::Escape("<b>Bold"));
    EXPECT_EQ(Read("horse.m_textUserLevel"), "Level 7");
    EXPECT_EQ(Read("horse.m_textCareer"), "<color=#d67f25>3   </color><color=#22b539>1/1/0</color>");
    // 1 win in 3 races is 33.33%, and 1 first and 1 second place make 66.67%. Without races there
    // is nothing to divide by, and --- is shown.
    EXPECT_EQ(Read("horse.m_textHorseWinRate"), "<color=#23b938>33.33% - 66.67%</color>");
    EXPECT_TRUE(Shows("objIconNewRecord"));
    EXPECT_FALSE(Shows("m_borrowIcon") || Shows("m_imgHorseInactive") || Shows("tfmLoadingPanel"));

    horse.own_status = "LENDING";
    horse.career = {};
    AnswerAbout(*game->http, horse);
    Press("m_btnRefresh");
    EXPECT_EQ(Read("horse.m_textHorseWinRate"), "<color=#23b938>---</color>");
    EXPECT_TRUE(Shows("m_borrowIcon"));
    EXPECT_FALSE(Can("horse.m_btnExp") || Can("horse.m_btnEditHorseName"));
}

TEST_F(HorseProfileTest, WithoutAHorseTheSceneGoesHome) {
    VisitHorse(*game, 0);
    Run(4);
    EXPECT_EQ(Scene(), "MainMenu");
    // The scene is opened directly, with no horse asked for. It has to go home by itself and must
    // not leave the overlay lying over the menu.
    App().ChangeScene("Profile");
    Run(8);
    EXPECT_EQ(Scene(), "MainMenu");
    EXPECT_TRUE(FadeAnimation::Instance()->IsIdle());
}

TEST_F(HorseProfileTest, AHorseThatDidNotComeCanBeAskedForAgain) {
    // The preloaded horse has another id, so it is left where it is and horse 2 is asked for.
    App().PreloadedHorseDetail = std::make_shared<HorseDetailData>(SampleHorse(5));
    VisitHorse(*game, 2);
    EXPECT_TRUE(App().PreloadedHorseDetail);
    EXPECT_TRUE(Shows("tfmLoadingPanel"));
    game->http->Find("/horse/2")->Answer(400, R"({"message":"Not now"})");
    Run(1);
    EXPECT_EQ(Message(), "Information: Not now");
    EXPECT_FALSE(Shows("tfmLoadingPanel") || Can("horse.m_btnExp"));

    Press("m_btnOk");
    AnswerAbout(*game->http, horse);
    Press("m_btnRefresh");
    EXPECT_TRUE(Can("horse.m_btnExp"));
}

TEST_F(HorseProfileTest, ADragTurnsTheHorseWhileItStands) {
    Visit();
    auto& turntable = On<Draggable>("turntable");
    turntable.Begin({900, 500});
    turntable.Move({1000, 700});
    turntable.End();
    // The drag went 100 across and 200 down. It ends in a turn of 40 degrees, and the way down
    // must not tilt the horse.
    const QVector3D turn = ProfileController::Instance->Horse().transform.place.GetEuler();
    EXPECT_NEAR(turn.y(), 40, 0.01);
    EXPECT_NEAR(turn.x(), 0, 0.01);
    Run(1);
    EXPECT_EQ(ProfileController::Instance->Horse().figure.anim.GetNumber("speed"), 0);
}

TEST_F(HorseProfileTest, EnergyIsCountedDownAndReadAnewWithoutTouchingThePoints) {
    // 10.5 seconds in milliseconds: 5 are still shown after the visit and 4 more seconds, and 6
    // seconds later the time is up.
    horse.remaining_time_to_next_energy = 10'500;
    Visit();
    const int visits = Count("/horse/2");
    On<Button>("horse.stats.SPEED.m_btnAdd").Press();
    horse.current_energy = 81;
    horse.remaining_time_to_next_energy = 0;
    AnswerAbout(*game->http, horse);
    Run(4);
    EXPECT_EQ(Read("horse.energy.m_textCountDownEnergy"), "00:00:05");
    EXPECT_TRUE(Can("horse.energy.btnAddMoreEnergy"));
    Run(6);
    EXPECT_EQ(Read("horse.energy.m_textCountDownEnergy"), "");
    EXPECT_EQ(On<Image>("horse.energy.m_imgEnergy").Fill(), 1);
    EXPECT_FALSE(Can("horse.energy.btnAddMoreEnergy"));
    EXPECT_EQ(Read("horse.energy.m_textEnergy"), "81/100");
    // The point added before is still there, though the horse was read again for its energy.
    EXPECT_EQ(Read("horse.stats.m_textUsingPoints"), "Using : 1");
    EXPECT_EQ(Count("/horse/2"), visits + 1);
    game->Background(600);
    Run(1);
    EXPECT_EQ(Count("/horse/2"), visits + 2);
}

TEST_F(HorseProfileTest, BackAsksOnlyAboutUnsavedPointsAndNeedsTheNetwork) {
    Visit();
    Press("horse.stats.IQ.m_btnAdd");
    Press("m_btnBack");
    EXPECT_EQ(Message(), "Information: Your changes will not be saved. \nContinue?");
    // Leaving needs the network even after the player has agreed, so the profile stays open and
    // the point isn't lost.
    game->phone->online = false;
    Press("m_btnOk");
    EXPECT_EQ(Message(), "Information: Disconnect, please try again.");
    Press("m_btnOk");
    EXPECT_EQ(Scene(), "Profile");

    game->phone->online = true;
    Press("horse.stats.IQ.m_btnRemove");
    Press("m_btnBack");
    Run(2);
    EXPECT_EQ(Count("/user/horses"), 1);  // the player's profile is open again
}

TEST_F(HorseProfileTest, QuittingForgetsTheSignIn) {
    Visit();
    Press("m_btnQuit");
    Press("m_btnOk");
    EXPECT_TRUE(game->phone->hasQuit);
    EXPECT_FALSE(game->secrets->values.contains("tn_login_info"));
}

// Points

TEST_F(HorseProfileTest, PointsAreSharedOutAndSavedAtOnce) {
    horse.stats_point_remain = 3;
    horse.list_horse_stats[0].stat_rank = "A";  // SPEED, 48
    Visit();
    EXPECT_EQ(Read("horse.stats.m_textRemainingPoints"), "Point: 3");
    EXPECT_FALSE(Can("horse.stats.m_btnSavePoint") || Can("horse.stats.SPEED.m_btnRemove"));

    Press("horse.stats.SPEED.m_btnAdd");
    EXPECT_EQ(Read("horse.stats.SPEED.m_textLevel"), "C");
    EXPECT_EQ(On<Text>("horse.stats.SPEED.m_textLevel").Colour(), Qt::red);
    Press("horse.stats.SPEED.m_btnRemove");
    EXPECT_EQ(Read("horse.stats.SPEED.m_textLevel"), "A");  // of two ranges the later
    EXPECT_FALSE(On<Text>("horse.stats.SPEED.m_textPoint").Colour().isValid());

    for (const QString stat : {"IQ", "SPEED", "SPEED"}) Press("horse.stats." + stat + ".m_btnAdd");
    EXPECT_EQ(Read("horse.stats.m_textRemainingPoints"), "Point : 0");
    EXPECT_EQ(Read("horse.stats.m_textUsingPoints"), "Using : 3");
    EXPECT_FALSE(Can("horse.stats.MUSCLE.m_btnAdd"));

    Answer("/update-stats", "{}");
    Press("horse.stats.m_btnSavePoint");
    Press("m_btnOk");
    // The body sums up the points of each stat in the order of the stats and not of the taps:
    // SPEED with 2 comes before IQ with 1, although IQ was tapped first.
    EXPECT_EQ(game->http->Find("/update-stats")->body,
              R"([{"stats_type":"SPEED","point":2},{"stats_type":"IQ","point":1}])");
    EXPECT_EQ(Toast(), "Update stats point successful!");
    EXPECT_EQ(Read("horse.stats.m_textUsingPoints"), "Using: 0");
    EXPECT_TRUE(Shows("horse.vfxStatsUp"));
    Run(2);
    EXPECT_FALSE(Shows("horse.vfxStatsUp"));
}

TEST_F(HorseProfileTest, RanksThatWereLostFollowThePointsOnceTheyAreThere) {
    horse.stats_point_remain = 3;
    horse.list_horse_stats[0].stat_rank = "A";
    AnswerAbout(*game->http, horse);
    // The table of ranks is held back and then fails twice. Without it the level keeps the rank
    // that came with the horse, A; once the table is there, the added point gives C.
    game->http->Never("/horse-stats");
    VisitHorse(*game, horse.id);
    game->http->Find("/horse-stats")->Fail();
    Run(1);
    Press("m_btnOk");
    Press("horse.stats.SPEED.m_btnAdd");
    EXPECT_EQ(Read("horse.stats.SPEED.m_textLevel"), "A");
    AnswerAbout(*game->http, horse);
    game->http->Find("/horse-stats")->Answer(500);  // the second one fails, too
    Run(5);
    EXPECT_EQ(Read("horse.stats.SPEED.m_textLevel"), "C");
}

TEST_F(HorseProfileTest, NoPointIsAddedAboveAHundredOrDuringARace) {
    horse.list_horse_stats[0].current_value = 100;
    horse.in_race_live = true;
    Visit();
    EXPECT_FALSE(Can("horse.stats.SPEED.m_btnAdd"));
    // These buttons can still be pressed during a race but lead to a warning: no point is added
    // and no fee is asked for.
    for (const QString button : {"horse.stats.IQ.m_btnAdd", "horse.m_btnResetHorseStatsPoint"}) {
        Press(button);
        EXPECT_EQ(Message(),
                  "WARNING: This horse is currently in race.\nPlease wait until that race is over.");
        Press("m_btnOk");
    }
    EXPECT_EQ(Read("horse.stats.m_textUsingPoints"), "Using: 0");
    EXPECT_EQ(Count("/fee-for-reset-point"), 0);
}

TEST_F(HorseProfileTest, RefusedPointsStayButCantBeSentAgain) {
    Visit();
    Press("horse.stats.IQ.m_btnAdd");
    Press("horse.stats.m_btnSavePoint");
    Press("m_btnOk");
    // A 400 is a clear no, so the same points would only be refused again. Another choice of
    // points frees the button.
    game->http->Find("/update-stats")->Answer(400);
    Run(1);
    Press("m_btnOk");
    EXPECT_FALSE(Can("horse.stats.m_btnSavePoint"));
    EXPECT_EQ(Read("horse.stats.m_textUsingPoints"), "Using: 1");
    Press("horse.stats.IQ.m_btnAdd");
    EXPECT_TRUE(Can("horse.stats.m_btnSavePoint"));
}

TEST_F(HorseProfileTest, PointsWhoseAnswerWasLostAreNotSpentTwice) {
    Visit();
    Press("horse.stats.IQ.m_btnAdd");
    Press("horse.stats.m_btnSavePoint");
    Press("m_btnOk");
    // The horse is changed before the answer gets lost, so the reading that follows finds one
    // point less. That is how the profile can tell that the save went through.
    const int left = --horse.stats_point_remain;  // the server has booked it
    AnswerAbout(*game->http, horse);
    game->http->Find("/update-stats")->Fail();
    Run(2);
    EXPECT_EQ(Popup(), "") << "who sees that they are saved isn't told to try again";
    EXPECT_FALSE(Can("horse.stats.m_btnSavePoint"));
    EXPECT_EQ(Read("horse.stats.m_textRemainingPoints"), QString("Point: %1").arg(left));
}

TEST_F(HorseProfileTest, PointsWaitForAHorseThatWasLostAsWell) {
    Visit();
    Press("horse.stats.IQ.m_btnAdd");
    Press("horse.stats.m_btnSavePoint");
    Press("m_btnOk");
    // Now the horse can't be read either, and whether the point is booked stays open. Until that
    // is settled, saving must not send a second request; within 31 seconds the horse is read again
    // without a tap.
    Refuse("/horse/" + QString::number(horse.id), 500);
    game->http->Find("/update-stats")->Fail();
    Run(2);
    while (!Popup().isEmpty()) Press("m_btnOk");
    Press("horse.stats.IQ.m_btnAdd");
    Press("horse.stats.m_btnSavePoint");
    while (!Popup().isEmpty()) Press("m_btnOk");
    EXPECT_EQ(Count("/update-stats"), 1);

    const int left = --horse.stats_point_remain;  // the server has booked one
    AnswerAbout(*game->http, horse);
    Run(31);
    EXPECT_EQ(Read("horse.stats.m_textRemainingPoints"), QString("Point: %1").arg(left));
}

TEST_F(HorseProfileTest, PointsThatNeverLeftTheDeviceCanBeSavedAgainAtOnce) {
    Visit();
    Press("horse.stats.IQ.m_btnAdd");
    Press("horse.stats.m_btnSavePoint");
    Press("m_btnOk");
    game->http->offline = true;
    // Passing false says that the request didn't leave the device. Nothing can have been booked
    // then, so the points may be sent again without reading the horse first.
    game->http->Find("/update-stats")->Fail(false);
    Run(2);
    Press("m_btnOk");
    Press("horse.stats.m_btnSavePoint");
    Press("m_btnOk");
    EXPECT_EQ(Count("/update-stats"), 2);
}

TEST_F(HorseProfileTest, SavedPointsAreNotSavedAgainBeforeTheHorseHasComeAnew) {
    Visit();
    Answer("/update-stats", "{}");
    // The save succeeds but the horse stays unread, so the balance on the screen is out of date
    // and can't be spent from.
    game->http->Never("/horse/" + QString::number(horse.id));
    Press("horse.stats.IQ.m_btnAdd");
    Press("horse.stats.m_btnSavePoint");
    Press("m_btnOk");
    Press("horse.stats.IQ.m_btnAdd");
    EXPECT_FALSE(Can("horse.stats.m_btnSavePoint"));

    --horse.stats_point_remain;
    game->http->Find("/horse/" + QString::number(horse.id))
        ->Answer(200, WriteRecord(HorseDetailResponse{200, horse}));
    Press("horse.stats.IQ.m_btnAdd");
    // 1 and not more: the horse's arrival has cleared both what was saved and what was tapped
    // while waiting.
    EXPECT_EQ(Read("horse.stats.m_textUsingPoints"), "Using : 1");
    EXPECT_TRUE(Can("horse.stats.m_btnSavePoint"));
}

TEST_F(HorseProfileTest, PointsThatTheServerNeverGotStay) {
    // 0 stands for a lost answer and 500 for a server error. In both rounds the horse read
    // afterwards still has all its points, so the chosen ones stay and can be saved.
    for (const int status : {0, 500}) {
        Visit();
        Press("horse.stats.IQ.m_btnAdd");
        Press("horse.stats.IQ.m_btnAdd");
        const QString shown = Read("horse.stats.IQ.m_textPoint");
        Press("horse.stats.m_btnSavePoint");
        // Nothing has been sent in this round yet: the warning comes from the answer that was lost
        // in the first.
        if (status == 500) {
            EXPECT_TRUE(Message().contains("may have succeeded")) << "no balance tells of points";
            Press("m_btnOk");
            Press("horse.stats.m_btnSavePoint");
        }
        Press("m_btnOk");
        const auto save = game->http->Find("/update-stats");
        status ? save->Answer(status) : save->Fail();
        Run(2);
        Press("m_btnOk");
        EXPECT_EQ(Read("horse.stats.IQ.m_textPoint"), shown) << status;
        EXPECT_EQ(Read("horse.stats.m_textUsingPoints"), "Using: 2") << status;
        EXPECT_TRUE(Can("horse.stats.m_btnSavePoint")) << status;

        Press("m_btnRefresh");  // whoever reads the horse anew begins anew
        EXPECT_EQ(Read("horse.stats.m_textUsingPoints"), "Using: 0") << status;
        Run(50);
    }
}

// Level

TEST_F(HorseProfileTest, ALevelNeedsExperienceAndMoney) {
    // Level 8 needs 700, so 650 lacks 50. The balance covers a fee of 1250 but not one of 1250.5,
    // so the last case is the only one with both.
    const struct {
        int experience;
        float fee;
        bool isPossible;
        QString note;
    } cases[]{{650, 70, false, "To increase level 8, you need more <color=#27D217>50</color> Exp"},
              {700, 1250.5, false, "You already have enough Exp to level up"},
              {700, 1250, true, "You already have enough Exp to level up"}};
    Visit();
    for (const auto& c : cases) {
        horse.level.total_exp = c.experience;
        AnswerAbout(*game->http, horse);
        Answer("/fee-for-horse-level-up/2", WriteRecord(HorseFeeResponse{200, {true, c.fee}}));
        Press("m_btnRefresh");
        Press("horse.m_btnExp");
        EXPECT_EQ(Read("m_textNote"), c.note);
        EXPECT_EQ(Can("m_btnLevelUp"), c.isPossible) << c.fee;
    }
    Press("m_btnLevelUp");
    EXPECT_EQ(Message(), "LEVEL UP: You need to pay 1250 ORVA to upgrade.\nOK?");
    // Set before the payment, because the horse is read again after it. At level 30 the button
    // opens a message instead of the window, as there is no next level to buy.
    horse.level.level = 30;
    AnswerAbout(*game->http, horse);
    Answer("/level-up", "{}");
    Press("m_btnOk");
    EXPECT_EQ(Toast(), "Level up succesful!");
    EXPECT_TRUE(Shows("horse.vfxLevelUp"));
    Press("horse.m_btnExp");
    EXPECT_EQ(Message(), "Your Level: You have reached the max level for now!");
}

TEST_F(HorseProfileTest, AfterALostAnswerTheNextLevelIsOfferedAtItsOwnPrice) {
    horse.level.total_exp = 700;
    AnswerAbout(*game->http, horse);
    Answer("/fee-for-horse-level-up/2", WriteRecord(HorseFeeResponse{200, {true, 70}}));
    Visit();
    Press("horse.m_btnExp");
    Press("m_btnLevelUp");
    Press("m_btnOk");
    // The horse can't be read after the lost answer, so the window shows the old level at first.
    // When the server answers again, the open window takes on the new level and its price of 85,
    // and no second payment is sent.
    Refuse("/horse/" + QString::number(horse.id), 502);
    game->http->Find("/level-up")->Fail();
    Run(2);
    Press("m_btnOk");
    Press("horse.m_btnExp");
    EXPECT_EQ(Read("m_textLevel"), QString::number(horse.level.level));

    ++horse.level.level;  // the server has raised it
    AnswerAbout(*game->http, horse);
    Answer("/fee-for-horse-level-up/2", WriteRecord(HorseFeeResponse{200, {true, 85}}));
    Run(10);
    EXPECT_EQ(Popup(), "ExpPopup");
    EXPECT_EQ(Read("m_textLevel"), QString::number(horse.level.level));
    EXPECT_EQ(Read("m_txtEHtcCost"), "85");
    EXPECT_EQ(Count("/level-up"), 1);
}

// Name

TEST_F(HorseProfileTest, ANameIsCheckedAsItIsTyped) {
    // One warning is shown at a time: "a-" is too short as well but is told off for its character.
    // A space at the end passes while typing, as another word may follow, and is refused on OK.
    const std::pair<QString, QString> cases[]{{"", "Horse name must between 3-20 characters"},
                                              {"ab", "Horse name must between 3-20 characters"},
                                              {" abc", "You can't use space before or after horse's name"},
                                              {"ab  c", "You can't use more than one space between text"},
                                              {"a-", "Horse name cannot contain special characters"},
                                              {"abc ", ""}};
    Visit();
    Press("horse.m_btnEditHorseName");
    EXPECT_EQ(Read("m_txtOKText"), "12.5<sprite=0>");
    for (const auto& [name, warning] : cases) {
        Type("m_inputName", name);
        EXPECT_EQ(Read("m_warning"), warning) << qPrintable(name);
        EXPECT_EQ(Can("m_btnOk"), warning.isEmpty()) << qPrintable(name);
    }
    Press("m_btnOk");
    EXPECT_EQ(Read("m_warning"), "You can't use space before or after horse's name");
    EXPECT_EQ(Count("/validate-horse-name"), 0);
}

TEST_F(HorseProfileTest, ANameIsPaidForOnlyOnceTheServerHasAcceptedIt) {
    Visit();
    Press("horse.m_btnEditHorseName");
    Type("m_inputName", "Taken");
    // The server checks the name before the price is confirmed, so a refused one ends here with
    // the server's own words.
    Refuse("/validate-horse-name", 400, R"({"message":"Taken already"})");
    Press("m_btnOk");
    EXPECT_EQ(Read("m_warning"), "Taken already");

    Type("m_inputName", "Free One");
    Answer("/validate-horse-name", "{}");
    Answer("/update-name", "{}");
    Press("m_btnOk");
    EXPECT_EQ(Message(), "CONFIRM: You need to pay 12.5 ORVA to continue.\n OK?");
    Press("m_btnOk");
    EXPECT_TRUE(game->http->Find("/update-name")->body.contains(R"("Free One")"));
    EXPECT_EQ(Toast(), "Change horse name successfully!");
    EXPECT_EQ(Count("/horse/2"), 2);
}

// Reset

TEST_F(HorseProfileTest, AResetIsOrderedOnlyAtTheFeeThatWasConfirmed) {
    // Sets the fee that the next reading returns and then confirms. Each confirmation reads the
    // fee anew and orders only if it is still the one that the question named.
    const auto confirmAt = [this](const QString& currency, double fee) {
        Answer("/fee-for-reset-point",
               WriteRecord(ResetHorseStatsPointFeeResponse{200, {{currency, fee}, {}}}));
        Press("_btnConfirm");
    };
    Visit();
    Answer("/reset-stats", "{}");
    Press("horse.m_btnResetHorseStatsPoint");
    EXPECT_EQ(Read("_textButtonConfirm"), "30<sprite=0>");
    Press("_btnConfirm");

    // Still 30, but in another currency, which counts as a change. Later 81 is more than the
    // player has, and 80 can be paid but has to be confirmed as a new amount; only the second 80
    // is ordered.
    confirmAt("TALIN_NEW", 30);
    EXPECT_EQ(Read("_textTitle"), "RESET HORSE'S STAT POINTS");
    EXPECT_EQ(Read("_textWarning"), "Payment currency has been updated.\nPlease try again!");
    Press("_btnConfirm");
    confirmAt("TALIN_NEW", 81);
    EXPECT_EQ(Read("_textWarning"), "You don't have enough 81<sprite=1>  to perform this action!");
    confirmAt("TALIN_NEW", 80);
    EXPECT_EQ(Read("_textContent"), "You need to pay 80<sprite=1>  to continue.\n\nAre you sure?");
    EXPECT_FALSE(Shows("_textWarning"));
    EXPECT_EQ(Count("/reset-stats"), 0);

    confirmAt("TALIN_NEW", 80);
    EXPECT_EQ(Count("/reset-stats"), 1);
    EXPECT_EQ(Message(), "Information: You have reset your horse's points successfully");
}

TEST_F(HorseProfileTest, AResetThatMayBeDoneIsNotOfferedAgainBeforeTheTruthIsKnown) {
    Visit();
    game->http->Never("/reset-stats");
    Press("horse.m_btnResetHorseStatsPoint");
    // The first press leads to the question and the second one orders.
    for (int agreed = 0; agreed < 2; ++agreed) Press("_btnConfirm");
    // The player's items are not answered, so it stays open whether the lost reset was done.
    game->http->Never("/user/user-items");
    game->http->Find("/reset-stats")->Fail();
    Run(1);
    Press("m_btnOk");
    Press("horse.m_btnResetHorseStatsPoint");
    EXPECT_EQ(Popup(), "LoadingPopup") << "a question would outlast the doubt";
}

TEST_F(HorseProfileTest, AResetThatIsCancelledWhileItsFeeIsReadIsNotOrdered) {
    Visit();
    Press("horse.m_btnResetHorseStatsPoint");
    Press("_btnConfirm");
    game->http->Never("/fee-for-reset-point");
    Press("_btnConfirm");
    Press("_btnCancel");
    // The fee is unchanged, so this answer would have led to the order if the player hadn't
    // cancelled before it came.
    game->http->Find("/fee-for-reset-point")
        ->Answer(200, WriteRecord(ResetHorseStatsPointFeeResponse{200, {{"ORVA_NEW", 30}, {}}}));
    Run(1);
    EXPECT_EQ(Count("/reset-stats"), 0);
}

// The guild's window

TEST_F(HorseProfileTest, TheGuildsWindowHandsBackTheHorseAsLastLoaded) {
    // Tells two things apart: the optional says whether the callback came, and the pointer in it
    // whether there was a horse to hand back.
    std::optional<std::shared_ptr<HorseDetailData>> returned;
    const auto open = [&] {
        auto properties = std::make_shared<MyHorseInfoWindowProperties>();
        properties->HorseId = horse.id;
        properties->CloseCallback = {&App(), [&](std::shared_ptr<HorseDetailData> last) { returned = last; }};
        OpenMenuWindow(ScreenIds::MyHorseInfoWindow, properties);
        Run(1);
    };
    horse.guild = {};
    horse.name = "Thunder Over The Valleys!";
    AnswerAbout(*game->http, horse);
    open();
    // The name is cut to 20 characters, the dots included, and without a guild there is no tag in
    // front.
    EXPECT_EQ(Read("horse.m_textHorseName"), "Thunder Over The ...");
    Press("horse.stats.IQ.m_btnAdd");
    Press("_btnBack");
    EXPECT_EQ(Popup(), "");
    // The added point was not saved, so all 5 are handed back. Unlike the profile, this window
    // asks nothing before it drops the point.
    EXPECT_EQ(returned.value()->stats_point_remain, 5);

    Refuse("/horse/2", 400, R"({"message":"Gone"})");
    open();
    EXPECT_EQ(Message(), "Information: Gone");
    Press("m_btnOk");
    Press("_btnBack");
    // Null after a failed reading. The horse of the first opening was still in returned, so this
    // also shows that the callback came again.
    EXPECT_FALSE(returned.value());
}
