/*
 * Moves values over time by handing eased progress to callbacks. `Create` puts a shared state into
 * the world's list, handles change that state, and `Tweens::Run` advances it by the frame time of
 * its clock owner. A sequence takes its tweens out of that list and drives them from `Show`, so
 * that no frame advances them twice. A tween is over once it has arrived, was killed or lost a
 * target, and the run then drops it.
 */
#include "engine/time/Tween.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/World.h"
#include "engine/controls/Control.h"
#include "engine/objects/Component.h"

namespace engine {

struct Tween::State {
    std::function<std::function<void(double)>()> start;  ///< gives `apply`, where that isn't known before
    std::function<void(double progress)> apply;
    double seconds = 0;
    QEasingCurve curve = QEasingCurve::OutQuad;
    int loops = 1;
    std::function<void()> completed;

    std::vector<Ref<Referable>> targets;
    Ref<Object> clockOwner;
    TimeKind kind = TimeKind::Game;

    struct Part {
        std::shared_ptr<State> tween;
        double start;
        double shown = 0;  ///< how far of its time has passed
    };
    std::vector<Part> parts;  ///< of a sequence

    double elapsed = 0;
    int loopsDone = 0;
    bool paused = false;
    bool arrived = false;
    bool killed = false;

    bool IsCutShort() const {
        return killed || std::ranges::any_of(targets, [](const Ref<Referable>& target) { return !target; });
    }
    bool IsOver() const { return arrived || IsCutShort(); }
    bool IsFor(const Referable* target) const {
        return std::ranges::count(targets, target, &Ref<Referable>::Get) > 0;
    }

    // Nested sequences without targets gather theirs first. The clock is that of the first part
    // that has a clock owner, unless the sequence has one already.
    void TakeTargetsOfParts() {
        for (const Part& part : parts) {
            if (part.tween->targets.empty()) part.tween->TakeTargetsOfParts();
            targets.insert(targets.end(), part.tween->targets.begin(), part.tween->targets.end());
            if (!clockOwner) clockOwner = part.tween->clockOwner;
        }
    }

    // Time beyond a loop's end carries over into the next. With 0.5 seconds, 3 loops and a delta
    // of 1.2, two loops show their end and the third stands at 0.2. A length of zero ends at once
    // even with endless loops, as taking nothing off `elapsed` would never leave the loop.
    void Advance(double delta) {
        elapsed += delta;
        while (!IsOver() && elapsed >= seconds - 1e-9) {
            if ((loops != -1 && ++loopsDone >= loops) || seconds <= 0) return End();
            Show(seconds);
            elapsed -= seconds;
            RewindParts();
        }
        if (!IsOver()) Show(elapsed);
    }

    void End() {
        // Set before any callback runs, so that one that calls `Complete` can't end the tween a
        // second time.
        arrived = true;
        Show(seconds);
        if (completed && !IsCutShort()) std::function<void()>{completed}();  // a copy: it may set another
    }

    void Show(double time) {
        // Asked only once: later loops reuse the same `apply` and so set out from the same place.
        if (start) apply = std::exchange(start, nullptr)();
        if (apply) apply(curve.valueForProgress(seconds > 0 ? std::clamp(time / seconds, 0.0, 1.0) : 1.0));
        for (std::size_t i = 0; i < parts.size() && !IsCutShort(); ++i) {
            // Parts get the time since they were last shown, not the frame's. One that starts at 1
            // gets 0.25 when the sequence is at 1.25, then 0.35 at 1.6. One that has yet to start
            // is left alone.
            const double own = time - parts[i].start;
            if (!parts[i].tween->IsOver() && own >= -1e-9)
                parts[i].tween->Advance(own - std::exchange(parts[i].shown, own));
        }
    }

