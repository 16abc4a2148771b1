#pragma once

#include <QString>
#include <future>
#include <optional>

namespace engine {

/// The place where the system keeps one secret text for the game.
class Keyring {
public:
    virtual ~Keyring() = default;

    /// Empty when it has none yet; nothing when no keyring answers. It may have to be unlocked by the player
    /// first.
    virtual std::future<std::optional<QString>> Read() = 0;
    virtual bool Write(const QString& text) = 0;
};

}  // namespace engine
