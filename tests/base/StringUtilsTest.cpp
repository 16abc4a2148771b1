/*
 * Checks how amounts, names, times and versions are written for players, and how typed amounts are
 * read. Most tests walk a table of inputs and expected results, chosen around the points where a
 * rule changes, such as a name exactly at its limit. The tests of the build configuration also
 * replace a shared instance, which their fixture clears afterwards.
 */
#include "base/StringUtils.h"

#include <gtest/gtest.h>

#include <QLocale>

#include "base/FunctionUtils.h"
#include "base/GameBuildConfig.h"
#include "base/TypedNumber.h"
#include "base/UIExtension.h"

using namespace Trovenna;

TEST(StringUtils, WritesAmountsTheSameInEveryLanguage) {
    // German writes 1.234,5, so a formatter that followed the default locale would fail here. The
    // default is shared by the whole process and is set back at the end for the tests that follow.
    QLocale::setDefault(QLocale(QLocale::German));
    // Only amounts with a fraction get thousands separators: 1000000 stays bare, but 1000000.5 is
    // grouped. Decimals are rounded to five places, so 0.1234567 ends in 46.
    for (const auto& [value, text] :
         std::initializer_list<std::pair<double, const char*>>{{1000000, "1000000"},
                                                               {1000000.5, "1,000,000.5"},
                                                               {1234.5, "1,234.5"},
                                                               {0.1234567, "0.12346"},
                                                               {-5, "-5"}}) {
        EXPECT_EQ(StringUtils::GetNumberFormat(value), text);
    }
    // Here the decimals are cut after five places and not rounded, as 0.999999 must not become 1.
    // The sum 0.1 + 0.2 still shows as 0.3, because its error lies far behind the fifth place.
    for (const auto& [value, text] : std::initializer_list<std::pair<double, const char*>>{
             {1234.567891, "1234.56789"}, {0.999999, "0.99999"}, {1234567, "1234567"}, {0.1 + 0.2, "0.3"}}) {
        EXPECT_EQ(StringUtils::GetNumberFormatWithoutThousandComma(value), text);
    }
    EXPECT_EQ(StringUtils::GetNumberFormatDecimal(engine::Decimal::FromText("1234.50")), "1,234.50");
    EXPECT_EQ(FunctionUtils::FormatNumberTo2Decimal(100.0 / 3), "33.33");
    QLocale::setDefault(QLocale::c());
}

TEST(StringUtils, ShortensNames) {
    const QString address = "0x1234567890abcdef1234567890abcdef12345678";
    // A wallet address is shortened in the middle, so that both ends stay readable. The limit of
    // 20 keeps four characters on each side, and the default keeps ten.
    EXPECT_EQ(StringUtils::GetStringName(address, 20), "0x12...5678");
    EXPECT_EQ(StringUtils::GetStringName(address), "0x12345678...ef12345678");
    EXPECT_EQ(StringUtils::GetStringName(QString(20, 'a'), 20), QString(20, 'a'));
    EXPECT_EQ(StringUtils::GetStringName(QString(25, u'馬'), 20), QString(17, u'馬') + "...");
    // The emoji takes two UTF-16 units, which makes this text 8 units long. A limit of 6 leaves 3
    // for the text beside the dots, and that would cut the emoji in half, so it is dropped whole.
    EXPECT_EQ(StringUtils::GetStringName("ab😀defg", 6), "ab...");
    EXPECT_EQ(StringUtils::GetStringName("abcdef", 3), "...");
    EXPECT_EQ(StringUtils::GetStringName(""), "---");
    // The limit counts only the text that is kept. The ending comes on top of it, so the result
    // may be longer than 3.
    EXPECT_EQ(FunctionUtils::ConvertLongString("Thunder", 3, "~"), "Thu~");
    EXPECT_EQ(FunctionUtils::ConvertLongString("Thu", 3, "~"), "Thu");
}

