/*
 * Checks a decimal number that keeps its digits, trailing zeros included, through reading,
 * calculating, comparing and rounding, and the functions that write numbers as text. Many checks
 * compare the text, because numbers of equal value may still differ in their zeros. Input without
 * a usable value, such as malformed text or a division by zero, gives 0.
 */
#include "engine/data/Decimal.h"

#include <gtest/gtest.h>

#include "engine/data/NumberText.h"

using engine::Decimal;

TEST(Decimal, KeepsItsTextWithTrailingZeros) {
    for (const char* text : {"0", "1234.50", "-0.05", "0.10", "123456789012345678901234.5678"}) {
        EXPECT_EQ(Decimal::FromText(text).ToText(), text);
    }
    EXPECT_EQ(Decimal::FromText(" 1.5e3 ").ToText(), "1500");
    EXPECT_EQ(Decimal::FromText(".5").ToText(), "0.5");
    EXPECT_EQ(Decimal::FromText("1e-400").ToText().toDouble(), 0);
    // The whole text has to be a number: "1,5" gives 0, not the 1 it starts with.
    for (const char* text : {"", "x", "1,5", "1.2.3", "0x10", "--1"}) {
        EXPECT_EQ(Decimal::FromText(text).ToText(), "0") << text;
    }
}

TEST(Decimal, TakesTheFirst15DigitsOfADouble) {
    // As doubles these add up to 0.30000000000000004; 15 digits leave that tail out.
    EXPECT_EQ(Decimal::FromDouble(0.1 + 0.2), Decimal::FromText("0.3"));
    EXPECT_EQ(Decimal::FromDouble(1234.5).ToText(), "1234.5");
    EXPECT_EQ(Decimal::FromDouble(1.5e20).ToText(), "150000000000000000000");
    EXPECT_EQ(Decimal::FromDouble(0.0 / 0.0), Decimal(0));
}

TEST(Decimal, CalculatesExactly) {
    // The places behind the point add up, one and two making three, so the last zero stays.
    EXPECT_EQ((Decimal::FromText("0.1") * Decimal::FromText("0.20")).ToText(), "0.020");
    EXPECT_EQ((Decimal(10) / Decimal(4)).ToText(), "2.5");
    EXPECT_EQ((Decimal(-1) / Decimal(8)).ToText(), "-0.125");
    EXPECT_EQ((Decimal(1) / Decimal(3)).ToText(), "0.3333333333333333333333333333");
    EXPECT_EQ((Decimal::FromText("1.50") / Decimal::FromText("0.005")).ToText(), "300");
    EXPECT_EQ(Decimal(5) / Decimal(0), Decimal(0));
    const Decimal large = Decimal::FromText("1e20");
    // The product, 1e40, is too large and stops at this largest value instead of wrapping round.
    EXPECT_EQ(large * large, Decimal::FromText("9999999999999999999999999999"));
}

TEST(Decimal, ComparesByValue) {
    EXPECT_EQ(Decimal::FromText("1.50"), Decimal::FromText("1.5"));
    EXPECT_LT(Decimal::FromText("-1.51"), Decimal::FromText("-1.5"));
    // The two have different numbers of places, so their digits can't be compared without regard
    // to the point.
    EXPECT_GT(Decimal(qint64{10000000000}), Decimal::FromText("9999999999.9999999999"));
}

TEST(Decimal, IsCutAndRounded) {
    EXPECT_EQ(Decimal::FromText("0.999999").Floor(5).ToText(), "0.99999");
    // Floor goes towards the lower number, not towards zero.
    EXPECT_EQ(Decimal::FromText("-1.23").Floor(1).ToText(), "-1.3");
    // The nearest double to 2.675 lies just below it and would round to 2.67. Here the half is
    // exact and goes away from zero, as does -2.5 below.
    EXPECT_EQ(Decimal::FromText("2.675").Round(2).ToText(), "2.68");
    EXPECT_EQ(Decimal::FromText("-2.5").Round(0).ToText(), "-3");
}

TEST(NumberText, IsShortAndTheSameInEveryLanguage) {
    EXPECT_EQ(engine::NumberText(0.1), "0.1");
    // Widened to a double first, this float would show its error, as 0.10000000149.
    EXPECT_EQ(engine::NumberText(0.1f), "0.1");
    EXPECT_EQ(engine::NumberText(1e15), "1000000000000000");
    EXPECT_EQ(engine::NumberText(1e25), "1e+25");
    EXPECT_EQ(engine::ShortNumberText(1234567.891, 2, engine::Thousands::Grouped), "1,234,567.89");
    // Rounds to zero, which must not keep its minus sign.
    EXPECT_EQ(engine::ShortNumberText(-0.001, 2), "0");
    EXPECT_EQ(engine::GroupedText(Decimal::FromText("-123456.70")), "-123,456.70");
    // The sign must not count as a digit, or a comma would follow it.
    EXPECT_EQ(engine::GroupedText(Decimal(-123)), "-123");
    EXPECT_EQ(engine::TwoDigits(7), "07");
    EXPECT_EQ(engine::TwoDigits(123), "123");
}

TEST(Decimal, AddsAndSubtractsExactly) {
    // Each row holds two numbers, their sum and their difference. A zero result keeps the places
    // of the longer operand, hence "0.00". In the last row an exact result would need 56 digits,
    // so the tiny operand drops out.
    const std::array<const char*, 4> cases[] = {
        {"0.1", "0.2", "0.3", "-0.1"},
        {"100", "0.00001", "100.00001", "99.99999"},
        {"-1.50", "1.5", "0.00", "-3.00"},
        {"1e27", "1e-28", "1000000000000000000000000000", "1000000000000000000000000000"}};
    for (const auto& [a, b, sum, difference] : cases) {
        EXPECT_EQ((Decimal::FromText(a) + Decimal::FromText(b)).ToText(), sum);
        EXPECT_EQ((Decimal::FromText(a) - Decimal::FromText(b)).ToText(), difference);
    }
}
