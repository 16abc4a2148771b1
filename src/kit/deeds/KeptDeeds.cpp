#include "kit/deeds/KeptDeeds.h"

#include <QStringList>

#include "core/GameApp.h"

namespace Trovenna::KeptDeeds {

namespace {

const QString Key = "KeptDeeds";

QStringList All() {
    return Device().preferences->Get(Key).toStringList();
}

QString EntryOf(const QString& deed) {
    return QString::number(GameApp::Instance()->UserInfomation.id) + ": " + deed;
}

}  // namespace

void Add(const QString& deed) {
    if (!Has(deed)) Device().preferences->Set(Key, All() << EntryOf(deed));
}

/// That the player is warned for nothing, should the game end in this moment, is better than a picture that
/// waits for the disk.
void Remove(const QString& deed) {
    QStringList all = All();
    if (all.removeAll(EntryOf(deed)) > 0) Device().preferences->SetOften(Key, all);
}

void RemoveAll(const QString& beginning) {
    QStringList all = All();
    const auto isOne = [start = EntryOf(beginning)](const QString& entry) { return entry.startsWith(start); };
    if (all.removeIf(isOne) > 0) Device().preferences->SetOften(Key, all);
}

bool Has(const QString& deed) {
    return All().contains(EntryOf(deed));
}

}  // namespace Trovenna::KeptDeeds
