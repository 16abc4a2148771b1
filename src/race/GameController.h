#pragma once

#include <QString>

#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

class GameRecorderController;

/// The heart of the race scene. It exists while that scene is loaded.
class GameController : public Component {
public:
    static GameController* Instance() { return s_instance.Get(); }

    bool isStreaming = false;  ///< the scene runs as a broadcast, without a player
    Ref<GameRecorderController> gameRecorderController;

    // The real-time connection.
    void OnSocketConnected() {}
    void OnSocketUpdate() {}                                    ///< a live-race frame has come
    void OnSocketError(const QString& what) { Q_UNUSED(what) }  ///< may be told several times of one failure

    void OnCreated() override { s_instance = this; }
    void OnStarted() override;

private:
    static inline Ref<GameController> s_instance;
};

}  // namespace Trovenna