    // Without `shown` back at 0, the next loop would hand the parts negative time. `killed` stays,
    // so a killed part sits out the later loops too.
    void RewindParts() {
        for (Part& part : parts) {
            part.shown = 0;
            part.tween->arrived = false;
            part.tween->elapsed = 0;
            part.tween->loopsDone = 0;
            part.tween->RewindParts();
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
    // Progress isn't held to 0 to 1 after easing: from 10 to 20, a progress of 1.1 gives 21.
    return Create(seconds, [=](double progress) { apply(from + (to - from) * progress); });
}

Tween Tween::Colour(QColor from, QColor to, double seconds, std::function<void(QColor)> apply) {
    return Create(seconds, [=](double progress) {
        const auto mix = [progress](float a, float b) {
            return std::clamp(float(a + (b - a) * progress), 0.f, 1.f);
        };
        apply(QColor::fromRgbF(mix(from.redF(), to.redF()), mix(from.greenF(), to.greenF()),
                               mix(from.blueF(), to.blueF()), mix(from.alphaF(), to.alphaF())));
    });
}

Tween Tween::Path(std::vector<QVector3D> points, double seconds, std::function<void(QVector3D)> apply) {
    // The way covered up to each point, which makes the speed even however far apart they lie.
    // Points 3 and then 1 apart give 0, 3, 4; half the progress is a way of 2, two thirds along
    // the first line.
    std::vector<double> lengths{0};
    for (std::size_t i = 1; i < points.size(); ++i)
        lengths.push_back(lengths.back() + points[i].distanceToPoint(points[i - 1]));
    return Create(seconds, [=](double progress) {
        if (points.empty()) return;
        const double way = std::max(progress, 0.0) * lengths.back();  // an easing may overshoot both ends
        // The first point strictly beyond the way: repeated points are passed over, so the
        // division below never meets a line of no length. As the way is at least 0, there is also
        // a point before it.
        const auto next = std::upper_bound(lengths.begin(), lengths.end(), way);
        if (next == lengths.end()) return apply(points.back());
        const std::size_t i = next - lengths.begin();
        const double part = (way - lengths[i - 1]) / (lengths[i] - lengths[i - 1]);
        apply(points[i - 1] + (points[i] - points[i - 1]) * float(part));
    });
}

Tween Tween::FromThere(double seconds, std::function<std::function<void(double)>()> start) {
    Tween tween = Create(seconds, nullptr);
    tween.m_state->start = std::move(start);
    return tween;
}

Tween& Tween::For(Component* target) {
    m_state->targets.push_back(target);
    m_state->clockOwner = target ? &target->Owner() : nullptr;
    return *this;
}

Tween& Tween::For(Control& target) {
    m_state->targets.push_back(&target);
    m_state->clockOwner = target.GetObject();
    return *this;
}

Tween& Tween::For(Object& target) {
    m_state->targets.push_back(&target);
    m_state->clockOwner = &target;
    return *this;
}

Tween& Tween::Ease(const QEasingCurve& curve) {
    m_state->curve = curve;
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
    return m_state && !m_state->IsOver() && !m_state->paused;
}

void Tween::Pause() {
    if (m_state) m_state->paused = true;
}

void Tween::Resume() {
    if (m_state) m_state->paused = false;
}

void Tween::Kill() {
    // Ignored after arrival, so a part that has finished still takes part in the next loop of its
    // sequence.
    if (m_state && !m_state->arrived) m_state->killed = true;
}

void Tween::Complete() {
    const std::shared_ptr<State> state = m_state;  // its completion action may give this handle another
    // Loops that are left are skipped. The parts of a sequence catch up in `Show` and run their
    // own completion actions on the way.
    if (state && !state->IsOver()) state->End();
}

Sequence::Sequence() : Tween(Create(0, nullptr)) {
    m_state->curve = QEasingCurve::Linear;
}

Sequence& Sequence::Append(Tween tween) {
    // With 1 second appended, an interval of 0.5 and 2 seconds appended, the last starts at 1.5
    // and the whole takes 3.5. A `Join` then starts at 1.5 too.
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
    // Measured now: loops set on the part later don't lengthen the sequence. Three loops of 2
    // seconds count as 6, endless ones as a single round.
    m_state->seconds =
        std::max(m_state->seconds, start + tween.m_state->seconds * std::max(tween.m_state->loops, 1));
    m_state->parts.push_back({std::move(tween.m_state), start});
}

void Tweens::Run() {
    World& world = World::Current();
    const auto tweens = m_tweens;  // completion actions may start and end tweens
    for (const auto& tween : tweens) {
        // Before the check below, so that a sequence also ends when a target of its parts has
        // gone.
        if (tween->targets.empty()) tween->TakeTargetsOfParts();
        if (tween->IsOver() || tween->paused) continue;
        if (tween->targets.empty()) {
            Log::Error("A tween doesn't run without a target to end with: give it one with For.");
            tween->killed = true;
        } else {
            tween->Advance(world.DeltaFor(tween->clockOwner.Get(), tween->kind));
        }
    }
    std::erase_if(m_tweens, [](const auto& tween) { return tween->IsOver(); });
}

// Only marks them: the list stays as it is until the next run, so this can be called from a
// callback.
void Tweens::Kill(const Referable* target) {
    for (const auto& tween : m_tweens)
        if (tween->IsFor(target)) Tween(tween).Kill();
}

}  // namespace engine
