/*
 * Keeps the list of running coroutines and resumes those whose wait is over. Start runs a routine
 * up to its first wait, Suspend notes what it waits for, and ResumeFrame and ResumeEndOfFrame go
 * through the list by way of ResumeWhere. Finish destroys the coroutine and marks its run as
 * ended; the entry leaves the list later.
 */
#include "engine/time/Routine.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/World.h"
#include "engine/objects/Component.h"

namespace engine {

bool RoutineHandle::IsRunning() const {
    const auto run = m_run.lock();
    return run && !run->ended && !run->stopped;
}

void RoutineHandle::Stop() {
    // Just sets a mark, so a routine can stop itself while it runs; the next pass of ResumeWhere
    // destroys it.
    if (const auto run = m_run.lock()) run->stopped = true;
}

bool RunningRoutine::IsOrphan() const {
    const auto hasLostSubject = [](const RoutinePromise* promise) {
        // An empty subject means a coroutine bound to no object; one that is set but null has lost
        // its object.
        return promise->subject && !*promise->subject;
    };
    return (hasOwner && !owner) || std::ranges::any_of(promises, hasLostSubject);
}

void Routines::EndOrphans() {
    for (const auto& run : m_runs)
        if (!run->ended && run->IsOrphan()) Finish(*run);
}

void Routines::EndAll() {
    for (const auto& run : m_runs)
        if (!run->ended) Finish(*run);
    m_runs.clear();
}

RoutineHandle Routines::Start(Routine routine, Component* owner) {
    auto run = std::make_shared<RunningRoutine>();
    run->owner = owner;
    run->hasOwner = owner != nullptr;
    RoutinePromise& promise = routine.m_handle.promise();
    promise.run = run.get();
    run->promises = {&promise};
    // The exchange empties the Routine, whose destructor would otherwise destroy the coroutine
    // that the run now owns.
    run->root = run->innermost = std::exchange(routine.m_handle, {});
    m_runs.push_back(run);
    Resume(*run);
    return RoutineHandle(run);
}

void Routines::Adopt(std::shared_ptr<RunningRoutine> run) {
    m_runs.push_back(std::move(run));
}

void Routines::Suspend(RunningRoutine& run, Wait wait) {
    World& world = World::Current();
    run.waitingSince = world.Frame();
    // Due on the clock that the wait follows: half a second from 12.0 is due at 12.5.
    run.due = world.Now(run.owner.Get(), wait.time) + wait.seconds;
    run.wait = std::move(wait);
    run.resuming = false;
}

void Routines::StopAllOf(const Component* owner) {
    // Without hasOwner, a null owner would match the routines that never had one.
    for (const auto& run : m_runs)
        if (run->hasOwner && run->owner == owner) run->stopped = true;
}

void Routines::Resume(RunningRoutine& run) {
    run.resuming = true;
    run.innermost.resume();
    run.resuming = false;
    // Asks the root, since an inner routine that ends hands control back to the one waiting for it
    // within the same resume.
    if (run.root.done()) Finish(run);
}

void Routines::Finish(RunningRoutine& run) {
    try {
        // The error lives in the root's promise, so it must be read before destroy frees it.
        if (const std::exception_ptr error = run.promises.front()->error) std::rethrow_exception(error);
    } catch (const std::exception& failure) {
        Log::Error(QStringLiteral("A routine ended early: %1").arg(QString::fromUtf8(failure.what())));
    } catch (...) {
        Log::Error(QStringLiteral("A routine ended early."));
    }
    // Set before destroy, because destructors of the coroutine's locals may run code that looks at
    // this run.
    run.ended = true;
    run.root.destroy();
}

void Routines::ResumeWhere(const std::function<bool(const RunningRoutine&)>& isDue) {
    // Routines that start meanwhile are appended; their first wait is never over in the same frame.
    for (auto it = m_runs.begin(); it != m_runs.end(); ++it) {
        const std::shared_ptr<RunningRoutine> run = *it;
        if (run->ended || run->resuming) continue;
        // IsOrphan comes first, so the owner is there when IsActive is asked. Runs without an
        // owner go on regardless of activity.
        const bool ownerGone = run->IsOrphan() || (run->hasOwner && !run->owner->IsActive());
        if (run->root.done() || run->stopped || ownerGone)
            Finish(*run);
        else if (isDue(*run))
            Resume(*run);
    }
    // Removal waits until the loop is over, to keep its iterator valid.
    RemoveEnded();
}

void Routines::ResumeFrame() {
    World& world = World::Current();
    ResumeWhere([&](const RunningRoutine& run) {
        // A wait begun in frame 10 is first looked at in frame 11, even a condition that already
        // holds.
        if (run.waitingSince == world.Frame()) return false;
        switch (run.wait.kind) {
            case Wait::NextFrame:
                return true;
            case Wait::Time:
                // The small margin lets a clock that rounding left just short of the due time
                // count as there.
                return world.Now(run.owner.Get(), run.wait.time) >= run.due - 1e-9;
            case Wait::Condition:
                return run.wait.condition();
            case Wait::EndOfFrame:
                return false;
        }
        return false;
    });
}

void Routines::ResumeEndOfFrame() {
    ResumeWhere([](const RunningRoutine& run) { return run.wait.kind == Wait::EndOfFrame; });
}

void Routines::RemoveEnded() {
    m_runs.remove_if([](const std::shared_ptr<RunningRoutine>& run) { return run->ended; });
}

}  // namespace engine
