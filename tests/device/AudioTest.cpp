/*
 * Checks the sound mixer value by value and the audio sources on top of it by their states. The
 * mixer moves on only as it is read, so those tests need neither a sound device nor a clock. The
 * source tests play short clips and wait in real time until they end.
 */
#include <gtest/gtest.h>

#include <QElapsedTimer>

#include "WaitFor.h"
#include "engine/Log.h"
#include "engine/device/qt/GameAudio.h"
#include "engine/device/qt/Mixer.h"

using engine::AudioSource;

namespace {

const QString Click = "qrc:/assets/sounds/effects/click.ogg";  // 0.07 s long
// Counted per channel: reading this many samples gives two values for each, 4480 in all.
constexpr int ClickLength = 2240;                              // in samples

/// The samples of a clip, as they sound on their own.
std::vector<qint16> Play(const QString& clip, bool loop, int count) {
    // A mixer of its own and full volume, so nothing else is mixed in and the values can serve as
    // the measure for other tests.
    engine::Mixer mixer;
    mixer.Add(std::make_shared<engine::Sound>(clip, loop, 1));
    return mixer.Read(count);
}

TEST(MixerTest, LoopsWithoutAGap) {
    const std::vector<qint16> once = Play(Click, false, 3 * ClickLength);
    const std::vector<qint16> looped = Play(Click, true, 3 * ClickLength);
    ASSERT_EQ(looped.size(), 6 * ClickLength);
    // Makes sure that the clip isn't silent, since the comparisons below would also hold for
    // nothing but zeros.
    EXPECT_NE(std::vector(once.begin(), once.begin() + 2 * ClickLength),
              std::vector<qint16>(2 * ClickLength));
    // The looped clip repeats its first pass twice without a gap, while the one played once is
    // followed by silence.
    for (int i = 0; i < 2 * ClickLength; ++i) {
        ASSERT_EQ(looped[i], once[i]);
        ASSERT_EQ(looped[i + 2 * ClickLength], once[i]);
        ASSERT_EQ(looped[i + 4 * ClickLength], once[i]);
        ASSERT_EQ(once[i + 2 * ClickLength], 0);
    }
}

TEST(MixerTest, AddsSoundsUpWithoutOverflow) {
    engine::Mixer mixer;
    const auto add = [&](double volume) { mixer.Add(std::make_shared<engine::Sound>(Click, false, volume)); };
    const std::vector<qint16> once = Play(Click, false, ClickLength);
    add(0.25);
    add(0.5);
    const std::vector<qint16> mixed = mixer.Read(ClickLength);
    // The volumes add up to 0.75; the 2 leaves room for rounding.
    for (int i = 0; i < 2 * ClickLength; ++i) ASSERT_NEAR(mixed[i], 0.75 * once[i], 2);

    // The two sounds before have ended, so these 50 start together. Their sum goes far beyond 16
    // bits; if it wrapped round, a value would change its sign and its product with the single
    // clip would be negative.
    for (int i = 0; i < 50; ++i) add(1);
    const std::vector<qint16> loud = mixer.Read(ClickLength);
    for (int i = 0; i < 2 * ClickLength; ++i) ASSERT_GE(loud[i] * once[i], 0);
}

TEST(MixerTest, AfterAFreezeTheSoundsGoOnFromNow) {
    const QString music = "qrc:/assets/sounds/music/Menu.ogg";
    constexpr int second = engine::OggClip::Rate;
    const std::vector<qint16> heard = Play(music, true, 2 * second);
    // After either freeze the music goes on one second in, however long the freeze was. 10,000
    // hours are 36 million seconds, whose samples no longer fit into 32 bits.
    for (const auto frozen : {std::chrono::hours(1), std::chrono::hours(10'000)}) {
        engine::Mixer mixer;
        mixer.Add(std::make_shared<engine::Sound>(music, true, 1));
        mixer.PassOver(frozen);
        EXPECT_EQ(mixer.Read(second), std::vector(heard.begin() + 2 * second, heard.end()));
    }
}

/// Runs with whatever the machine has: the states must go on where there is no sound device, too.
class AudioTest : public testing::Test {
protected:
    bool Ends() {
        return WaitFor([this] { return source->GetState() == AudioSource::Stopped; });
    }

    // Declared before the source, so it is destroyed after it.
    engine::GameAudio audio;
    std::unique_ptr<AudioSource> source = audio.CreateSource();
};

TEST_F(AudioTest, AClipEndsAfterItsLength) {
    EXPECT_EQ(source->GetState(), AudioSource::Stopped);
    QElapsedTimer time;
    time.start();
    source->Play("qrc:/assets/sounds/countdown/Count3.ogg", false);
    EXPECT_EQ(source->GetState(), AudioSource::Playing);
    EXPECT_TRUE(Ends());
    // A lower bound alone, because a busy machine may take longer.
    EXPECT_GT(time.elapsed(), 200);
}

TEST_F(AudioTest, APausedClipDoesntEnd) {
    const auto other = audio.CreateSource();
    source->Play(Click, false);
    source->Pause();
    // Starts later and has the same length, so once it has ended the paused clip would have ended
    // too.
    other->Play(Click, false);
    EXPECT_TRUE(WaitFor([&] { return other->GetState() == AudioSource::Stopped; }));
    EXPECT_EQ(source->GetState(), AudioSource::Paused);
    source->Resume();
    EXPECT_TRUE(Ends());
    // Resuming a clip that has ended must not start it again.
    source->Resume();
    EXPECT_EQ(source->GetState(), AudioSource::Stopped);
}

TEST_F(AudioTest, EffectsLeaveTheClipAlone) {
    // Looped, so that it can't end by itself before the state is checked.
    source->Play(Click, true);
    source->PlayOnce(Click);
    EXPECT_EQ(source->GetState(), AudioSource::Playing);
    source->Stop();
    EXPECT_EQ(source->GetState(), AudioSource::Stopped);
}

TEST_F(AudioTest, AMissingClipOnlyLeavesALine) {
    QStringList log;
    engine::Log::SetListener([&](engine::Log::Level, const QString& text) { log << text; });
    source->Play("qrc:/assets/sounds/none.ogg", true);
    // A picture exists but can't be decoded as sound. It is treated like the absent clip: one line
    // in the log, and the source stays stopped.
    source->Play("qrc:/assets/icons/wallet/METAMASK.png", true);
    // The listener holds a reference to the local list, so it has to go before the test returns.
    engine::Log::SetListener(nullptr);
    EXPECT_EQ(source->GetState(), AudioSource::Stopped);
    EXPECT_EQ(log.size(), 2);
}

TEST(MixerTest, NothingMovesWhileTheGameIsInTheBackground) {
    engine::Mixer mixer;
    const auto sound = std::make_shared<engine::Sound>(Click, false, 1);
    mixer.Add(sound);
    mixer.SetSuspended(true);
    EXPECT_EQ(mixer.Read(ClickLength), std::vector<qint16>(2 * ClickLength));
    mixer.SetSuspended(false);
    // The clip begins with its first sample: the silence read meanwhile didn't use up any of it.
    EXPECT_EQ(mixer.Read(ClickLength), Play(Click, false, ClickLength));
}

}  // namespace
