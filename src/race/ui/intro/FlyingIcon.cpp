/*
 * Moves an icon between the middle of the screen and its corner by animating its scale, its way
 * and a dimmer together. One tween handle holds the current motion, and PlaceInCorner is the
 * common reset that the constructor and Grow build on.
 */
#include "race/ui/intro/FlyingIcon.h"

#include "engine/controls/Motion.h"

namespace Trovenna {

namespace {
constexpr double LargestScale = 2.25;
constexpr double Dimmed = 0.5;
constexpr double DimSeconds = 0.25;
}  // namespace

FlyingIcon::FlyingIcon(Component* owner, const QString& name, double restingScale)
    : Control(owner, name), m_restingScale(restingScale) {
    PlaceInCorner(false);
}

void FlyingIcon::Grow(double fromScale, double seconds) {
    // Ends any motion and shows the icon; the lines below then override its place, size and
    // dimmer.
    PlaceInCorner(true);
    way.SetValue(0);
    icon.SetScale(fromScale);
    dimmer.SetShown(true);
    m_motion = Sequence()
                   .Join(Motion::Fade(dimmer, Dimmed, DimSeconds).Ease(QEasingCurve::Linear))
                   .Join(Motion::Scale(icon, LargestScale, seconds).Ease(QEasingCurve::OutCubic))
                   .For(*this);
}

void FlyingIcon::Fly(double seconds) {
    // Jumps to the end of an unfinished growth, so that the flight starts from full size and full
    // dimming.
    m_motion.Complete();
    m_motion = Sequence()
                   .Join(Motion::Fade(dimmer, 0, seconds).Ease(QEasingCurve::Linear))
                   .Join(Motion::Scale(icon, m_restingScale, seconds).Ease(QEasingCurve::Linear))
                   .Join(way.MoveTo(1, seconds).Ease(QEasingCurve::Linear))
                   .For(*this);
}

void FlyingIcon::PlaceInCorner(bool shown) {
    // Must come first, or a running motion would go on changing the values set below.
    m_motion.Kill();
    way.SetValue(1);
    icon.SetScale(m_restingScale);
    icon.SetShown(shown);
    dimmer.SetAlpha(0);
    dimmer.SetShown(false);
}

}  // namespace Trovenna
