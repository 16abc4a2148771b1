#pragma once

#include <algorithm>
#include <functional>
#include <memory>
#include <typeindex>
#include <unordered_map>
#include <vector>

#include "engine/objects/Ref.h"

namespace engine {

class SignalBase {
public:
    virtual ~SignalBase() = default;
};

/// A notice between parts that don't know each other. Each notice is a class of its own:
///
///     struct OnShowRace : Signal<int> {};
///     Signals::Get<OnShowRace>().AddListener(this, &RaceWindow::Show);
///     Signals::Get<OnShowRace>().Dispatch(42);
///
/// Dispatch calls the listeners at once, in the order they came. They may add and remove listeners, dispatch
/// again or be destroyed meanwhile; who is removed or gone isn't called any more, who comes is called next
/// time.
template <class... Arguments>
class Signal : public SignalBase {
public:
    using Function = std::function<void(Arguments...)>;

    void AddListener(Referable* owner, Function function) {
        m_listeners.push_back(std::make_shared<Listener>(owner, std::move(function)));
    }
    template <class Owner, class Base, class... Parameters>
    void AddListener(Owner* owner, void (Base::*method)(Parameters...)) {
        AddListener(owner,
                    Function([owner, method](Arguments... arguments) { (owner->*method)(arguments...); }));
    }
    void RemoveListener(const Referable* owner) {
        for (const auto& listener : m_listeners)
            if (listener->owner == owner) listener->owner = nullptr;
        RemoveGone();
    }

    bool HasListeners() const {
        return std::ranges::any_of(m_listeners, [](const auto& listener) { return bool(listener->owner); });
    }

    void Dispatch(Arguments... arguments) {
        const auto listeners = m_listeners;
        for (const auto& listener : listeners)
            if (listener->owner) listener->function(arguments...);
        RemoveGone();
    }

private:
    struct Listener {
        Ref<const Referable> owner;
        Function function;
    };

    void RemoveGone() {
        std::erase_if(m_listeners, [](const auto& listener) { return !listener->owner; });
    }

    std::vector<std::shared_ptr<Listener>> m_listeners;
};

/// All signals of the running game, by type.
class Signals {
public:
    template <class T>
    static T& Get() {
        std::unique_ptr<SignalBase>& signal = Current().m_signals[typeid(T)];
        if (!signal) signal = std::make_unique<T>();
        return static_cast<T&>(*signal);
    }

private:
    static Signals& Current();
    std::unordered_map<std::type_index, std::unique_ptr<SignalBase>> m_signals;
};

}  // namespace engine
