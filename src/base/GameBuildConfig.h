#pragma once

#include <QByteArray>
#include <QString>
#include <optional>

namespace Trovenna {

/// The server environment that a build talks to.
enum class Mode { LOCAL, DEV, STAGE, PROD };

struct VersionConfig {
    int MajorVersion = 0;
    int MirnorVersion = 0;
    QString BuildVersion;
    int CodeVersion = 0;
};

/// What is decided when the game is built: its server environment and its version. The values stand in
/// assets/Config/GameBuildConfig.json and are built into the program.
struct GameBuildConfig {
    Mode serverMode = Mode::DEV;
    VersionConfig version;

    static const GameBuildConfig& instance();
    /// What instance() returns; read on its first call.
    static std::optional<GameBuildConfig> mInstance;

    static GameBuildConfig FromJson(const QByteArray& settings);
};

}  // namespace Trovenna
