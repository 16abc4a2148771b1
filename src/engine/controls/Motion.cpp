#include "engine/controls/Motion.h"

namespace engine::Motion {

Tween Move(Control& control, QPointF to, double seconds) {
    const QPointF from = control.Position();
    return Tween::Number(0, 1, seconds, [=, &control](double t) { control.SetPosition(from + (to - from) * t); })
        .For(control);
}

Tween Resize(Control& control, QSizeF to, double seconds) {
    const QSizeF from = control.Size();
    return Tween::Number(0, 1, seconds, [=, &control](double t) { control.SetSize(from + (to - from) * t); })
        .For(control);
}

Tween Scale(Control& control, double to, double seconds) {
    return Tween::Number(control.Scale(), to, seconds, [&control](double scale) { control.SetScale(scale); })
        .For(control);
}

Tween Turn(Control& control, double toDegrees, double seconds) {
    return Tween::Number(control.Rotation(), toDegrees, seconds,
                         [&control](double degrees) { control.SetRotation(degrees); })
        .For(control);
}

Tween Fade(Control& control, double toAlpha, double seconds) {
    return Tween::Number(control.Alpha(), toAlpha, seconds, [&control](double alpha) { control.SetAlpha(alpha); })
        .For(control);
}

Tween Fill(Image& image, double to, double seconds) {
    return Tween::Number(image.Fill(), to, seconds, [&image](double fill) { image.SetFill(fill); }).For(image);
}

}  // namespace engine::Motion