TEST(StringUtils, FiltersWhatGuildsMayBeCalled) {
    // Only the signs of a tag are removed; its letters stay, which is why both b remain around the
    // 7.
    EXPECT_EQ(StringUtils::RemoveSpecialCharacters("Écurie 馬-<b>7</b>!😀"), "Écurie 馬b7b");
    // Vowel signs and joiners are part of the word. The letter behind the last one is yet to come.
    for (const char* name : {"हिन्दी", "ม้าเร็ว", "می\u200Cخواهم", "র\u200D্যাব", "Cafe\u0301", "می\u200C"})
        EXPECT_EQ(StringUtils::RemoveSpecialCharacters(name), name);
    // Marks and joiners stay only where they belong to a word. Here they follow a digit, a space
    // or a removed sign, or stand before one, so all of them go.
    EXPECT_EQ(StringUtils::RemoveSpecialCharacters("1\uFE0F\u20E3 \u200Da\u200D!\u0301"), "1 a");
    EXPECT_EQ(StringUtils::RemoveSpecialAndNonEnglishCharacters("Éa 馬Z_7"), "a Z7");
    // The wide space used in Japanese text becomes an ordinary one.
    EXPECT_EQ(StringUtils::RemoveSpecialCharacters("東京\u3000杯"), "東京 杯");
    EXPECT_EQ(StringUtils::GetGuildTagFormat("TRV"), "<color=#feeb34>[TRV] </color>");
}

TEST(StringUtils, TurnsEscapesIntoTheFormOfLabels) {
    // The raw strings hold a real backslash. The label's form needs eight digits, so 1F600 is
    // filled up with zeros in front.
    EXPECT_EQ(StringUtils::ToUTF32(R"(Hi \u1F600 and \u1F40E!)"), R"(Hi \U0001F600 and \U0001F40E!)");
    EXPECT_EQ(StringUtils::ToUTF32(R"(\u1F600x)"), R"(\U0001F600x)");
    EXPECT_EQ(StringUtils::ToUTF32(R"(\u2764)"), R"(\U00002764)");
    EXPECT_EQ(StringUtils::ToUTF32(R"(C:\users \u)"), R"(C:\users \u)");
}

// A single comma followed by exactly three digits separates thousands, so "1,000" is 1000, but
// after a leading zero it is a decimal sign and "0,125" is 0.125. Where both signs occur, the last
// one is the decimal sign. Of several dots the last one is too, so "1.234.567" is 1234.567, unlike
// in TypedNumber::Whole().
TEST(FunctionUtils, ReadsAmountsAsPlayersTypeThem) {
    const std::initializer_list<std::pair<const char*, double>> amounts{
        {"1,5", 1.5},        {" 12,5 ", 12.5}, {"1,234.5", 1234.5}, {"1.234.567", 1234.567},
        {"+.5", 0.5},        {"1e3", 1000},    {"1,000", 1000},     {"1,234,567", 1234567},
        {"1.234,5", 1234.5}, {"0,125", 0.125}, {"1,2345", 1.2345},  {"２５．５", 25.5},
        {"١٬٢٣٤٫٥", 1234.5}};
    for (const auto& [text, amount] : amounts) {
        double value = -1;
        EXPECT_TRUE(FunctionUtils::TryParseInputToDouble(text, value)) << text;
        EXPECT_EQ(value, amount) << text;
    }
    // Infinity, NaN and a number too large for a double are refused like other bad input. The
    // value starts at -1 to show that a failure sets it to 0.
    for (const char* text : {"", "  ", "abc", "1 2", "inf", "nan", "1e999"}) {
        double value = -1;
        EXPECT_FALSE(FunctionUtils::TryParseInputToDouble(text, value)) << text;
        EXPECT_EQ(value, 0) << text;
    }
}

// A sign counts as grouping only if exactly three digits follow and the number does not begin with
// 0. Otherwise the number ends there: "1,000" gives 1000, but "1,0005" gives 1 and "0,500" gives
// 0.
TEST(TypedNumber, AnySignEndsAWholeNumberThatDoesNotGroup) {
    for (const auto& [text, number] :
         std::initializer_list<std::pair<const char*, const char*>>{{"12,50", "12"},
                                                                    {"12.75", "12"},
                                                                    {"1,000", "1000"},
                                                                    {"1.000", "1000"},
                                                                    {"1.234.567", "1234567"},
                                                                    {"1,000.5", "1000"},
                                                                    {"1,0005", "1"},
                                                                    {"0,500", "0"},
                                                                    {"２５", "25"},
                                                                    {"7,", "7"},
                                                                    {"", ""}})
        EXPECT_EQ(TypedNumber::Whole(text), number) << text;
}

TEST(FunctionUtils, ComparesAmountsAsTheyAreShown) {
    // As doubles, 0.1 + 0.2 is a tiny bit more than 0.3, yet both are shown as 0.3, so neither may
    // count as greater. A difference in the fifth decimal does count.
    EXPECT_FALSE(FunctionUtils::IsGreaterThan(0.1 + 0.2, 0.3));
    EXPECT_TRUE(FunctionUtils::IsGreaterThan(0.30001, 0.3));
    EXPECT_FALSE(FunctionUtils::IsGreaterThan(1, 2));
}

