/*
 * Fills race records by hand or from JSON and compares the values and texts that they give.
 */
#include <gtest/gtest.h>

#include "engine/data/Record.h"
#include "race/playback/RaceData.h"

namespace Trovenna {
namespace {

TEST(RaceHorseRecord, TakesWhicheverKeyTheServerFilled) {
    const auto horse = engine::ReadRecord<RaceHorseData>(
        R"({"sub_avatar": "a.png", "bloodLine": {"color": "Red"}, "blood_line": {"code": "b1", "color": "Bay"}})");
    EXPECT_EQ(horse.SubAvatar(), "a.png");
    EXPECT_EQ(horse.color(), "Bay");
}

TEST(RaceHorseRecord, TellsItsCareer) {
    RaceHorseData horse;
    // A horse without races must not lead to a division by zero: its rates read 0.
    EXPECT_EQ(horse.winrate() + " " + horse.thirdrate() + " " + horse.careerShow(), "0 0 0 0/0/0");
    // Three wins in 3 + 9 = 12 races make 25 %, and 3 + 2 + 3 = 8 places among the first three
    // make 66.67 %.
    horse.career = {.winCount = 3, .loseCount = 9, .firstCount = 3, .secondCount = 2, .thirdCount = 3};
    EXPECT_EQ(horse.winrate() + " " + horse.thirdrate() + " " + horse.careerShow(), "25 66.67 12 3/2/3");
}

TEST(RaceHorseRecord, ALongOwnerNameLosesItsMiddle) {
    EXPECT_EQ(HorseOwer{"123456789"}.Name(), "123456789");
    EXPECT_EQ(HorseOwer{"1234567890"}.Name(), "12345...67890");
    EXPECT_EQ(HorseOwer{"12345xx67890"}.Name(), "12345...67890");
}

TEST(RaceHorseRecord, AStepRoundsItsHalvesToEven) {
    // 17.125 and 0.375 are exact in binary, so both are true ties and go to the even digit.
    EXPECT_EQ((HorseStep{.v = 17.125f, .d = 120, .a = 0.375f, .s = 3.5f}.toString()),
              "v:17.12,a:0.38,s:3.5,d:120");
}

}  // namespace
}  // namespace Trovenna
