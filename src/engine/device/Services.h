#pragma once

#include <memory>

#include "engine/device/Audio.h"
#include "engine/device/Background.h"
#include "engine/device/Http.h"
#include "engine/device/Phone.h"
#include "engine/device/Storage.h"
#include "engine/device/TimeSource.h"
#include "engine/device/WebSocket.h"

namespace engine {

/// Everything outside the game, behind interfaces. `MakeDeviceServices` gives the real ones; tests bring
/// their own.
struct Services {
    std::unique_ptr<TimeSource> time;
    std::unique_ptr<Http> http;
    std::unique_ptr<WebSockets> sockets;
    std::unique_ptr<Preferences> preferences;
    std::unique_ptr<Secrets> secrets;
    std::unique_ptr<Files> files;
    std::unique_ptr<Phone> phone;
    std::unique_ptr<Audio> audio;
    std::unique_ptr<Background> background;
};

}  // namespace engine
