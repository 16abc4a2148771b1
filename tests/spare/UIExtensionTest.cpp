/*
 * Compares text, time and JSON helpers with fixed results, and runs a counting label in a test
 * game. Most conversions are plain pairs in one table; those that depend on chance, on the time of
 * day or on a frame are checked separately.
 */
#include "spare/helpers/MoreUIExtension.h"

#include <gmock/gmock.h>

#include "base/DateTimeUtils.h"
#include "base/StringUtils.h"
#include "engine/controls/Text.h"
#include "support/TestGame.h"

using namespace Trovenna;

TEST(UIExtension, ConvertsTimesAndTexts) {
    using namespace UIExtension;
    // Remainders are dropped, not rounded: 83999 ms is 01:23 and 179 seconds are 2 minutes. The
    // countdown doesn't turn hours into days, so 90,000,000 ms gives 25:00:00.
    const std::pair<QString, const char*> cases[] = {
        {MilisecondToTimeTextMMSS(83999), "01:23"},
        {DateTimeToDate("2024-12-31T09:30:00"), "31/12/2024"},
        {DateTimeToDate("soon"), ""},
        {BadDateToGoodDate("31/12/2024"), "2024-12-31T00:00:00"},
        {ToMyString(ToMyDate("2024-12-31 21:30:05")), "2024-12-31 21:30:05"},
        {ToReadableString(86400 + 2 * 3600 + 5), "1 day, 2 hours, 5 seconds"},
        {ToReadableString(-5), "0 seconds"},
        {ToReadableSimpleString(179), "2 minutes"},
        {ToReadableAgeString(800 * 86400), "2 years"},
        {EncodeString("50% a-b@c/é.~"), "50%25%20a%2Db%40c%2Fé.~"},
        {RemoveSpecialCharacters("Bolt_2 (é).png"), "Bolt_2.png"},
        {IntoNumberText(1234567), "1,234,567"},
        {IntoNumberText(0), ""},
        {ToHash("abc"), "900150983cd24fb0d6963f7d28e17f72"},
        {GetFileNameFromUrl("https://h.example/a/b.png?c=d/e"), "b.png"},
        {SortWalletAddress("0x1234567890abcdef"), "0x123.....bcdef"},
        {SortWalletAddress("0x12"), "0x12"},
        {StringUtils::GetShortDayOfWeek(Qt::Tuesday), "Tue"},
        {DateTimeUtils::CountDownTo(90'001'000, 1000), "25:00:00"},
    };
    for (const auto& [text, expected] : cases) EXPECT_EQ(text, expected);

    // The result is the seconds left until midnight: 23.5 hours, or 84600.
    EXPECT_EQ(TimeServer(1735605000'000), 23 * 3600 + 1800);  // at half past midnight
    EXPECT_THAT(GenerateName(5).toStdString(), testing::MatchesRegex("[B-Z][aeiou][b-z][aeiou][b-z]"));
    EXPECT_TRUE(IsEmail("ana.b@mail.trovenna.example"));
    // The last text would pass with a pattern whose end also matches before a final line break.
    for (const char* text : {"", "ana", "ana@host", "a b@c.d", "a@b@c.d", "a@b..c", "a@b.c\n"})
        EXPECT_FALSE(IsEmail(text)) << text;
}

TEST(UIExtension, WritesJson) {
    // A name without a value at the end is dropped.
    EXPECT_EQ(UIExtension::toJSON({"id", "7", "name", "a\"b", "lonely"}), R"({"id":"7","name":"a\"b"})");
    // Null goes as a property but stays in a list, where leaving it out would shift the others,
    // and 1.50 keeps its digits.
    const auto object = engine::Json::Parse(R"({"b": 1.50, "gone": null, "a": [null]})");
    EXPECT_EQ(UIExtension::ConvertToObjectWithoutPropertiesWithNullValues(object).Write(),
              R"({"b":1.50,"a":[null]})");
}

TEST(UIExtension, CountsUpInALabel) {
    struct Score : engine::Component {
        engine::Text txtPoints{this, "txtPoints"};
    };
    TestGame game;
    Score& score = game.Add<Score>();
    UIExtension::TextRun(score.txtPoints, 100, 200, 1);
    game.Run(0.3);
    // At 0.3 of a 1-second run the number is strictly between the ends; later it stops at exactly
    // 200.
    EXPECT_THAT(score.txtPoints.GetText().toInt(), testing::AllOf(testing::Gt(100), testing::Lt(200)));
    game.Run(1);
    EXPECT_EQ(score.txtPoints.GetText(), "200");
}
