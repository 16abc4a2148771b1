/*
 * Loads the server mode and version from the built-in JSON resource on the first call of
 * instance() and keeps them for the rest of the run. FromJson does the conversion by way of
 * BuildSettings, where the mode is still text.
 */
#include "base/GameBuildConfig.h"

#include <QFile>

#include "engine/data/DescribeRecords.h"
#include "engine/data/EnumNames.h"
#include "engine/data/Record.h"

namespace Trovenna {

// The file as it is written, with the mode's name.
struct BuildSettings {
    QString serverMode;
    VersionConfig version;
};

std::optional<GameBuildConfig> GameBuildConfig::mInstance;

const GameBuildConfig& GameBuildConfig::instance() {
    // A value already placed in mInstance is used as it is, and the file is then not read.
    if (!mInstance) {
        QFile settings(QStringLiteral(":/Config/GameBuildConfig.json"));
        const bool isOpen = settings.open(QIODevice::ReadOnly);
        mInstance = FromJson(isOpen ? settings.readAll() : QByteArray());
    }
    return *mInstance;
}

GameBuildConfig GameBuildConfig::FromJson(const QByteArray& text) {
    const auto settings = engine::ReadRecord<BuildSettings>(text);
    GameBuildConfig config{.version = settings.version};
    const Mode mode = engine::EnumFromName<Mode>(settings.serverMode);
    // The name is compared again after the conversion, so a text that matches no Mode leaves the
    // default DEV in place instead of whatever the conversion returned.
    if (engine::EnumName(mode) == settings.serverMode) config.serverMode = mode;
    return config;
}

}  // namespace Trovenna

using namespace Trovenna;
DESCRIBE_RECORDS(VersionConfig, BuildSettings)
