/*
 * Sets up a stage with one camera and the "TOKYO" course, then hides the course's stalls, start
 * line and TrackPosition object and moves its finish line far away.
 */
#include "devscenes/PreviewStage.h"

#include "content/scenery/CourseScenery.h"
#include "content/scenery/MapConfiguration.h"
#include "engine/View.h"

namespace Trovenna {

PreviewStage& PreviewStage::Build(Object& parent, QVector3D eye, QVector3D lookAt) {
    Object& object = parent.AddChild("Stage");
    object.Add<View>("stage/StageView.qml");
    PreviewStage& stage = object.Add<PreviewStage>(object);
    stage.camera.place.SetPosition(eye);
    // LookAlong takes a direction, hence the difference of the two points.
    stage.camera.place.LookAlong(lookAt - eye);

    constexpr float OutOfSight = -5000;
    MapConfiguration& map = *CourseScenery::TemplateOf("TOKYO").Instantiate(&object).Get<MapConfiguration>();
    map.stalls.SetShown(false);
    map.SetEnableStartLine(false);
    map.SetFinishLinePos(0, 0, OutOfSight);
    map.TrackPosition.Owner().SetActive(false);
    return stage;
}

}  // namespace Trovenna
