#include <gtest/gtest.h>

#include "base/GameBuildConfig.h"
#include "content/GameDataConfig.h"
#include "content/HorseVFXData.h"
#include "content/SpriteManager.h"
#include "content/WeatherData.h"
#include "support/TestGame.h"

using namespace Trovenna;

namespace {

struct LookUpTest : testing::Test {
    TestGame game;
    SpriteManager& sprites = game.Add<SpriteManager>();
};

// Leaves the part below the assets folder, so that the expectations stay short.
QString Path(const Sprite& sprite) {
    return sprite.Address().remove("qrc:/assets/");
}

}  // namespace

TEST(GameDataConfig, TheEnergyBarTakesTheColourOfTheLastRange) {
    // A range includes its min but not its max: 49 is in the first, 50 already in the second. At
    // 92 the second and third both fit and the later one wins. At 100 no range fits, which gives
    // white.
    const GameDataConfig config(Json::Parse(R"({"energyBarConfig": [
        {"m_color": "#FF0000", "min": 0, "max": 50}, {"m_color": "#00FF00", "min": 50, "max": 100},
        {"m_color": "#0000FF", "min": 90, "max": 95}]})"));
    EXPECT_EQ(config.GetEnergyBarColor(49), QColor("#FF0000"));
    EXPECT_EQ(config.GetEnergyBarColor(50), QColor("#00FF00"));
    EXPECT_EQ(config.GetEnergyBarColor(92), QColor("#0000FF"));
    EXPECT_EQ(config.GetEnergyBarColor(100), QColor(Qt::white));
    EXPECT_NE(GameDataConfig::Instance().GetEnergyBarColor(100),
              QColor(Qt::white));  // a full bar has its colour
}

TEST(GameDataConfig, AnUnknownLendingStatusLooksLikeTheFirst) {
    const GameDataConfig& config = GameDataConfig::Instance();
    EXPECT_EQ(config.GetLendingStatusColor("?"), config.GetLendingStatusColor("AVAILABLE"));
    // Without this check the one above would also pass if all statuses had the same colour.
    EXPECT_NE(config.GetLendingStatusColor("LENDING"), config.GetLendingStatusColor("AVAILABLE"));
}

TEST_F(LookUpTest, CodesAreFoundAsTheServerWritesThem) {
    EXPECT_EQ(Path(sprites.GetHorseGenderSprite("MALE")), "icons/gender/MALE.png");
    // Gender codes must match in case, and the number 1 is accepted as another code for FEMALE.
    EXPECT_FALSE(sprites.GetHorseGenderSprite("male"));
    EXPECT_EQ(sprites.GetHorseGenderSprite("1"), sprites.GetHorseGenderSprite("FEMALE"));
    // The background lookup accepts small letters and builds the file name in capitals; the flag
    // lookup two lines down takes the code only as it is written.
    EXPECT_EQ(Path(sprites.GetRegionBackgroundSprite("tokyo")), "pictures/panels/region_TOKYO.png");
    EXPECT_FALSE(sprites.GetFlagSprite("tokyo"));
    EXPECT_EQ(Path(sprites.GetFlagSprite("TOKYO")), "icons/region/TOKYO.png");
    EXPECT_NE(sprites.GetWeaponFrameSprite(true), sprites.GetWeaponFrameSprite(false));
    EXPECT_EQ(Path(sprites.GetGuildRewardItemSprite("GOLD")), "icons/ticket/GOLD.png");
}

TEST_F(LookUpTest, RanksBeyondTheListShareTheLastBackgroundAndHaveNoSymbol) {
    // A rank past the end falls back to the last background, while a negative one has none. The
    // symbols have no such fallback.
    EXPECT_EQ(Path(sprites.GetBgSpriteOfLeaderboardElement(12)), "pictures/panels/leaderboard_4.png");
    EXPECT_FALSE(sprites.GetBgSpriteOfLeaderboardElement(-1));
    EXPECT_TRUE(sprites.GetRankSprite(2));
    EXPECT_FALSE(sprites.GetRankSprite(12));
    EXPECT_FALSE(sprites.GetRankSprite(-1));
}

TEST_F(LookUpTest, AnUnknownCourseHasAStandInButNotOnThePublicServer) {
    // The build settings are shared by the whole program, so each half of the test sets its own
    // mode before it asks.
    GameBuildConfig::mInstance = GameBuildConfig{.serverMode = Mode::LOCAL};
    EXPECT_EQ(Path(sprites.GetImageRaceCourse("MARS")), "pictures/courses/default.jpg");
    EXPECT_EQ(Path(sprites.GetImageRaceBackground("MARS")), "pictures/courses/default.jpg");
    GameBuildConfig::mInstance = GameBuildConfig{.serverMode = Mode::PROD};
    EXPECT_FALSE(sprites.GetImageRaceCourse("MARS"));
    EXPECT_FALSE(sprites.GetImageRaceBackground("MARS"));
    EXPECT_TRUE(sprites.GetImageRaceCourse("TOKYO"));
    // Takes the settings back for the tests that follow. The checks above are EXPECT and not
    // ASSERT, so this line is reached even if one of them fails.
    GameBuildConfig::mInstance.reset();
}

