#include "content/AddressableManager.h"

#include "content/scenery/CourseScenery.h"

namespace Trovenna {

namespace {

/// The loader: it takes a frame, so that what covers the screen meanwhile is seen.
Async<Template> LoadScenery(QString key) {
    co_await Wait::Frame();
    co_return CourseScenery::TemplateOf(key);
}

}  // namespace

Async<Template> AddressableManager::LoadTemplateAsync(QString key) {
    if (kDicCachedTemplates.contains(key)) co_return kDicCachedTemplates.value(key);
    if (key.isEmpty()) co_return {};
    const Template loaded = co_await LoadScenery(key);
    if (loaded) kDicCachedTemplates.insert(key, loaded);
    co_return loaded;
}

Async<Ref<Object>> AddressableManager::InstantiateTemplateAsync(QString key) {
    if (key.isEmpty()) co_return {};
    const Template loaded = co_await LoadScenery(key);
    co_return loaded ? Ref<Object>(&loaded.Instantiate()) : Ref<Object>();
}

}  // namespace Trovenna
