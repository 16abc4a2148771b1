/*
 * Lets four players with different favourites loose on the game. Each must find the way home after
 * every round of moves, and leave no faults behind.
 */
#include <gmock/gmock.h>

#include "restless/RestlessPlayer.h"

namespace {

int Setting(const char* name, int usual) {
    return qEnvironmentVariableIsSet(name) ? qEnvironmentVariableIntValue(name) : usual;
}

using NameAndFavourite = std::pair<std::string, std::string>;
struct Restless : RestlessPlayer, testing::WithParamInterface<NameAndFavourite> {};

const NameAndFavourite Players[] = {
    {"ana", "profile"}, {"gil", "guild"}, {"jin", "race"}, {"rin", "lending"}};

}  // namespace

/// For a long round: RESTLESS_SEED=7 RESTLESS_MOVES=5000 test_restless. RESTLESS_TELLS=1 prints each move as
/// it is made.
TEST_P(Restless, NothingBreaksAndAWayLeadsHome) {
    constexpr int MovesAway = 100;
    const QString name = GetParam().first.c_str(), favourite = GetParam().second.c_str();
    // The first letter keeps the players' seeds apart: with RESTLESS_SEED=7, ana gets 7 * 1000 +
    // 97 = 7097.
    Begin(Setting("RESTLESS_SEED", 1) * 1000 + name[0].unicode(), name + "@trovenna.example");
    ASSERT_TRUE(GoHome()) << Trail().toStdString();

    // Moves are made in whole rounds, so 250 asked for become 300.
    for (int left = Setting("RESTLESS_MOVES", 200); left > 0; left -= MovesAway) {
        for (int move = 0; move < MovesAway; ++move) Move(favourite);
        ASSERT_TRUE(GoHome()) << Trail().toStdString();
    }
    EXPECT_THAT(Faults(), testing::IsEmpty());
    // Guards against a pass that means little, because the player was stuck among a few spots.
    EXPECT_GT(Touched().size(), 20) << "The player got nowhere:\n" << Trail().toStdString();
}

INSTANTIATE_TEST_SUITE_P(As, Restless, testing::ValuesIn(Players),
                         [](const auto& info) { return info.param.first; });
