#pragma once

#include "engine/device/Services.h"
#include "engine/device/qt/DesktopPhone.h"

namespace engine {

struct DeviceOptions {
    // Empty ones stand for the places that the system has for them.
    QString dataFolder;           ///< what the game keeps
    QString configurationFolder;  ///< what the owner of the installation provides

    bool useKeyring = true;
    PhoneOptions phone;
};

/// The services of this machine. The application's name must be set before.
Services MakeDeviceServices(const DeviceOptions& options);

}  // namespace engine
