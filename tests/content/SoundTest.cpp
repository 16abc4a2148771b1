/*
 * Plays music and effects into a faked audio device and reads back what its sources were given.
 * The volumes come from the saved preferences, running the game moves the fades on, and EndClip
 * pretends that a clip has run out. Screen music, race music and the countdown share one source,
 * which is why several tests start one while another is still playing or fading.
 */
#include <gtest/gtest.h>

#include "base/Broadcast.h"
#include "content/UISoundManager.h"
#include "content/sound/MusicManager.h"
#include "engine/controls/Button.h"
#include "spare/sound/MusicUI.h"
#include "support/TestGame.h"

using namespace Trovenna;

namespace {

struct SoundTest : testing::Test {
    SoundTest() {
        // The manager already exists when this body runs, so the frame that follows is needed for
        // the new volumes.
        game.preferences->values = {{"KeyMusic", 0.8}, {"Sound", 0.5}};
        game.Frame();
    }
    const QString& Clip() { return music.clip; }
    // The manager learns of the end only in a frame, by looking at the state of the source.
    void EndClip() {
        music.state = AudioSource::Stopped;
        game.Frame();
    }

    TestGame game;
    UISoundManager& sounds = game.Add<UISoundManager>();
    // Source 0 plays the music of this manager and source 1 its effects. They are reached through
    // game.audio after sounds is set up, so the order of these members matters.
    TestAudio::Source& music = *game.audio->sources[0];
    TestAudio::Source& effects = *game.audio->sources[1];
};

const QString Turf0 = "qrc:/assets/sounds/race/turf_0/";

}  // namespace

TEST_F(SoundTest, NothingIsHeardUntilAVolumeIsSet) {
    game.preferences->values.clear();
    // A missing volume counts as 0, not as full.
    sounds.OnChangeVolume();
    EXPECT_EQ(music.volume, 0);
    EXPECT_EQ(effects.volume, 0);
    game.preferences->Set("Sound", 0.3);
    sounds.OnChangeVolume();
    EXPECT_EQ(effects.volume, 0.3);
}

TEST_F(SoundTest, ScreensCrossFadeTheirMusic) {
    sounds.SwichMusic("Menu");
    game.Run(0.5);
    EXPECT_LT(music.volume, 0.8);
    // The old clip stays for the fade out; the new one is put in between 0.5 and 1.1 seconds.
    EXPECT_EQ(Clip(), "");
    game.Run(0.6);
    EXPECT_EQ(Clip(), "qrc:/assets/sounds/music/Menu.ogg");
    EXPECT_TRUE(music.loop);
    game.preferences->Set("KeyMusic", 0.2);  // the player turns it down while it comes in
    // The fade has to end at the volume saved by then, 0.2, and not at the 0.8 that held when it
    // began.
    game.Run(1.1);
    EXPECT_DOUBLE_EQ(music.volume, 0.2);
}

TEST_F(SoundTest, TheLastOfSeveralSwitchesWins) {
    sounds.SwichMusic("Menu");
    game.Run(0.5);
    sounds.SwichMusic("Rank");
    // A name without music is passed over and doesn't cancel the switch to Rank.
    sounds.SwichMusic("Unknown");
    game.Run(3);
    EXPECT_EQ(Clip(), "qrc:/assets/sounds/music/Rank.ogg");
    EXPECT_DOUBLE_EQ(music.volume, 0.8);
}

TEST_F(SoundTest, EveryControlClicks) {
    struct Screen : Component {
        Button button{this, "button"};
    };
    Screen& screen = game.Add<Screen>();
    // The button isn't connected to anything here; pressing it is enough for the click. The
    // unknown name below adds no effect.
    screen.button.Press();
    sounds.SoundClick("noti");
    sounds.SoundClick("unknown");
    EXPECT_EQ(effects.effects,
              (QStringList{"qrc:/assets/sounds/effects/click.ogg", "qrc:/assets/sounds/effects/noti.ogg"}));
}

TEST_F(SoundTest, TheRaceMusicFollowsFieldAndCode) {
    struct Case {
        bool special;
        const char* field;
        const char* code;
        const char* folder;
    };
    // The number in the code counts from 1 and the folders from 0, so BGM_2 leads to turf_1; the
    // prefix may be absent. A number that is unknown or can't be read falls back to 0. For a
    // special race, BGM_1 follows the field and BGM_2 leads to special_random.
    for (const Case& c : std::initializer_list<Case>{
             {false, "TURF", "BGM_1", "turf_0"},
             {false, "TURF", "BGM_2", "turf_1"},
             {false, "DIRT", "2", "dirt_1"},
             {false, "DIRT", "BGM_99", "dirt_0"},  // music that this version doesn't have
             {false, "DIRT", "BGM_x", "dirt_0"},
             {true, "DIRT", "BGM_1", "special_dirt"},
             {true, "TURF", "BGM_1", "special_turf"},
             {true, "DIRT", "BGM_2", "special_random"},
         }) {
        sounds.InitBMGByFieldType(c.special, c.field, c.code);
        EXPECT_EQ(sounds.GetAudioClip("Win"), QString("qrc:/assets/sounds/race/%1/Win.ogg").arg(c.folder))
            << c.code;
    }
    sounds.InitBMGByFieldType(false, "TURF", "");
    // Without a code the choice of folder is left open, so only its kind is checked. The
    // underscore matters: special_turf would not match.
    EXPECT_TRUE(sounds.GetAudioClip("Win").contains("turf_"));
}

