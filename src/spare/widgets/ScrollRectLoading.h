#pragma once

#include "engine/controls/ScrollView.h"

namespace Trovenna {
using namespace engine;

/// A scroll view that tells how much of it is still to come.
class ScrollRectLoading : public ScrollView {
public:
    using ScrollView::ScrollView;

    double VerticalPosition() const { return 1 - Position(); }  ///< from 1, the top, down to 0
};

}  // namespace Trovenna
