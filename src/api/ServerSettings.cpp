#include "api/ServerSettings.h"

#include <QFile>

#include "engine/data/DescribeRecords.h"
#include "engine/data/EnumNames.h"
#include "engine/data/Json.h"
#include "engine/data/Record.h"

namespace Trovenna {

ServerSettings ServerSettings::For(Mode mode) {
    QFile settings(":/assets/Config/Servers.json");
    const bool isOpen = settings.open(QIODevice::ReadOnly);
    return FromJson(isOpen ? settings.readAll() : QByteArray(), mode);
}

ServerSettings ServerSettings::FromJson(const QByteArray& allModes, Mode mode) {
    return engine::ReadRecord<ServerSettings>(engine::Json::Parse(allModes)[engine::EnumName(mode)].Write());
}

}  // namespace Trovenna

using namespace Trovenna;
DESCRIBE_RECORDS(ServerSettings)
