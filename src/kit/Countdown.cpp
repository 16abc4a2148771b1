/*
 * Keeps a fixed end time and redraws what is left ten times a second, reading the clock anew at
 * each tick, so that late ticks never add up to an error.
 */
#include "kit/Countdown.h"

#include "base/DateTimeUtils.h"
#include "core/GameServerTime.h"

namespace Trovenna {

namespace {
constexpr double SecondsBetweenTicks = 0.1;
}

qint64 Countdown::Now(Watch watch) {
    const GameServerTime* server = watch == Server ? GameServerTime::Instance() : nullptr;
    // Without a server time to ask, the device's clock is read instead.
    return server ? server->Milliseconds() : engine::Device().time->UnixMilliseconds();
}

void Countdown::Until(qint64 unixMilliseconds, Style style) {
    m_end = unixMilliseconds;
    m_style = std::move(style);
    Stop();
    ShowTime();
    m_ticks = Owner()->Every(SecondsBetweenTicks, [this] { Tick(); }, TimeKind::Real);
}

void Countdown::For(qint64 milliseconds, Style style) {
    const qint64 end = Now(style.watch) + milliseconds;
    Until(end, std::move(style));
}

qint64 Countdown::MillisecondsLeft() const {
    return std::max<qint64>(0, m_end - Now(m_style.watch));
}

void Countdown::Tick() {
    ShowTime();
    if (MillisecondsLeft() > 0) return;
    // Stopped before the call, so that `ended` may start this label on a new countdown and keep
    // its ticks.
    Stop();
    m_style.ended();
}

void Countdown::ShowTime() {
    SetText(m_style.before +
            (m_style.format ? m_style.format : DateTimeUtils::CountDownLength)(MillisecondsLeft()));
}

}  // namespace Trovenna
