/*
 * Registers downloaded bundles by the names of what they hold, and later reads models, animators,
 * skins and effects from them by those names. Register opens a bundle, retrying until it succeeds
 * or is given up, and then fills the registries. These keep only the bundle's record, not its
 * content, so each getter finds the record and goes through Open again. Getters therefore find a
 * name only after its bundle has been registered.
 */
#include "content/AssetBundleManager.h"

#include "api/WebRequestManager.h"
#include "base/FunctionUtils.h"
#include "content/bundles/DLCManager.h"
#include "engine/time/InBackground.h"

namespace Trovenna {

namespace {

// Register doubles it after each failure: 5, 10, 20 and so on.
constexpr double FirstPause = 5;  // seconds

template <class Value>
void AddOnce(QHash<QString, Value>& registry, const QString& name, const Value& value) {
    // QHash::insert would replace the value of a name that is already there.
    if (!registry.contains(name)) registry.insert(name, value);
}

}  // namespace

void AssetBundleManager::LoadAssetBundle(const AssetBundleRes& bundle, const Callback<>& registered) {
    if (!bundle.url.isEmpty() && !bundle.file_name.isEmpty()) StartRoutine(Register(bundle, registered));
}

// Bundle and callback are taken by value, because the routine goes on after LoadAssetBundle has
// returned.
Routine AssetBundleManager::Register(AssetBundleRes bundle, Callback<> registered) {
    // This has to come before Open, which hands on the file name and version but not the address.
    DLCManager::AddDicCachedUrl(bundle.file_name, bundle.url);
    std::optional<BundleContent> content = co_await Open(bundle);
    for (double pause = FirstPause; !content; pause *= 2) {
        // Fetched anew in each round, as the instance may have gone during the wait. Ending here
        // leaves the bundle unregistered and the callback uncalled.
        WebRequestManager* const server = WebRequestManager::Instance();
        if (!server || DLCManager::IsGivenUp(bundle.file_name)) co_return;
        co_await server->NextAnswer(pause);
        content = co_await Open(bundle);
    }
    AddElementToDicBundleNameSameVfx(content->Record());
    RegisterBundleResources(content->Record(), bundle);
    // Comes last, so that the callback can already ask for what the bundle holds.
    registered();
}

void AssetBundleManager::AddElementToDicBundleNameSameVfx(const BundleData& data) {
    if (data.bundle_name_same_vfx.isEmpty() || data.bundle_name.isEmpty()) return;
    // Both names are converted, since GetVFXAsync receives a converted name and uses the result as
    // a key of _dicVfxRes.
    AddOnce(_dicBundleNameSameVfx, FunctionUtils::ConvertCorrectItemSetName(data.bundle_name),
            FunctionUtils::ConvertCorrectItemSetName(data.bundle_name_same_vfx));
}

void AssetBundleManager::RegisterBundleResources(const BundleData& data, const AssetBundleRes& bundle) {
    for (const auto& model : {data.models.body, data.models.head, data.models.leg})
        if (model) AddOnce(_dicModelRes, model->name, bundle);
    // Animators go by the name of the body model; head and leg have no entry here.
    if (data.models.body) AddOnce(_dicAnimatorRes, data.models.body->name, bundle);
    for (const SkinData& skin : data.skins) {
        AddOnce(_dicSkinBundleRes, skin.name, bundle);
        // A skin with its own armour mesh can also be asked for as a model, under the skin's name.
        if (!skin.body_armor_mesh.isEmpty()) AddOnce(_dicModelRes, skin.name, bundle);
    }
    if (!data.vfx.isEmpty() && !data.bundle_name.isEmpty())
        AddOnce(_dicVfxRes, FunctionUtils::ConvertCorrectItemSetName(data.bundle_name), bundle);
}

Async<std::optional<BundleContent>> AssetBundleManager::Open(AssetBundleRes bundle) {
    const DLCManager::Bundle opened = co_await DLCManager::LoadAssetBundleAsync(
        bundle.file_name, DLCManager::VersionToHash(bundle.version));
    // The empty result makes Register try again and makes a getter return none.
    if (!opened) co_return {};
    co_return BundleContent::Open(*opened, bundle.file_name);
}

Async<std::optional<ModelAsset>> AssetBundleManager::GetModelAssetAsync(QString modelName) const {
    const auto content = co_await Open(_dicModelRes.value(modelName));
    if (!content) co_return {};
    // The lambda holds its own copies of content and name, so both last as long as the background
    // work does.
    const auto read = [content, modelName] { return content->Model(modelName); };
    co_return co_await InBackground(read);
}

Async<std::optional<RuntimeAnimator>> AssetBundleManager::GetRuntimeAnimatorAsync(
    QString bodyModelName) const {
    const auto content = co_await Open(_dicAnimatorRes.value(bodyModelName));
    if (!content) co_return {};
    co_return content->Animator(bodyModelName);
}

Async<std::optional<QList<MaterialRef>>> AssetBundleManager::GetSkinAsync(QString skinName) const {
    const auto content = co_await Open(_dicSkinBundleRes.value(skinName));
    if (!content) co_return {};
    const auto read = [content, skinName] { return content->Skin(skinName); };
    co_return co_await InBackground(read);
}

Async<std::optional<QList<Template>>> AssetBundleManager::GetVFXAsync(QString setName) const {
    // A set that borrows no effects stands for itself. Only one step is followed: if A points to B
    // and B to C, asking for A looks up B.
    const auto content = co_await Open(_dicVfxRes.value(_dicBundleNameSameVfx.value(setName, setName)));
    if (!content) co_return {};
    const auto read = [content] { return content->Effects(); };
    co_return co_await InBackground(read);
}

}  // namespace Trovenna
