#pragma once

#include "engine/World.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// A label whose links open in the browser: "Read the <link=\"https://...\">rules</link>".
class TextHyperLink : public Text {
public:
    template <class Parent>
    TextHyperLink(Parent* parent, const QString& name, Need need = Required) : Text(parent, name, need) {
        connect(this, &Text::linkPressed,
                [](const QString& address) { Device().phone->OpenAddress(address); });
    }
};

}  // namespace Trovenna
