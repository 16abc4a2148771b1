/*
 * Builds the post with its view and moves it along the track, writing its distance on the label.
 */
#include "content/scenery/TrackPostController.h"

#include "engine/View.h"

namespace Trovenna {

TrackPostController& TrackPostController::AddTo(Object& course, EnvironmentType type) {
    const auto build = [type](Object& object) {
        object.Add<View>("content/scenery/TrackPost.qml");
        object.Add<TrackPostController>(type).SetDistance(0);
    };
    return *course.AddChild("TrackPost", build).Get<TrackPostController>();
}

void TrackPostController::SetDistance(int distance) {
    place.SetPosition({-0.66f, type == EnvironmentType::RAINBOW ? -0.48f : -24, float(distance)});
    const QString digits = QString::number(std::abs(distance)).rightJustified(2, '0');
    // TOKYO writes "00m" at the start and "-05m" before it; the other types stay blank there. 5
    // becomes "05m".
    const bool isBlank = distance <= 0 && type != EnvironmentType::TOKYO;
    label.SetText(isBlank ? QString() : (distance < 0 ? "-" : "") + digits + "m");
    meterSign.SetShown(distance > 0);
}

TrackPostController& TrackPostController::Copy() const {
    TrackPostController& copy = AddTo(*Owner().Parent(), type);
    // SetDistance put the metres into z, so the position gives them back.
    copy.SetDistance(int(place.GetPosition().z()));
    return copy;
}

}  // namespace Trovenna
