#pragma once

#include <QColor>
#include <QEasingCurve>
#include <QVector3D>
#include <functional>
#include <memory>
#include <vector>

#include "engine/objects/Ref.h"
#include "engine/time/GameClock.h"

namespace engine {

class Component;
class Control;
class Object;
class Sequence;

/// A value on its way from one state to another. It starts with the next frame's tweens and goes on by
/// itself; this handle changes it and stays valid after it has ended. It needs a target to end with, and
/// doesn't run without one.
///
///     Tween::Number(0, 1, 0.2, [this](double alpha) { SetAlpha(alpha); }).For(this).OnComplete(...);
class Tween {
public:
    Tween() = default;

    static Tween Number(double from, double to, double seconds, std::function<void(double)> apply);
    static Tween Colour(QColor from, QColor to, double seconds, std::function<void(QColor)> apply);
    /// Straight lines through all points, at an even speed.
    static Tween Path(std::vector<QVector3D> points, double seconds, std::function<void(QVector3D)> apply);
    /// For one that sets out from wherever things stand by then: `start` is asked when its turn has come, and
    /// returns what to do with the progress from 0 to 1.
    static Tween FromThere(double seconds, std::function<std::function<void(double)>()> start);

    /// Ends with the first of its targets to go, follows the scene time of the one named last, and can be
    /// killed by each. A sequence without a target takes those of its parts.
    Tween& For(Component* target);
    Tween& For(Control& target);
    Tween& For(Object& target);
    Tween& Ease(const QEasingCurve& curve);  ///< slowing down when nothing is said
    Tween& RealTime();
    Tween& Loops(int times);  ///< -1 for ever; each from the start
    Tween& OnComplete(std::function<void()> action);

    bool IsRunning() const;
    void Pause();
    void Resume();
    void Kill();      ///< stays where it is, without the completion action
    void Complete();  ///< jumps to its end and runs the completion action

private:
    friend class Sequence;
    friend class Tweens;
    struct State;
    explicit Tween(std::shared_ptr<State> state) : m_state(std::move(state)) {}
    static Tween Create(double seconds, std::function<void(double)> apply);

    std::shared_ptr<State> m_state;
};

/// Tweens one after another or side by side, run and ended as one.
class Sequence : public Tween {
public:
    Sequence();
    Sequence& Append(Tween tween);  ///< after everything so far
    Sequence& Join(Tween tween);    ///< together with the one appended last
    Sequence& Interval(double seconds);

private:
    void Insert(Tween tween, double start);
    double m_lastStart = 0;
};

/// All running tweens.
class Tweens {
public:
    void Run();
    void Kill(const Referable* target);  ///< all that have this target

private:
    friend class Tween;
    friend class Sequence;

    std::vector<std::shared_ptr<Tween::State>> m_tweens;
};

}  // namespace engine
