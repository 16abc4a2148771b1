#pragma once

#include <QString>
#include <optional>

namespace engine {

/// The place where the system keeps one secret text for the game.
class Keyring {
public:
    virtual ~Keyring() = default;

    virtual std::optional<QString>
    Read() = 0;  ///< empty when it has none yet; nothing when no keyring answers
    virtual bool Write(const QString& text) = 0;
};

}  // namespace engine
