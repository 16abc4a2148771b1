#pragma once

#include <QString>
#include <optional>

namespace engine {

/// The place where the system keeps one secret text for the game.
class Keyring {
public:
    virtual ~Keyring() = default;

    /// Empty when it has none yet; nothing when no keyring answers.
    virtual std::optional<QString> Read() = 0;
    virtual bool Write(const QString& text) = 0;
};

}  // namespace engine
