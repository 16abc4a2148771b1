#include "race/TrainingRun.h"

#include <cmath>

#include "core/GameApp.h"

namespace Trovenna {

namespace {
constexpr int Lanes = 4;
constexpr double Track = 1200;  // metres, then they start over
}  // namespace

TrainingRun::Horse::Horse(Component* owner, int lane)
    : place(owner, QString("place%1").arg(lane), Control::Optional),
      animator(owner, QString("animator%1").arg(lane), Control::Optional),
      pace(16.5 + 0.25 * lane) {
    place.SetPosition({float(lane * 1.8 - 2.7), 0, float(lane % 2 * 2.5)});
    animator.SetNumber("speed", 2);
    animator.SetPlaybackRate(0.95 + 0.03 * lane);
}

void TrainingRun::OnCreated() {
    for (int lane = 0; lane < Lanes; ++lane) m_horses.push_back(std::make_unique<Horse>(this, lane));
    btnBack.clicked.AddListener(this, [] { GameApp::Instance()->ChangeScene("MainMenu"); });
}

void TrainingRun::OnUpdate() {
    const double passed = Clock().Delta();
    float middle = 0;
    for (const auto& horse : m_horses) {
        horse->animator.Advance(passed);
        QVector3D at = horse->place.GetPosition();
        at.setZ(float(std::fmod(at.z() + horse->pace * passed, Track)));
        horse->place.SetPosition(at);
        middle += at.z() / Lanes;
    }
    camera.SetPosition({0, 0, middle});
}

}  // namespace Trovenna
