#pragma once

#include <QtGlobal>
#include <compare>

namespace engine {

/// A Unix time in seconds, as the server gives some dates. Everywhere else the game counts milliseconds, and
/// this type keeps the two apart.
struct UnixSeconds {
    qint64 count = 0;

    constexpr UnixSeconds() = default;
    constexpr explicit UnixSeconds(qint64 seconds) : count(seconds) {}
    static constexpr UnixSeconds Of(qint64 milliseconds) { return UnixSeconds(milliseconds / 1000); }

    constexpr qint64 Milliseconds() const { return count * 1000; }
    constexpr explicit operator bool() const { return count != 0; }
    friend constexpr auto operator<=>(UnixSeconds, UnixSeconds) = default;
};

}  // namespace engine
