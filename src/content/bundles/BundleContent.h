#pragma once

#include "content/bundles/AssetBundle.h"
#include "content/bundles/BundleRecords.h"
#include "content/bundles/ModelAsset.h"
#include "engine/objects/Template.h"

namespace Trovenna {

/// An open bundle and the record that says what is in it. Makes models, skins and effects of its assets.
class BundleContent {
public:
    /// None when the bundle has no record or one that can't be read.
    static std::optional<BundleContent> Open(const AssetBundle& bundle, const QString& fileName);

    const BundleData& Record() const { return m_record; }

    std::optional<ModelAsset> Model(const QString& name) const;
    std::optional<RuntimeAnimator> Animator(const QString& bodyModelName) const;
    std::optional<QList<MaterialRef>> Skin(const QString& name) const;  ///< for the parts of the horse's body
    std::optional<QList<Template>> Effects() const;                     ///< from the first level to the last

private:
    BundleContent(const AssetBundle& bundle, const BundleData& record) : m_bundle(bundle), m_record(record) {}

    QByteArray Asset(const QString& fileName) const;
    Sprite Picture(const QString& fileName) const;
    MaterialRef LoadMaterial(const MaterialRecord& record) const;
    std::optional<ModelAsset> Build(const ModelRecord& record) const;

    AssetBundle m_bundle;
    BundleData m_record;
};

}  // namespace Trovenna
