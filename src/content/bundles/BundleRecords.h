#pragma once

#include <QList>
#include <QString>
#include <optional>

// What a bundle says of its content, in its text "Data_<file name>.json". Other assets are named by their
// file names.
namespace Trovenna {

struct MaterialRecord {
    QString material;
    QString shader;        ///< in place of the material's own
    QString change_color;  ///< "CHARACTERISTIC" or "RUN_TYPE": glows in the horse's colour for it
};

struct ModelRecord {
    QString name;  ///< as items name it
    QString mesh;
    QList<MaterialRecord> materials;
};

struct ModelData {
    std::optional<ModelRecord> head;
    std::optional<ModelRecord> body;
    std::optional<ModelRecord> leg;
};

struct SkinData {
    QString name;
    QString body_armor_mesh;  ///< armour that comes with the skin
    QList<MaterialRecord> body_mesh_materials;
    QList<MaterialRecord> materials;  ///< of the horse's body
};

struct VfxData {
    int level = 0;
    QString prefab;
};

/// Belongs to the format, but no other record holds one.
struct AnimationRecord {
    QString clip;
};

struct BundleData {
    QString bundle_name;  ///< of the item set, and of the folder that its assets are in
    ModelData models;
    QString animator;  ///< goes with the body model
    QList<SkinData> skins;
    QList<VfxData> vfx;            ///< from the first level to the last
    QString bundle_name_same_vfx;  ///< the set whose effects this one uses
};

}  // namespace Trovenna
