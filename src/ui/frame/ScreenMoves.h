#pragma once

namespace Trovenna {

/// Counts how often the player has come to another screen: one has opened, or the current one has closed.
/// Toasts, bubbles and the busy sign don't count. While the number stands still, the player is where they
/// were.
class ScreenMoves {
public:
    static void Add() { ++s_count; }
    /// Tells later whether the player is still where they are now. What opens for them asks first.
    static auto Watch() {
        return [moves = s_count] { return moves == s_count; };
    }

private:
    static inline int s_count = 0;
};

}  // namespace Trovenna
