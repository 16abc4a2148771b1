/*
 * Keeps named values and a playing time, and emits changed unless a value stays equal or no time
 * is played.
 */
#include "engine/stage/Animator.h"

namespace engine {

void Animator::Set(const QString& name, const QVariant& value) {
    QVariant& kept = m_values[name];
    if (kept == value) return;
    kept = value;
    Q_EMIT changed();
}

void Animator::Advance(double seconds) {
    if (seconds == 0 || m_playbackRate == 0) return;
    m_time += seconds * m_playbackRate;
    Q_EMIT changed();
}

}  // namespace engine
