#pragma once

#include <QStringList>

namespace Trovenna {

/// The clips of the MusicManager.
struct MusicDB {
    static const MusicDB& Instance();

    QString Music_Home_Random() const;

    QStringList Music_Home;
    QString SFX_button;
    QString SFX_popup;
};

}  // namespace Trovenna
