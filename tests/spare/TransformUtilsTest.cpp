/*
 * Checks helpers that place controls, search the object tree and fill dropdowns. The boxes are
 * drawn around a centre, so a change of width alone would move both side edges, and a helper has
 * to set size and position together. One component with a frame, a box and a dropdown serves all
 * the tests.
 */
#include "spare/helpers/TransformUtils.h"

#include <gtest/gtest.h>

#include "base/FunctionUtils.h"
#include "engine/controls/DropDown.h"
#include "spare/helpers/DPool.h"
#include "support/TestGame.h"

using namespace Trovenna;

namespace {

/// Drawn around a point, as looks that centre it do.
struct CentredBox : Control, ControlView {
    CentredBox(Component* owner, QRectF laidOut) : Control(owner, "box"), natural(laidOut) { SetView(this); }
    QRectF ScreenRect() const override {
        // A negative size means that none has been set, and the natural one applies.
        QRectF place(0, 0, Width() < 0 ? natural.width() : Width(),
                     Height() < 0 ? natural.height() : Height());
        // The position is an offset from the natural centre, not from a corner.
        place.moveCenter(natural.center() + Position());
        return place;
    }
    void LayOutNow() const override {}
    QRectF natural;
};

struct FramedBox : Component {
    CentredBox frame{this, {0, 0, 1000, 500}};
    CentredBox box{this, {400, 200, 200, 100}};
    DropDown choice{this, "choice"};
};

struct TransformUtilsTest : testing::Test {
    TestGame game;
    FramedBox& screen = game.Add<FramedBox>();
    Object& parent = screen.Owner();
};

}  // namespace

TEST_F(TransformUtilsTest, AnEdgeMovesWithoutTheOthers) {
    TransformUtils::SetLeft(screen.box, screen.frame, 10);
    // The right edge stays at 600, so the width becomes 590 and the centre moves from 500 to 305,
    // an offset of -195.
    EXPECT_EQ(screen.box.ScreenRect(), QRectF(QPointF(10, 200), QPointF(600, 300)));
    TransformUtils::SetRight(screen.box, screen.frame, 20);
    TransformUtils::SetTop(screen.box, screen.frame, 30);
    TransformUtils::SetBottom(screen.box, screen.frame, 40);
    // The right and bottom margins count from the far edges: 1000 - 20 = 980 and 500 - 40 = 460.
    EXPECT_EQ(screen.box.ScreenRect(), QRectF(QPointF(10, 30), QPointF(980, 460)));
}

TEST_F(TransformUtilsTest, ALabelIsHeldOnlyWhileItIsTooWide) {
    // The same wide label comes twice, because the second call finds it already held at 150 and
    // must not let go. At 90 it gets its own width back.
    for (const auto& [natural, shown] : {std::pair{200., 150.}, {200., 150.}, {90., 90.}}) {
        screen.box.natural.setWidth(natural);
        FunctionUtils::ActiveLayoutElementIfRectTranformSizeIsMax(&screen.box, &screen.box, 150);
        EXPECT_EQ(screen.box.ScreenRect().width(), shown);
    }
}

TEST_F(TransformUtilsTest, ChildrenAreFoundPooledAndDestroyed) {
    parent.AddChild("first");
    Object& second = parent.AddChild("second");
    second.Add<FramedBox>();
    EXPECT_EQ(TransformUtils::GetChildIndex(parent, second), 1);
    EXPECT_EQ(TransformUtils::GetChildIndex(second, parent), -1);
    // The search begins above the given object: the second child's own component is passed over,
    // and the parent's doesn't count for the parent.
    EXPECT_EQ(TransformUtils::GetFirstComponentInUpper<FramedBox>(second), &screen);
    EXPECT_EQ(TransformUtils::GetFirstComponentInUpper<FramedBox>(parent), nullptr);

    Object& pool = game.Add<DPool>().Owner();
    TransformUtils::MoveToPool(parent);
    EXPECT_EQ(pool.ChildCount(), 2);
    EXPECT_FALSE(second.IsActive());
    TransformUtils::DestroyAllChildren(pool);
    EXPECT_EQ(pool.ChildCount(), 0);
}

// Null targets and an empty address must do nothing.
TEST_F(TransformUtilsTest, WhatIsMissingIsLeftAlone) {
    FunctionUtils::SetActive(nullptr, true);
    FunctionUtils::DestroyAllChilds(nullptr);
    FunctionUtils::SetDropdownOptions(nullptr, {"a"});
    FunctionUtils::OpenURL({});
    EXPECT_TRUE(game.phone->opened.isEmpty());

    FunctionUtils::SetDropdownOptions(&screen.choice, {"a", "b"});
    FunctionUtils::SetDropdownOptions(&screen.choice, {"c"});
    // The second call replaces the options of the first.
    EXPECT_EQ(screen.choice.Options().size(), 1u);
}
