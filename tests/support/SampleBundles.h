#pragma once

#include <QFile>

#include "content/AssetBundleManager.h"
#include "support/StagedRace.h"

namespace Trovenna {

/// The bundles that the local server hands out.
inline void LoadSampleBundles(TestGame& game, AssetBundleManager& bundles) {
    for (const QString name : {"storm_guard", "ember_dragon", "champion"}) {
        QFile file(QString(TROVENNA_ASSETS "/bundles/%1.bundle").arg(name));
        // The answer is registered before the load asks for it. A file that can't be opened still
        // gives status 200, with an empty body.
        game.http->Always(name + ".bundle", 200, file.open(QFile::ReadOnly) ? file.readAll() : QByteArray());
        bundles.LoadAssetBundle({name, "http://server/" + name + ".bundle", 1});
    }
    game.Run(0.5);
}

inline void LoadSampleBundles(TestGame& game) {
    LoadSampleBundles(game, game.Add<AssetBundleManager>());
}

inline HorseDetailData Wearing(int number, const QStringList& models, const QString& set = {}) {
    HorseDetailData horse = StagedHorse(number);
    horse.item_set.set_name = set;
    for (const QString& model : models) {
        // The text after the last underscore picks the slot: "storm_guard_HEAD" goes to HEAD,
        // while "champion" has no known ending and goes to SKIN.
        const QString part = model.section('_', -1);
        horse.weapon_items_equipped << StagedItem(
            QStringList{"HEAD", "BODY", "LEG"}.contains(part) ? part : "SKIN", model);
    }
    return horse;
}

}  // namespace Trovenna
