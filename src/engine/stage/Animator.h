#pragma once

#include <QVariantMap>

#include "engine/controls/Control.h"

namespace engine {

/// What an animated model or panel is told: numbers and switches by name, and how fast it plays. The looks
/// decide what each of them moves. A value that nobody set is 0.
class Animator : public Control {
    Q_OBJECT
    Q_PROPERTY(QVariantMap values READ Values NOTIFY changed)
    Q_PROPERTY(double time READ Time NOTIFY changed)

public:
    using Control::Control;

    double GetNumber(const QString& name) const { return m_values.value(name).toDouble(); }
    void SetNumber(const QString& name, double value) { Set(name, value); }
    void SetBool(const QString& name, bool value) { Set(name, value); }

    double PlaybackRate() const { return m_playbackRate; }
    void SetPlaybackRate(double rate) { m_playbackRate = rate; }
    double Time() const { return m_time; }  ///< seconds that have been played
    void Advance(double seconds);  ///< each frame, by whoever owns it, so that slow motion slows it too

    QVariantMap Values() const { return m_values; }

Q_SIGNALS:
    void changed();

private:
    void Set(const QString& name, const QVariant& value);

    QVariantMap m_values;
    double m_playbackRate = 1;
    double m_time = 0;
};

}  // namespace engine
