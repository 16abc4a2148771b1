#pragma once

#include "race/scene/RacePart.h"

namespace Trovenna {

class TrackPostController;

/// Goes down the track with the leader: it keeps the distance posts around him, turns the last 300 m into
/// silhouettes, and begins the recording of the finish.
class HomeStraight : public RacePart {
public:
    using RacePart::RacePart;

    void InitTrackPost();  ///< once the course is there
    void ShowWinnerStage();

    void OnFixedStep() override;

private:
    void MovePosts(float leader);
    void ShowLast300m();
    void ShowEnvironment(bool show);
    void ShowHorseMaterial(bool show);

    std::vector<TrackPostController*> trackPosts;
    bool m_isAtTheLine = false;  ///< the leader
};

}  // namespace Trovenna
