#pragma once

#include <optional>
#include <stdexcept>

#include "engine/World.h"

namespace engine {

/// Whether a coroutine with such parameters, the object of a method first, can't be left with a dangling
/// reference.
template <class First = void, class... Others>
constexpr bool OutlivesCaller =
    (!std::is_reference_v<First> || std::derived_from<std::remove_cvref_t<First>, Referable> ||
     std::is_empty_v<std::remove_cvref_t<First>>) &&
    (!std::is_reference_v<Others> && ...);

/// A result that comes later, for any number of routines to wait for. Copies speak of the same result.
///
/// Somebody completes or fails it by hand, or it is the return type of a coroutine, which starts at once:
///
///     Async<QStringList> Wallet::Sign(QString message) { ...; co_return fields; }
///     QStringList fields = co_await wallet.Sign(message);
///
/// Such a coroutine outlives its caller, so it takes its parameters by value. As a method it goes on while
/// its object is hidden and ends with it; the result fails then.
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

    template <class... Parameters>
    struct Promise : RoutinePromise {
        Promise() = default;
        template <class First, class... Others>
        explicit Promise(const First& first, const Others&...) : RoutinePromise(first) {
            static_assert(
                OutlivesCaller<Parameters...>,
                "An Async coroutine takes values, and is static or a method of something Referable.");
        }
        ~Promise() {
            if (!result.IsDone())
                result.Fail(std::make_exception_ptr(std::runtime_error("what it waited for is gone")));
        }

        Async result;

        Async get_return_object() { return result; }
        std::suspend_never initial_suspend() {
            auto started = std::make_shared<RunningRoutine>();
            started->root = started->innermost = std::coroutine_handle<Promise>::from_promise(*this);
            started->promises = {this};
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

template <class T, class... Parameters>
struct std::coroutine_traits<engine::Async<T>, Parameters...> {
    using promise_type = typename engine::Async<T>::template Promise<Parameters...>;
};
