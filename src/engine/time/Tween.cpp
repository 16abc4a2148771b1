#include "engine/time/Tween.h"

#include <algorithm>
#include <cmath>

#include "engine/World.h"
#include "engine/controls/Control.h"
#include "engine/objects/Component.h"

namespace engine {

struct Tween::State {
    std::function<void(double progress)> apply;
    double seconds = 0;
    QEasingCurve curve = QEasingCurve::OutQuad;
    double delay = 0;
    int loops = 1;
    std::function<void()> completed;

    Ref<Referable> target;
    bool hasTarget = false;
    Ref<Component> clockOwner;
    TimeKind kind = TimeKind::Game;
    QString id;

    struct Part {
        std::shared_ptr<State> tween;
        double start;
        double shown = 0;  ///< how far of its time has passed
    };
    std::vector<Part> parts;  ///< of a sequence

    double elapsed = 0;
    bool paused = false;
    bool ended = false;

    double Length() const { return delay + seconds; }

    void Advance(double delta) {
        elapsed += delta;
        while (!ended && elapsed >= Length() - 1e-9) {
            if (loops > 1) --loops;
            else if (loops != -1) return End();
            if (Length() <= 0) return End();  // nothing to repeat
            Show(seconds);
            elapsed -= Length();
            Restart();
        }
        if (!ended && elapsed >= delay) Show(elapsed - delay);
    }

    void End() {
        ended = true;
        Show(seconds);
        if (completed) completed();
    }

    void Show(double time) {
        if (apply) apply(curve.valueForProgress(seconds > 0 ? std::clamp(time / seconds, 0.0, 1.0) : 1.0));
        for (Part& part : parts) {
            State& tween = *part.tween;
            if (tween.ended || time < part.start - 1e-9 || (tween.hasTarget && !tween.target)) continue;
            tween.Advance(time - part.start - std::exchange(part.shown, time - part.start));
        }
    }

    void Restart() {
        for (Part& part : parts) {
            part.shown = 0;
            part.tween->ended = false;
            part.tween->elapsed = 0;
        }
    }
};

Tween Tween::Create(double seconds, std::function<void(double)> apply) {
    auto state = std::make_shared<State>();
    state->seconds = seconds;
    state->apply = std::move(apply);
    World::Current().tweens.m_tweens.push_back(state);
    return Tween(std::move(state));
}

Tween Tween::Number(double from, double to, double seconds, std::function<void(double)> apply) {
    return Create(seconds, [=](double progress) { apply(from + (to - from) * progress); });
}

Tween Tween::Vector(QVector3D from, QVector3D to, double seconds, std::function<void(QVector3D)> apply) {
    return Create(seconds, [=](double progress) { apply(from + (to - from) * float(progress)); });
}

Tween Tween::Colour(QColor from, QColor to, double seconds, std::function<void(QColor)> apply) {
    return Create(seconds, [=](double progress) {
        const auto mix = [progress](float a, float b) { return std::clamp(float(a + (b - a) * progress), 0.f, 1.f); };
        apply(QColor::fromRgbF(mix(from.redF(), to.redF()), mix(from.greenF(), to.greenF()),
                               mix(from.blueF(), to.blueF()), mix(from.alphaF(), to.alphaF())));
    });
}

Tween Tween::Path(std::vector<QVector3D> points, double seconds, std::function<void(QVector3D)> apply) {
    std::vector<double> lengths{0};
    for (std::size_t i = 1; i < points.size(); ++i)
        lengths.push_back(lengths.back() + points[i].distanceToPoint(points[i - 1]));
    return Create(seconds, [=](double progress) {
        if (points.empty()) return;
        const double way = progress * lengths.back();
        const auto next = std::upper_bound(lengths.begin(), lengths.end(), way);
        if (next == lengths.end()) return apply(points.back());
        const std::size_t i = next - lengths.begin();
        const double part = (way - lengths[i - 1]) / (lengths[i] - lengths[i - 1]);
        apply(points[i - 1] + (points[i] - points[i - 1]) * float(part));
    });
}

Tween& Tween::For(Component* target) {
    m_state->target = target;
    m_state->hasTarget = true;
    m_state->clockOwner = target;
    return *this;
}

Tween& Tween::For(Control& target) {
    m_state->target = &target;
    m_state->hasTarget = true;
    m_state->clockOwner = target.Owner();
    return *this;
}

Tween& Tween::Named(const QString& id) {
    m_state->id = id;
    return *this;
}

Tween& Tween::Ease(const QEasingCurve& curve) {
    m_state->curve = curve;
    return *this;
}

Tween& Tween::Delay(double seconds) {
    m_state->delay = seconds;
    return *this;
}

Tween& Tween::RealTime() {
    m_state->kind = TimeKind::Real;
    return *this;
}

Tween& Tween::Loops(int times) {
    m_state->loops = times;
    return *this;
}

Tween& Tween::OnComplete(std::function<void()> action) {
    m_state->completed = std::move(action);
    return *this;
}

bool Tween::IsRunning() const {
    return m_state && !m_state->ended && !m_state->paused && (!m_state->hasTarget || m_state->target);
}

void Tween::Pause() {
    if (m_state) m_state->paused = true;
}

void Tween::Resume() {
    if (m_state) m_state->paused = false;
}

void Tween::Kill() {
    if (m_state) m_state->ended = true;
}

void Tween::Complete() {
    if (m_state && !m_state->ended) m_state->End();
}

Sequence::Sequence() : Tween(Create(0, nullptr)) { m_state->curve = QEasingCurve::Linear; }

Sequence& Sequence::Append(Tween tween) {
    m_lastStart = m_state->seconds;
    Insert(std::move(tween), m_lastStart);
    return *this;
}

Sequence& Sequence::Join(Tween tween) {
    Insert(std::move(tween), m_lastStart);
    return *this;
}

Sequence& Sequence::Interval(double seconds) {
    m_state->seconds += seconds;
    return *this;
}

void Sequence::Insert(Tween tween, double start) {
    std::erase(World::Current().tweens.m_tweens, tween.m_state);  // from now on this sequence drives it
    m_state->seconds = std::max(m_state->seconds, start + tween.m_state->Length() * tween.m_state->loops);
    m_state->parts.push_back({std::move(tween.m_state), start});
}

void Tweens::Run() {
    World& world = World::Current();
    const auto tweens = m_tweens;  // completion actions may start and end tweens
    for (const auto& tween : tweens) {
        if (tween->ended || tween->paused) continue;
        if (tween->hasTarget && !tween->target)
            tween->ended = true;
        else
            tween->Advance(world.DeltaFor(tween->clockOwner.Get(), tween->kind));
    }
    std::erase_if(m_tweens, [](const auto& tween) { return tween->ended; });
}

void Tweens::ForEach(const std::function<bool(const Tween::State&)>& matches, void (Tween::*action)()) {
    const auto tweens = m_tweens;
    for (const auto& tween : tweens)
        if (!tween->ended && matches(*tween)) (Tween(tween).*action)();
}

void Tweens::Kill(const Referable* target) {
    ForEach([=](const Tween::State& tween) { return tween.target == target; }, &Tween::Kill);
}

void Tweens::Complete(const Referable* target) {
    ForEach([=](const Tween::State& tween) { return tween.target == target; }, &Tween::Complete);
}

void Tweens::Kill(const QString& id) {
    ForEach([&](const Tween::State& tween) { return tween.id == id; }, &Tween::Kill);
}

void Tweens::Complete(const QString& id) {
    ForEach([&](const Tween::State& tween) { return tween.id == id; }, &Tween::Complete);
}

}  // namespace engine
