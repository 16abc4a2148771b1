#pragma once

#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"
#include "engine/time/Timers.h"

namespace Trovenna {
using namespace engine;

/// A label that counts the time left, in real time and also while it is hidden.
///
///     txtClosing.Until(race.close_at, {.before = "Live in ", .ended = {this, &RaceRow::TurnLive}});
class Countdown : public Text {
public:
    enum Watch { Server, Device };
    struct Style {
        QString before;
        Callback<> ended;  ///< once, when nothing is left; at the earliest in the next frame
        Watch watch = Server;
        QString (*format)(qint64 milliseconds) = nullptr;  ///< hours, minutes and seconds when none
    };

    using Text::Text;

    void Until(qint64 unixMilliseconds, Style style);
    void For(qint64 milliseconds, Style style);
    void Stop() { m_ticks.Stop(); }  ///< the text stays as it is

    bool IsRunning() const { return m_ticks.IsRunning(); }
    qint64 MillisecondsLeft() const;

private:
    static qint64 Now(Watch watch);
    void Tick();
    void ShowTime();

    qint64 m_end = 0;
    Style m_style;
    TimerHandle m_ticks;
};

}  // namespace Trovenna
