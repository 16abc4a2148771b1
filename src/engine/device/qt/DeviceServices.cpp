/*
 * Builds the services of this machine from one set of options and hands them over to the caller,
 * who then owns them. The folders are settled and swept first, before any service that works in
 * them exists.
 */
#include "engine/device/qt/DeviceServices.h"

#include <QStandardPaths>

#include "engine/device/qt/GameAudio.h"
#include "engine/device/qt/QtBackground.h"
#include "engine/device/qt/QtFiles.h"
#include "engine/device/qt/QtHttp.h"
#include "engine/device/qt/QtPreferences.h"
#include "engine/device/qt/QtSecrets.h"
#include "engine/device/qt/QtWebSocket.h"
#include "engine/device/qt/SystemKeyring.h"
#include "engine/device/qt/SystemTime.h"
#include "engine/device/qt/WholeFile.h"

namespace engine {
namespace {

// The system's places contain the application's name, which is why it must be set before the
// services are made.
QString FolderOr(const QString& wished, QStandardPaths::StandardLocation usual) {
    return wished.isEmpty() ? QStandardPaths::writableLocation(usual) : wished;
}

}  // namespace

Services MakeDeviceServices(const DeviceOptions& options) {
    const QString data = FolderOr(options.dataFolder, QStandardPaths::AppDataLocation);
    const QString configuration = FolderOr(options.configurationFolder, QStandardPaths::AppConfigLocation);
    // Both lie under the data folder: with "/tmp/a" the secrets go to
    // "/tmp/a/private/secrets.json" and the files to "/tmp/a/files".
    const QString secrets = data + "/private";
    const QString files = data + "/files";
    for (const QString& folder : {data, secrets, files}) WholeFile::Sweep(folder);
    std::unique_ptr<Keyring> keyring;
    // The usual data folder goes with the plain entry "secrets"; a folder given in the options has
    // its entry named after the path of its secrets. Without a keyring QtSecrets gets a null
    // pointer.
    if (options.useKeyring)
        keyring = std::make_unique<SystemKeyring>(
            options.dataFolder.isEmpty() ? "secrets" : SystemKeyring::EntryOf(secrets));

    Services services;
    services.time = std::make_unique<SystemTime>();
    services.http = std::make_unique<QtHttp>();
    services.sockets = std::make_unique<QtWebSockets>();
    services.preferences = std::make_unique<QtPreferences>(data + "/preferences.json");
    services.secrets = std::make_unique<QtSecrets>(secrets + "/secrets.json", std::move(keyring));
    services.files = std::make_unique<QtFiles>(files, configuration);
    services.phone = std::make_unique<DesktopPhone>(options.phone);
    services.audio = std::make_unique<GameAudio>();
    services.background = std::make_unique<QtBackground>();
    return services;
}

}  // namespace engine
