#pragma once

#include "api/records/AccountRecords.h"
#include "base/DSingleton.h"
#include "content/bundles/BundleContent.h"
#include "engine/objects/Callback.h"
#include "engine/time/Async.h"

namespace Trovenna {
using namespace engine;

/// The armour, skins and effects that the server hands out in bundles. Once a bundle is registered, what it
/// holds can be asked for by name; what isn't there or can't be read comes as none.
class AssetBundleManager : public DSingleton<AssetBundleManager> {
public:
    /// Registers a bundle in the background. One that can't be reached is tried again later, at growing
    /// intervals.
    void LoadAssetBundle(const AssetBundleRes& bundle, const Callback<>& registered = {});

    Async<std::optional<ModelAsset>> GetModelAssetAsync(QString modelName) const;
    Async<std::optional<RuntimeAnimator>> GetRuntimeAnimatorAsync(QString bodyModelName) const;
    Async<std::optional<QList<MaterialRef>>> GetSkinAsync(QString skinName) const;
    /// The name of an item set as FunctionUtils::ConvertCorrectItemSetName gives it.
    Async<std::optional<QList<Template>>> GetVFXAsync(QString setName) const;

private:
    using Registry = QHash<QString, AssetBundleRes>;

    Routine Register(AssetBundleRes bundle, Callback<> registered);
    void RegisterBundleResources(const BundleData& data, const AssetBundleRes& bundle);
    void AddElementToDicBundleNameSameVfx(const BundleData& data);
    static Async<std::optional<BundleContent>> Open(AssetBundleRes bundle);

    // The first bundle that has a name keeps it.
    Registry _dicModelRes;
    Registry _dicAnimatorRes;
    Registry _dicSkinBundleRes;
    Registry _dicVfxRes;
    QHash<QString, QString> _dicBundleNameSameVfx;  ///< sets that use the effects of another set
};

}  // namespace Trovenna
