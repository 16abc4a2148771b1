#pragma once

namespace engine {

/// Which time a wait, a timer or a tween follows.
enum class TimeKind {
    Game,  ///< the time of the owner's scene: slowed, stopped or sped up with it
    Real,  ///< never scaled
};

/// The game time of one scene. Each scene has its own, so that a race in slow motion leaves the menu around
/// it alone.
class GameClock {
public:
    double Now() const { return m_now; }      ///< seconds since the scene was loaded
    double Delta() const { return m_delta; }  ///< length of the current frame, or of the current fixed step
    double Scale() const { return m_scale; }
    void SetScale(double scale) { m_scale = scale < 0 ? 0 : scale; }  ///< from the next frame on

    void SetFixedStep(double seconds) { m_fixedStep = seconds; }

private:
    friend class Scenes;
    friend class World;

    double m_now = 0;
    double m_delta = 0;
    double m_scale = 1;
    double m_fixedStep = 0.02;
    double m_sinceFixedStep = 0;
};

}  // namespace engine
