/*
 * Keeps four horses galloping down a repeating stretch of track. One distance, m_run, advances by
 * the frame's time and wraps at 1200 m, after about 71 s; the horses and the camera are all placed
 * from it, so they jump back together.
 */
#include "race/TrainingRun.h"

#include <cmath>

#include "core/GameApp.h"

namespace Trovenna {

namespace {
constexpr int Lanes = 4;
constexpr double LaneWidth = 1.8;
constexpr double Pace = 16.8;    // metres a second
constexpr double Track = 1200;  // metres, then they start over
}  // namespace

TrainingRun::Horse::Horse(Component* owner, int lane)
    : lane(lane),
      place(owner, QString("place%1").arg(lane), Control::Optional),
      animator(owner, QString("animator%1").arg(lane), Control::Optional) {
    animator.SetNumber("speed", 2);
    // Rates from 0.95 to 1.04 keep the strides from staying in step.
    animator.SetPlaybackRate(0.95 + 0.03 * lane);
}

void TrainingRun::OnCreated() {
    for (int lane = 0; lane < Lanes; ++lane) m_horses.push_back(std::make_unique<Horse>(this, lane));
    btnBack.clicked.AddListener(this, [] { GameApp::Instance()->ChangeScene("MainMenu"); });
}

void TrainingRun::OnUpdate() {
    const double passed = Clock().Delta();
    m_run = std::fmod(m_run + Pace * passed, Track);
    for (const auto& horse : m_horses) {
        horse->animator.Advance(passed);
        // They take turns in front, and stay together.
        const double ahead = horse->lane % 2 * 2.5 + 1.6 * std::sin(Clock().Now() * 0.35 + horse->lane * 1.7);
        // Lanes 0 to 3 lie at x = -2.7, -0.9, 0.9 and 2.7, centred on the camera's x of 0.
        horse->place.SetPosition(
            {float((horse->lane - (Lanes - 1) / 2.0) * LaneWidth), 0, float(m_run + ahead)});
    }
    camera.SetPosition({0, 0, float(m_run + 1.2)});
}

}  // namespace Trovenna
