#pragma once

#include "engine/stage/Transform.h"

namespace engine {

/// How a camera sees.
struct Optics {
    Q_GADGET
    Q_PROPERTY(double fieldOfView MEMBER fieldOfView)
    Q_PROPERTY(double skyFieldOfView MEMBER skyFieldOfView)
    Q_PROPERTY(double farClip MEMBER farClip)
    Q_PROPERTY(bool showsSky MEMBER showsSky)
    Q_PROPERTY(bool isBacklit MEMBER isBacklit)
    Q_PROPERTY(int smoothing MEMBER smoothing)

public:
    enum Smoothing { None, Low, High };

    double fieldOfView = 40;    ///< degrees, from bottom to top of a 16:9 picture
    double skyFieldOfView = 0;  ///< where the sky has one of its own
    double farClip = 3000;
    bool showsSky = true;    ///< otherwise a plain colour
    bool isBacklit = false;  ///< black shapes on black ground, lit from the horizon behind them
    int smoothing = Low;     ///< of edges

    friend bool operator==(const Optics&, const Optics&) = default;
};

/// Looks along the forward direction of its place, once a Stage3D looks through it.
class Camera : public Transform {
public:
    explicit Camera(double fieldOfView = 40) { optics.fieldOfView = fieldOfView; }

    Optics optics;
};

}  // namespace engine
