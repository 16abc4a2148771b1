/*
 * Checks the names of enum values in both directions, and a table of keys and mixed values that
 * remembers the order in which they were set. The table is compared as one line of text, which
 * covers order, keys and values together.
 */
#include "engine/data/ParameterTable.h"

#include <gtest/gtest.h>

using engine::ParameterTable;

namespace {

// The gap before 127 leaves values without a name, such as the 5 used below.
enum class Region { TOKYO, SEOUL, LAST = 127 };

QString Text(const ParameterTable& table) {
    QString text;
    for (const auto& [key, value] : table) text += key + '=' + value.ToText() + ' ';
    return text;
}

}  // namespace

TEST(EnumNames, LeadBothWays) {
    EXPECT_EQ(engine::EnumName(Region::SEOUL), "SEOUL");
    EXPECT_EQ(engine::EnumName(Region::LAST), "LAST");
    EXPECT_EQ(engine::EnumName(static_cast<Region>(5)), "");
    EXPECT_EQ(engine::EnumFromName<Region>("SEOUL"), Region::SEOUL);
    // Names must match in case, and numbers are not taken for names. What is unknown becomes the
    // value 0, here TOKYO.
    for (const char* unknown : {"seoul", "", "1"}) {
        EXPECT_EQ(engine::EnumFromName<Region>(unknown), Region::TOKYO) << unknown;
    }
}

TEST(ParameterTable, KeepsTheOrderOfTheFirstSetting) {
    ParameterTable table{{"page", 1},      {"fee", 0.5}, {"free", true}, {"region", Region::SEOUL},
                         {"name", "Bolt"}, {"no", {}}};
    table["page"] = 2;
    table["last"] = qint64{5000000000};
    EXPECT_EQ(Text(table), "page=2 fee=0.5 free=True region=SEOUL name=Bolt no= last=5000000000 ");

    table.Remove("fee");
    // Once removed, a key has lost its old place and comes back at the end, unlike "page", which
    // was only set again.
    table["fee"] = engine::Decimal::FromText("1.50");
    EXPECT_EQ(Text(table), "page=2 free=True region=SEOUL name=Bolt no= last=5000000000 fee=1.50 ");
    EXPECT_EQ(table.Value("page").ToInt(), 2);
    EXPECT_TRUE(table.Value("free").ToBool());
    // Reading an unknown key must not add it, as the next check shows.
    EXPECT_TRUE(table.Value("other").IsNone());
    EXPECT_FALSE(table.Contains("other"));
}
