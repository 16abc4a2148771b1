#pragma once

#include "engine/controls/Sprite.h"
#include "engine/objects/Callback.h"
#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// Pictures that are downloaded once and then kept among the game's files.
class HttpImageGetterController {
public:
    /// The names of its files begin so and go on with the hash of the address, which so never names a file.
    static constexpr QLatin1String SAVE_PATH{"cache-"};

    explicit HttpImageGetterController(Component& component) : m_component(component) {}

    /// `OnLoadDone` gets no sprite when the picture can't be kept, and nothing at all when it doesn't come.
    void GetImage(const QString& url, const Callback<const Sprite&>& OnLoadDone) const;

private:
    Component& m_component;
};

}  // namespace Trovenna
