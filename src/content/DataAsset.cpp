/*
 * Reads tables from the program's resources; one that can't be opened gives a default Json.
 */
#include "content/DataAsset.h"

#include <QFile>

namespace Trovenna::DataAsset {

Json Load(const QString& name) {
    QFile file(":/assets/Datas/" + name + ".json");
    return file.open(QFile::ReadOnly) ? Json::Parse(file.readAll()) : Json();
}

}  // namespace Trovenna::DataAsset
