#pragma once

#include <QList>
#include <QMap>
#include <QString>

namespace Trovenna {

/// A sound by the name that its callers use.
struct AudioConfig {
    QString m_name;
    QString m_clip;  ///< where the device finds it
};
using AudioConfigList = QList<AudioConfig>;

/// Sets of race music by their numbers.
using DictionaryBGM = QMap<int, AudioConfigList>;

}  // namespace Trovenna
