/*
 * Picks one environment's block out of a JSON file built into the program and reads it into a
 * ServerSettings record.
 */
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
    QByteArray allModes = isOpen ? settings.readAll() : QByteArray();
    // The port is filled in on the raw text before parsing, so localPort must be set before this
    // call.
    return FromJson(allModes.replace("{port}", QByteArray::number(localPort)), mode);
}

ServerSettings ServerSettings::FromJson(const QByteArray& allModes, Mode mode) {
    auto settings =
        engine::ReadRecord<ServerSettings>(engine::Json::Parse(allModes)[engine::EnumName(mode)].Write());
    // Runs after the reading, so an address given in the block wins over the privacy policy.
    if (settings.GUILD_SYSTEM_POLICY_URL.isEmpty()) settings.GUILD_SYSTEM_POLICY_URL = settings.privacyPolicy;
    return settings;
}

}  // namespace Trovenna

using namespace Trovenna;
DESCRIBE_RECORDS(ServerSettings)
