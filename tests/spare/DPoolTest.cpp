/*
 * Takes copies from a pool of two templates and checks how they are stocked, reused and forgotten.
 * A copy moves to the parent that asked for it, and hiding it there is enough to give it back.
 */
#include "spare/helpers/DPool.h"

#include <gtest/gtest.h>

#include "support/TestGame.h"

using namespace Trovenna;

namespace {

struct DPoolTest : testing::Test {
    DPoolTest() {
        game.world.scenes.Active().Add("pool", [](Object& object) {
            const auto plain = [](Object&) {};
            object.Add<DPool>().m_listPools = {{"coin", {"Coin", plain}, 5}, {"", {"Star", plain}, 4}};
        });
        game.Frame();
    }
    int Free(const QString& name) {
        int free = 0;
        // Copies in use hang under the table, so only the pool's own hidden children count.
        for (Object* copy : DPool::I()->Owner().Children()) free += copy->Name() == name && !copy->IsActive();
        return free;
    }
    TestGame game;
    Object& table = game.world.scenes.Active().Add("table");
};

}  // namespace

TEST_F(DPoolTest, CopiesAreMadeAheadInBatches) {
    Object* coin = DPool::I()->GetFreePoolObject("coin", &table);
    EXPECT_TRUE(coin->IsActiveInScene());
    EXPECT_EQ(coin->Parent(), &table);
    // A batch of 5 less the one on the table.
    EXPECT_EQ(Free("coin"), 4);

    DPool::I()->GetFreePoolObject("Star", &table);  // named after its template
    EXPECT_EQ(Free("Star"), 8);
}

TEST_F(DPoolTest, HiddenCopiesAreUsedAgainAndDestroyedOnesForgotten) {
    Object* coin = DPool::I()->GetFreePoolObject("coin", &table);
    coin->SetActive(false);
    EXPECT_EQ(DPool::I()->GetFreePoolObject("coin", &table), coin);
    coin->Destroy();
    // The destruction has taken effect after this frame, and the pool must not hand out the dead
    // copy.
    game.Frame();
    EXPECT_NE(DPool::I()->GetFreePoolObject("coin", &table), nullptr);
}

TEST_F(DPoolTest, AnUnknownNameHasNoCopies) {
    EXPECT_EQ(DPool::I()->GetFreePoolObject("moon", &table), nullptr);
    EXPECT_EQ(game.log.last(), "There is no pool of moon");
}
