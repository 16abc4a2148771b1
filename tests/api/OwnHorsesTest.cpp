/*
 * Checks that a horse counts as the player's own when the signed-in id matches its user or its
 * owner, and that a later sign-in changes the result.
 */
#include <gtest/gtest.h>

#include "api/NetworkManager.h"
#include "api/records/HorseRecords.h"
#include "support/TestGame.h"

using namespace Trovenna;

TEST(OwnHorses, AreThoseOfTheSignedInPlayer) {
    const HorseDetailData byUser{.user = {.id = 5, .name = "Ann"}, .owner = {.id = 6}};
    const HorseDetailData byOwner{.user = {.id = 6}, .owner = {.id = 5}};
    TestGame game;
    // Has to come before InitSignInfo(), while no id is set.
    EXPECT_FALSE(byUser.isMine()) << "nobody is signed in";

    game.Add<NetworkManager>().InitSignInfo({.user_id = 5});
    EXPECT_TRUE(byUser.isMine());
    EXPECT_TRUE(byOwner.isMine());
    NetworkManager::Instance()->InitSignInfo({.user_id = 6});
    EXPECT_FALSE(byUser.isMine());
    EXPECT_FALSE(byOwner.isMine());
}
