/*
 * Loads the clip names from the "Sounds" data on first use and keeps them for the rest of the run.
 */
#include "spare/sound/MusicDB.h"

#include <QRandomGenerator>

#include "content/DataAsset.h"

namespace Trovenna {

using namespace DataAsset;

const MusicDB& MusicDB::Instance() {
    static const MusicDB clips = [] {
        const Json sounds = Load("Sounds")["MusicDB"];
        // The values follow the order of the struct's fields.
        return MusicDB{ToList(sounds["Music_Home"], ToClip), ToClip(sounds["SFX_button"]),
                       ToClip(sounds["SFX_popup"])};
    }();
    return clips;
}

QString MusicDB::Music_Home_Random() const {
    // An empty list gives an empty name.
    return Music_Home.value(QRandomGenerator::global()->bounded(int(Music_Home.size())));
}

}  // namespace Trovenna