TEST(FunctionUtils, KnowsTheCodesOfTheServer) {
    // An unknown code gets the same icon as ORVA_NEW instead of none.
    for (const auto& [code, icon] :
         std::initializer_list<std::pair<const char*, const char*>>{{"ORVA_NEW", "<sprite=0>"},
                                                                    {"SEKO", "<sprite=3>"},
                                                                    {"TALIN", "<sprite=5>"},
                                                                    {"?", "<sprite=0>"}}) {
        EXPECT_EQ(FunctionUtils::GetIconCurrency(code), icon);
    }
    EXPECT_EQ(FunctionUtils::GetStringCoin("<sprite=1>"), "TALIN");
    EXPECT_EQ(FunctionUtils::GetStringCoin("<sprite=4>"), "PIRA");
    EXPECT_EQ(FunctionUtils::GetStatusStep("LIVE"), 4);
    EXPECT_EQ(FunctionUtils::GetStatusStep("live"), 0);
    // The distances lie at the edges of the colour bands: 2400 still belongs to the middle one,
    // and 2401 begins the next.
    EXPECT_EQ(FunctionUtils::GetColorBasedOnRaceDistance(1799), "#05C006");
    EXPECT_EQ(FunctionUtils::GetColorBasedOnRaceDistance(2400), "#2F96CA");
    EXPECT_EQ(FunctionUtils::GetColorBasedOnRaceDistance(2401), "#B48817");
    EXPECT_EQ(FunctionUtils::FormatNewLineCharacter("a\nb\r\nc"), "a\\nb\\nc");
    EXPECT_EQ(FunctionUtils::ConvertCorrectItemSetName("Night Storm"), "nightstorm");
}

TEST(UIExtension, WritesRaceTimes) {
    EXPECT_EQ(UIExtension::MilisecondToTimeText(0), "00:00.000");
    // Parts of a millisecond are cut off. 83,456 ms are one minute, 23 seconds and 456 ms. Minutes
    // don't turn into hours, so 6,000,000 ms show as 100.
    EXPECT_EQ(UIExtension::MilisecondToTimeText(83456.7), "01:23.456");
    EXPECT_EQ(UIExtension::MilisecondToTimeText(59999), "00:59.999");
    EXPECT_EQ(UIExtension::MilisecondToTimeText(6000000), "100:00.000");
}

class BuildConfig : public testing::Test {
protected:
    // The instance is shared by the whole process. Clearing it in the destructor also works after
    // a failed check, so no test sees the version set by another.
    ~BuildConfig() override { GameBuildConfig::mInstance.reset(); }
};

TEST_F(BuildConfig, IsBuiltIntoTheProgram) {
    EXPECT_FALSE(GameBuildConfig::instance().version.BuildVersion.isEmpty());
}

TEST_F(BuildConfig, WithoutAModeIsForDevelopment) {
    EXPECT_EQ(GameBuildConfig::FromJson("{}").serverMode, Mode::DEV);
    EXPECT_EQ(GameBuildConfig::FromJson(R"({"serverMode":"LOCAL"})").serverMode, Mode::LOCAL);
    // The mode must match a known name exactly. Any other text, like a missing mode, means DEV and
    // not PROD.
    EXPECT_EQ(GameBuildConfig::FromJson(R"({"serverMode":"production"})").serverMode, Mode::DEV);
}

TEST_F(BuildConfig, NamesTheVersion) {
    for (const auto& [mode, text] :
         std::initializer_list<std::pair<Mode, const char*>>{{Mode::LOCAL, "Local1.0.2.3"},
                                                             {Mode::DEV, "Dev1.0.2.3"},
                                                             {Mode::STAGE, "Stg1.0.2.3"},
                                                             {Mode::PROD, "v1.0.2.3"}}) {
        // StringUtils reads the version from the shared instance, so the test puts its own there.
        // The long form has the mode's prefix and all four parts, the short one the first three,
        // and GetVersionCode() the last two.
        GameBuildConfig::mInstance = {mode, {1, 0, "2", 3}};
        EXPECT_EQ(StringUtils::GetVersionCodeString(true), text);
        EXPECT_EQ(StringUtils::GetVersionCodeString(false), "1.0.2");
        EXPECT_EQ(StringUtils::GetVersionCode(), "2.3");
    }
}
