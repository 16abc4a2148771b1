#pragma once

#include <algorithm>
#include <any>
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

/// Names one listener of a signal, so that it can be removed alone.
enum class ListenerId { None };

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

    ListenerId AddListener(Referable* owner, Function function) {
        if (m_listeners.size() == m_listeners.capacity()) RemoveGone();
        m_listeners.push_back(std::make_shared<Listener>(owner, std::move(function), ListenerId(++m_lastId)));
        return m_listeners.back()->id;
    }
    template <class Owner, class Base, class... Parameters>
    ListenerId AddListener(Owner* owner, void (Base::*method)(Parameters...)) {
        const ListenerId id = AddListener(
            owner, Function([owner, method](Arguments... arguments) { (owner->*method)(arguments...); }));
        m_listeners.back()->method = method;
        return id;
    }

    /// All listeners of one owner.
    void RemoveListener(const Referable* owner) {
        RemoveWhere([=](const Listener& listener) { return listener.owner == owner; });
    }
    template <class Base, class... Parameters>
    void RemoveListener(const Referable* owner, void (Base::*method)(Parameters...)) {
        RemoveWhere([=](const Listener& listener) {
            const auto* own = std::any_cast<decltype(method)>(&listener.method);
            return listener.owner == owner && own && *own == method;
        });
    }
    void RemoveListener(ListenerId id) {
        RemoveWhere([=](const Listener& listener) { return listener.id == id; });
    }
    void RemoveAllListeners() {
        RemoveWhere([](const Listener&) { return true; });
    }

    bool HasListeners() const {
        return std::ranges::any_of(m_listeners, [](const auto& listener) { return bool(listener->owner); });
    }

    void Dispatch(Arguments... arguments) {
        if (m_listeners.empty()) return;
        RemoveGone();
        const auto listeners =
            m_listeners;  // and nothing else of the signal from here: a listener may delete it
        for (const auto& listener : listeners)
            if (listener->owner) listener->function(arguments...);
    }

private:
    struct Listener {
        Ref<const Referable> owner;
        Function function;
        ListenerId id;
        std::any method;  ///< where it was given as one
    };

    void RemoveWhere(auto matches) {
        for (const auto& listener : m_listeners)
            if (matches(*listener)) listener->owner = nullptr;
        RemoveGone();
    }
    void RemoveGone() {
        std::erase_if(m_listeners, [](const auto& listener) { return !listener->owner; });
    }

    std::vector<std::shared_ptr<Listener>> m_listeners;
    int m_lastId = 0;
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
