#pragma once

#include "engine/objects/Template.h"
#include "engine/time/Async.h"

namespace Trovenna {
using namespace engine;

/// Scenery that is loaded by name when a race needs it, such as "TOKYO CITY". What isn't known comes as none.
class AddressableManager {
public:
    /// A loaded template stays until it is released.
    static Async<Template> LoadTemplateAsync(QString key);
    static void ReleaseTemplate(const QString& key) { kDicCachedTemplates.remove(key); }
    static void ReleaseAllTemplates() { kDicCachedTemplates.clear(); }

    /// One of it, as a root of the active scene.
    static Async<Ref<Object>> InstantiateTemplateAsync(QString key);
    static void ReleaseInstance(const Ref<Object>& instance) {
        if (instance) instance->Destroy();
    }

private:
    static inline QHash<QString, Template> kDicCachedTemplates;
};

}  // namespace Trovenna
