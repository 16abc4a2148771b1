#pragma once

#include <optional>
#include <stdexcept>

#include "engine/World.h"

namespace engine {

/// A result that comes later, for any number of routines to wait for. Copies speak of the same result.
///
/// Somebody completes or fails it by hand, or it is the return type of a coroutine that belongs to the
/// application and not to an object:
///
///     Async<QStringList> Wallet::Sign(QString message) { ...; co_return fields; }
///     QStringList fields = co_await wallet.Sign(message);
template <class T>
class Async {
    struct State {
        std::optional<T> value;
        std::exception_ptr error;
        bool IsDone() const { return value || error; }
    };

public:
    Async() : m_state(std::make_shared<State>()) {}

    bool IsDone() const { return m_state->IsDone(); }
    void Complete(T value) const {
        if (!IsDone()) m_state->value = std::move(value);
    }
    void Fail(std::exception_ptr error) const {
        if (!IsDone()) m_state->error = std::move(error);
    }
    const T& Result() const {
        if (m_state->error) std::rethrow_exception(m_state->error);
        return m_state->value.value();
    }

    auto operator co_await() const {
        struct Awaiter : WaitAwaiter {
            Async async;
            bool await_ready() const { return async.IsDone(); }
            T await_resume() const { return async.Result(); }
        };
        const auto isDone = [state = m_state] { return state->IsDone(); };
        return Awaiter{{Wait::Until(isDone)}, *this};
    }

    struct promise_type : RoutinePromise {
        Async result;

        Async get_return_object() { return result; }
        std::suspend_never initial_suspend() {
            auto started = std::make_shared<RunningRoutine>();
            started->root = started->innermost = std::coroutine_handle<promise_type>::from_promise(*this);
            started->resuming = true;  // until its first wait or its end
            run = started.get();
            World::Current().routines.Adopt(std::move(started));
            return {};
        }
        auto final_suspend() noexcept {
            run->resuming = false;
            return std::suspend_always{};
        }
        void return_value(T value) { result.Complete(std::move(value)); }
        void unhandled_exception() { result.Fail(std::current_exception()); }
    };

private:
    std::shared_ptr<State> m_state;
};

}  // namespace engine