TEST_F(SoundTest, TheIntroGoesOverIntoItsLoopWhenItHasEnded) {
    sounds.InitBMGByFieldType(false, "TURF", "BGM_1");
    sounds.PlayInGameMusic("Intro", false);
    // Pausing also stops the source, so a manager that looked only for silence would go on to the
    // loop here.
    sounds.StopSound(true, true);  // maintenance: a paused intro hasn't ended
    game.Frame();
    EXPECT_EQ(Clip(), Turf0 + "Intro.ogg");
    sounds.ResumeSound();
    EndClip();
    EXPECT_EQ(Clip(), Turf0 + "Intro-loop.ogg");
    EXPECT_TRUE(music.loop);

    sounds.PlayInGameMusic("InGame", false);
    // Emptying the clip makes a restart visible: if the second call played InGame anew, the name
    // would be back.
    music.clip.clear();
    sounds.PlayInGameMusic("InGame", false);  // goes on
    EXPECT_EQ(Clip(), "");
    // The loop is found although the source's clip is empty, so it depends on the track that was
    // asked for.
    EndClip();
    EXPECT_EQ(Clip(), Turf0 + "InGame-loop.ogg");
}

TEST_F(SoundTest, ARaceAfterTheMenuStartsWithItsIntroAgain) {
    sounds.InitBMGByFieldType(false, "TURF", "BGM_1");
    sounds.PlayInGameMusic("Intro", false);
    sounds.SwichMusic("Menu");
    game.Run(2.1);
    // The menu has replaced the intro meanwhile, so this must not be taken for a track that is
    // still going on.
    sounds.PlayInGameMusic("Intro", false);
    EXPECT_EQ(Clip(), Turf0 + "Intro.ogg");
}

TEST_F(SoundTest, ARaceThatBeginsWhileTheMusicChangesKeepsItsOwn) {
    sounds.InitBMGByFieldType(false, "TURF", "BGM_1");
    sounds.SwichMusic("Race");
    game.Run(0.7);
    // At 0.7 seconds the switch is still fading out. The race has to drop it and bring the volume
    // back to 0.8, or Intro would be replaced or stay too quiet.
    sounds.PlayInGameMusic("Intro", false);
    game.Run(2);
    EXPECT_EQ(Clip(), Turf0 + "Intro.ogg");
    EXPECT_DOUBLE_EQ(music.volume, 0.8);
}

TEST(Sound, ASetWithoutAnIntroBeginsWithTheLoop) {
    TestGame game;
    // This set has just the loop, so asking for Intro must pass over the missing clip and start
    // the loop at once.
    auto& sounds = game.Add<UISoundManager>(Json::Parse(
        R"({"normalTurfBGMConfig": {"0": {"audioConfig": [{"m_name": "Intro-loop", "m_clip": "loop"}]}}})"));
    sounds.InitBMGByFieldType(false, "TURF", "BGM_1");
    sounds.PlayInGameMusic("Intro", false);
    EXPECT_EQ(game.audio->sources[0]->clip, "qrc:/assets/loop");
    EXPECT_TRUE(game.audio->sources[0]->loop);
}

TEST_F(SoundTest, TheCountdownIsSilentInsideTheMenu) {
    sounds.PlayCountDownMusic("Count3");
    EXPECT_EQ(Clip(), "qrc:/assets/sounds/countdown/Count3.ogg");
    EXPECT_FALSE(music.loop);
    game.Add<Broadcast>(Broadcast::InMenu);
    sounds.PlayCountDownMusic("Count2");
    // The call in the menu is ignored; the clip from before stays.
    EXPECT_EQ(Clip(), "qrc:/assets/sounds/countdown/Count3.ogg");
}

TEST(Sound, ABroadcastPlaysAloud) {
    TestGame game;
    game.Add<Broadcast>(Broadcast::Alone);
    game.Add<UISoundManager>();
    // No volume is saved here, which would mean silence otherwise; a broadcast alone gets full
    // volume.
    game.Frame();
    EXPECT_EQ(game.audio->sources[0]->volume, 1);
    EXPECT_EQ(game.audio->sources[1]->volume, 1);
}

TEST(Sound, ObjectsOfASceneMakeTheirOwnSounds) {
    struct Screen : Component {
        Button button{this, "button"};
    };
    const auto addScreen = [](Object& object) {
        object.Add<Screen>();
        object.Add<MusicUI>().playType = MusicUI::OnClick;
        object.AddChild("popup").Add<MusicUI>();
    };
    TestGame game;
    game.world.scenes.Active().Add("early", addScreen);  // before there is a manager
    MusicManager& manager = game.Add<MusicManager>();
    game.world.scenes.Active().Add("screen", addScreen).Get<Screen>()->button.Press();
    // With this manager the sources are the other way round: 0 takes the effects and 1 the music.
    EXPECT_EQ(game.audio->sources[0]->effects.size(), 2);

    // Also unlike the other manager, it starts at full volume when nothing is saved.
    EXPECT_EQ(manager.MusicVolume(), 1);
    manager.SetMusicVolume(0);
    EXPECT_EQ(manager.MusicVolume(), 0);
    EXPECT_EQ(game.audio->sources[1]->volume, 0);
}
