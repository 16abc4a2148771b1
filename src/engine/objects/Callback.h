#pragma once

#include <functional>

#include "engine/objects/Ref.h"

namespace engine {

/// A function for somebody to call later, together with the one it belongs to. Once the owner is gone it does
/// nothing.
///
///     manager.LoadText(address, {this, &Screen::OnText});
///     manager.LoadText(address, {this, [this](const QString& text) { txtNews.SetText(text); }});
template <class... Arguments>
class Callback {
public:
    using Function = std::function<void(Arguments...)>;

    Callback() = default;  ///< nobody wants to know
    Callback(Referable* owner, Function function) : m_owner(owner), m_function(std::move(function)) {}
    template <class Object, class Base>
    Callback(Object* owner, void (Base::*method)(Arguments...))
        : Callback(owner, Function([owner, method](Arguments... arguments) { (owner->*method)(arguments...); })) {}

    void operator()(Arguments... arguments) const {
        if (m_owner && m_function) m_function(arguments...);
    }
    Referable* Owner() const { return m_owner.Get(); }

private:
    Ref<Referable> m_owner;
    Function m_function;
};

}  // namespace engine
