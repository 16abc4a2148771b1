#pragma once

#include <QtGlobal>
#include <concepts>
#include <coroutine>
#include <exception>
#include <functional>
#include <list>
#include <memory>
#include <optional>
#include <utility>
#include <vector>

#include "engine/objects/Ref.h"
#include "engine/time/GameClock.h"

namespace engine {

class Component;
class Routines;
struct RoutinePromise;

/// What a routine waits for. A plain value: it may be kept and waited for again.
///
///     Routine SplashScreen::ShowLogo() {
///         co_await Wait::Seconds(0.5);
///         co_await Wait::Until([this] { return m_loaded; });
///         co_await FadeOut();  // another routine
///     }
struct Wait {
    enum Kind { NextFrame, EndOfFrame, Time, Condition };

    static Wait Frame() { return {NextFrame}; }
    static Wait FrameEnd() { return {EndOfFrame}; }  ///< after everything of this frame is drawn
    static Wait Seconds(double seconds) { return {Time, seconds, TimeKind::Game}; }
    static Wait RealSeconds(double seconds) { return {Time, seconds, TimeKind::Real}; }
    template <class Function>
    static Wait Until(Function&& condition) {
        static_assert(
            std::is_lvalue_reference_v<Function> || std::is_trivially_destructible_v<Function>,
            "Give a condition that keeps more than plain values a name first: the compiler destroys it twice inside a co_await.");
        return {Condition, 0, TimeKind::Game, std::forward<Function>(condition)};
    }

    Kind kind = NextFrame;
    double seconds = 0;
    TimeKind time = TimeKind::Game;
    std::function<bool()> condition;  ///< asked once a frame
};

/// A routine under way, from its start to its end, with the routines it waits for.
struct RunningRoutine {
    Ref<Component> owner;
    bool hasOwner = false;
    std::coroutine_handle<> root;
    std::coroutine_handle<> innermost;            ///< where it goes on
    std::vector<const RoutinePromise*> promises;  ///< from the root to the innermost
    Wait wait;
    double due = 0;
    quint64 waitingSince = 0;  ///< frame number
    bool resuming = false;
    bool stopped = false;
    bool ended = false;

    bool IsOrphan() const;  ///< its owner is gone, or an object that one of its coroutines is a method of
};

/// A coroutine keeps only the address of its lambda, and the lambda is gone after the first wait.
template <class T>
concept CapturingLambda =
    requires { &T::operator(); } && !std::is_empty_v<T> && !std::is_copy_assignable_v<T>;

/// What all coroutine types of the layer have in common.
struct RoutinePromise {
    RoutinePromise() = default;
    /// The compiler hands in the object of a method, or else the first parameter.
    template <class First>
    explicit RoutinePromise(const First& first) {
        static_assert(!CapturingLambda<First>,
                      "A coroutine lambda must not capture: make it a method, or pass parameters.");
        if constexpr (std::derived_from<First, Referable>) subject = &first;
    }

    std::optional<Ref<const Referable>> subject;  ///< the coroutine ends with it
    RunningRoutine* run = nullptr;
    std::coroutine_handle<> waiting;  ///< the routine that waits for this one
    std::exception_ptr error;

    void unhandled_exception() { error = std::current_exception(); }
};

/// Work that spreads over frames, written as a coroutine. Component::StartRoutine runs it. One that is a
/// method also ends with its own object, and takes those along that wait for it.
class Routine {
public:
    struct promise_type : RoutinePromise {
        promise_type() = default;
        template <class First, class... Others>
        explicit promise_type(const First& first, const Others&...) : RoutinePromise(first) {}

        Routine get_return_object() {
            return Routine(std::coroutine_handle<promise_type>::from_promise(*this));
        }
        std::suspend_always initial_suspend() noexcept { return {}; }
        auto final_suspend() noexcept {
            struct BackToWaiting {
                bool await_ready() noexcept { return false; }
                std::coroutine_handle<> await_suspend(std::coroutine_handle<promise_type> self) noexcept {
                    RoutinePromise& promise = self.promise();
                    if (!promise.waiting) return std::noop_coroutine();
                    promise.run->innermost = promise.waiting;
                    promise.run->promises.pop_back();
                    return promise.waiting;
                }
                void await_resume() noexcept {}
            };
            return BackToWaiting{};
        }
        void return_void() {}
    };

    Routine(Routine&& other) noexcept : m_handle(std::exchange(other.m_handle, {})) {}
    Routine& operator=(Routine&& other) noexcept {
        std::swap(m_handle, other.m_handle);
        return *this;
    }
    ~Routine() {
        if (m_handle) m_handle.destroy();
    }

    // Waiting for a routine runs it inside the waiting one.
    bool await_ready() const { return false; }
    template <std::derived_from<RoutinePromise> Promise>
    std::coroutine_handle<> await_suspend(std::coroutine_handle<Promise> waiting) {
        RoutinePromise& promise = m_handle.promise();
        promise.run = waiting.promise().run;
        promise.waiting = waiting;
        promise.run->innermost = m_handle;
        promise.run->promises.push_back(&promise);
        return m_handle;
    }
    void await_resume() const {
        if (m_handle.promise().error) std::rethrow_exception(m_handle.promise().error);
    }

private:
    friend class Routines;
    explicit Routine(std::coroutine_handle<promise_type> handle) : m_handle(handle) {}

    std::coroutine_handle<promise_type> m_handle;
};

/// Tells of a started routine and stops it. Stays valid after the routine has ended.
class RoutineHandle {
public:
    RoutineHandle() = default;
    bool IsRunning() const;
    void Stop();

private:
    friend class Routines;
    explicit RoutineHandle(const std::shared_ptr<RunningRoutine>& run) : m_run(run) {}
    std::weak_ptr<RunningRoutine> m_run;
};

/// Runs the routines of the game, frame by frame.
class Routines {
public:
    ~Routines() { EndAll(); }

    RoutineHandle Start(Routine routine, Component* owner);
    void StopAllOf(const Component* owner);
    void EndOrphans();  ///< before their owners are freed, which their locals may still need
    void EndAll();

    void ResumeFrame();       ///< those whose wait is over
    void ResumeEndOfFrame();  ///< those that wait for the frame's end

    /// For coroutine types of their own: keeps `run` going until its coroutine ends.
    void Adopt(std::shared_ptr<RunningRoutine> run);
    static void Suspend(RunningRoutine& run, Wait wait);

private:
    void Resume(RunningRoutine& run);
    void Finish(RunningRoutine& run);
    void ResumeWhere(const std::function<bool(const RunningRoutine&)>& isDue);
    void RemoveEnded();

    std::list<std::shared_ptr<RunningRoutine>> m_runs;
};

/// Makes `co_await Wait::...` work in every coroutine of the layer.
struct WaitAwaiter {
    Wait wait;
    bool await_ready() const { return false; }
    template <std::derived_from<RoutinePromise> Promise>
    void await_suspend(std::coroutine_handle<Promise> waiting) {
        RunningRoutine& run = *waiting.promise().run;
        run.innermost = waiting;
        Routines::Suspend(run, std::move(wait));
    }
    void await_resume() const {}
};
inline WaitAwaiter operator co_await(Wait wait) {
    return {std::move(wait)};
}

}  // namespace engine