TEST(HorseVFXData, AnUnknownBloodlineHasTheDefaultEffects) {
    TestGame game;
    EXPECT_TRUE(HorseVFXData::Instance().GetLevelVFXByBloodline("bl_01").VFXLevel3);
    // A known bloodline is found without a message; only the fallback below writes one, and
    // exactly one.
    EXPECT_TRUE(game.log.isEmpty());
    EXPECT_TRUE(HorseVFXData::Instance().GetLevelVFXByBloodline("bl_99").VFXLevel1);
    EXPECT_EQ(game.log, QStringList{"Cannot find vfx for bloodline bl_99. Picked vfx default"});
}

TEST(WeatherData, AnUnknownWeatherHasAnIconButNoEffect) {
    const WeatherData& weathers = WeatherData::Instance();
    EXPECT_FALSE(weathers.GetIconWeather(""));
    // An unknown weather borrows the icon of CLEAR, but an empty name gets none at all.
    EXPECT_EQ(weathers.GetIconWeather("HAIL")->weatherIconAnim.iconAnimData.still,
              weathers.GetIconWeather("CLEAR")->weatherIconAnim.iconAnimData.still);
    EXPECT_FALSE(weathers.GetWeatherVFX("HAIL"));
    EXPECT_TRUE(weathers.GetWeatherVFX("RAINY"));
    for (const QString& name : weathers.Names()) {
        // Adds the name of the entry to the message of a failed check, since the loop runs the
        // same checks for each weather.
        SCOPED_TRACE("WeatherData.json: " + name.toStdString());
        const WeatherAsset weather = *weathers.GetIconWeather(name);
        EXPECT_TRUE(weather.weatherVFXInGame) << "lacks its effect";
        EXPECT_GT(weather.light["sight"].toDouble(), 0) << "lacks its light";
        EXPECT_FALSE(weather.weatherIconAnim.iconAnimData.animation.isEmpty()) << "lacks its icon";
        EXPECT_FALSE(weather.weatherIconAnim.iconAnimData.still.Picture().isNull()) << "lacks its picture";
    }
}

/// Every key that the game can ask for has a picture, and the file is there.
TEST_F(LookUpTest, TheTablesAreComplete) {
    const GameDataConfig& config = GameDataConfig::Instance();
    std::vector<std::pair<QString, Sprite>> all;
    // Asks for every value from 0 up to and including last: with a last value of 3 that is 0, 1, 2
    // and 3. This needs enums without gaps, and a value added behind the one named in a call isn't
    // checked until that call is changed.
    const auto each = [&]<class Enum>(Enum last, auto find) {
        for (int i = 0; i <= int(last); ++i) all.emplace_back(EnumName(Enum(i)), find(Enum(i)));
    };
    each(RarityType::NONE, [&](auto key) { return config.GetRarityImage(key); });
    each(RarityType::NONE, [&](auto key) { return config.GetBackgroundShopItem(key); });
    each(RarityType::NONE, [&](auto key) { return config.GetBackgroundCardItem(key); });
    each(GuildFarmMyHorseStatus::RENTING, [&](auto key) { return config.GetGuildStatusSprite(key); });
    each(SpriteIcon::Switch, [&](auto key) { return sprites.GetSprite(key, true); });
    each(SpriteIcon::Switch, [&](auto key) { return sprites.GetSprite(key, false); });
    each(RaceFactorConditionKind::Skin, [&](auto key) { return sprites.GetRaceFactorSprite_Enable(key); });
    each(RaceFactorConditionKind::Skin, [&](auto key) { return sprites.GetRaceFactorSprite_Disable(key); });
    // These two lookups take text, so the enum value goes in by its name. This also shows that the
    // names in the enum and the codes in the table agree.
    each(Gender::FEMALE, [&](auto key) { return sprites.GetHorseGenderSprite(EnumName(key)); });
    each(Region::SEOUL, [&](auto key) { return sprites.GetFlagSprite(EnumName(key)); });
    for (const QString currency : {"ORVA_NEW", "TALIN_NEW", "ZOMI", "SEKO", "ORVA", "TALIN"})
        all.emplace_back(currency, config.GetIconCurrency(currency));
    // Loading the picture finds a missing file as well as a missing entry. The keys are gathered
    // first and checked with EXPECT, so one run lists all the gaps.
    for (const auto& [key, sprite] : all) EXPECT_FALSE(sprite.Picture().isNull()) << key.toStdString();
}
