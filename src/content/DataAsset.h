#pragma once

#include <QColor>
#include <QHash>
#include <QList>
#include <QVariant>

#include "engine/controls/Sprite.h"
#include "engine/data/EnumNames.h"
#include "engine/data/Json.h"

/// Reads the look-up tables that the game brings along in assets/Datas.
namespace Trovenna::DataAsset {
using namespace engine;

/// One file, by its name without the ending.
Json Load(const QString& name);

inline Sprite ToSprite(const Json& path) {
    return Sprite::FromAsset(path.ToText());
}
inline QColor ToColour(const Json& colour) {
    return QColor(colour.ToText());
}
/// Where the device finds a sound.
inline QString ToClip(const Json& path) {
    return "qrc:/assets/" + path.ToText();
}

template <class Convert>
auto ToList(const Json& list, Convert convert) {
    QList<std::invoke_result_t<Convert, const Json&>> values;
    for (const Json& element : list.Elements()) values << convert(element);
    return values;
}

/// The keys are texts, numbers, true and false, or the names of an enumeration.
template <class Key, class Convert>
auto ToMap(const Json& table, Convert convert) {
    QHash<Key, std::invoke_result_t<Convert, const Json&>> map;
    for (const Json::Member& entry : table.Members()) {
        if constexpr (std::is_enum_v<Key>)
            map[EnumFromName<Key>(entry.key)] = convert(entry.value);
        else
            map[QVariant(entry.key).value<Key>()] = convert(entry.value);
    }
    return map;
}

}  // namespace Trovenna::DataAsset
