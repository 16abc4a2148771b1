/*
 * Turns the tables of one data asset into materials, sprites and skin meshes, once, at the first
 * call of instance(), and then answers lookups in them. The pointers that the lookups return lead
 * into the lists held here, so they last as long as those lists stay unchanged. The glow colours
 * need no table and are static.
 */
#include "race/horse/HorseLookData.h"

#include <QFile>

namespace Trovenna {

using namespace DataAsset;

namespace {

Material ToMaterial(const Json& json) {
    Material material;
    material.name = json["name"].ToText();
    material.colour = ToColour(json["color"]);
    return material;
}

// A shape that can't be opened or read becomes an empty mesh, so the entry and its materials are
// still found by skin name.
HorseSkinSubMesh ToSubMesh(const Json& json) {
    QFile file(":/" + json["bodySubMesh"].ToText());
    const QByteArray shape = file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
    return {json["skinName"].ToText(), Mesh::Read(shape).value_or(Mesh()),
            ToList(json["_listMaterials"], ToMaterial)};
}

// QColor keeps channels above 1 here: 248 of 255 is 0.97, and three times that is 2.92. The alpha
// isn't carried over, the result is opaque.
QColor Glow(const QColor& colour, float times) {
    return QColor::fromRgbF(colour.redF() * times, colour.greenF() * times, colour.blueF() * times);
}

// The first name that contains the code wins, whatever its case, so the order in the table decides
// when one code is part of another.
const Material* Named(const QList<Material>& materials, const QString& code) {
    for (const Material& material : materials)
        if (material.name.contains(code, Qt::CaseInsensitive)) return &material;
    return nullptr;
}

}  // namespace

const HorseLookData& HorseLookData::instance() {
    static const HorseLookData data(Load("HorseLookData"));
    return data;
}

HorseLookData::HorseLookData(const Json& tables)
    : Bodies(ToList(tables["Bodies"], ToMaterial)),
      Hairs(ToList(tables["Hairs"], ToMaterial)),
      BodyTextures(ToList(tables["BodyTextures"], ToSprite)),
      ColorCodes(ToList(tables["ColorCodes"], std::mem_fn(&Json::ToText))),
      ColorCodesShoes(ToList(tables["ColorCodesShoes"], std::mem_fn(&Json::ToText))),
      HairLight(ToMaterial(tables["HairLight"])),
      HairBlack(ToMaterial(tables["HairBlack"])),
      sprFemale(ToSprite(tables["sprFemale"])),
      sprMale(ToSprite(tables["sprMale"])),
      m_listHorseSkinSubMeshMaterials(ToList(tables["m_listHorseSkinSubMeshMaterials"], ToSubMesh)) {}

QColor HorseLookData::GetColorByCharacteristic(const QString& code) {
    static const QHash<QString, QColor> colours{{"char_01", "#bb5600"}, {"char_02", "#0075c2"},
                                                {"char_03", "#e4007f"}, {"char_04", "#f8b500"},
                                                {"char_05", "#5a4498"}, {"char_06", "#47885e"}};
    // An unknown code gets the colour of char_01.
    return Glow(colours.value(code, "#bb5600"), 2.5f);
}

QColor HorseLookData::GetColorByRunType(const QString& code) {
    static const QHash<QString, QColor> colours{
        {"rt_01", "#f8b500"}, {"rt_02", "#e4007f"}, {"rt_03", "#0075c2"}, {"rt_04", "#33cc00"}};
    return Glow(colours.value(code, "#f8b500"), 3);
}

const Material* HorseLookData::MaterialBodyByName(const QString& code) const {
    return Named(Bodies, code);
}

const Material* HorseLookData::MaterialHairByName(const QString& code) const {
    return Named(Hairs, code);
}

// Unlike the material lookups, this wants the whole name, in the same case.
const HorseSkinSubMesh* HorseLookData::GetHorseSkinSubMeshMaterial(const QString& skinName) const {
    for (const HorseSkinSubMesh& entry : m_listHorseSkinSubMeshMaterials)
        if (entry.skinName == skinName) return &entry;
    return nullptr;
}

}  // namespace Trovenna
