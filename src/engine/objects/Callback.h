#pragma once

#include <concepts>
#include <functional>

#include "engine/objects/Ref.h"

namespace engine {

/// A function for somebody to call later, together with the one it belongs to. Once the owner is gone it does
/// nothing. Only a function that captures nothing needs no owner: any other doesn't compile without one.
///
///     manager.LoadText(address, {this, &Screen::OnText});
///     manager.LoadText(address, {this, [this](const QString& text) { txtNews.SetText(text); }});
template <class... Arguments>
class Callback {
public:
    using Function = std::function<void(Arguments...)>;

    Callback() = default;  ///< nobody wants to know
    template <std::convertible_to<void (*)(Arguments...)> Plain>
    Callback(Plain function) : m_function(function) {}
    Callback(Referable* owner, Function function)
        : m_owner(owner), m_isOwned(true), m_function(std::move(function)) {}
    template <class Object, class Base>
    Callback(Object* owner, void (Base::*method)(Arguments...))
        : Callback(owner, [owner, method](Arguments... arguments) { (owner->*method)(arguments...); }) {}

    /// Whether a call would reach anybody.
    explicit operator bool() const { return m_function && (m_owner || !m_isOwned); }
    void operator()(Arguments... arguments) const {
        if (*this) Function{m_function}(arguments...);  // a copy: the function may replace this callback
    }
    Referable* Owner() const { return m_owner.Get(); }

private:
    Ref<Referable> m_owner;
    bool m_isOwned = false;
    Function m_function;
};

}  // namespace engine
