#pragma once

#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// The sign-in of a broadcast. It exists while its scene is loaded.
class LoginStreamingController : public Component {
public:
    static LoginStreamingController* Instance() { return s_instance.Get(); }

    void OnCreated() override { s_instance = this; }

private:
    static inline Ref<LoginStreamingController> s_instance;
};

}  // namespace Trovenna
