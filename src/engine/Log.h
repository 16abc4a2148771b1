#pragma once

#include <QString>
#include <functional>

namespace engine {

/// The game's diagnostic lines. Never give it a token, a password, a wallet link or an answer that may hold
/// one.
class Log {
public:
    enum Level { Info, Warning, Failure };

    static void Line(const QString& text) { Write(Info, text); }
    static void Warn(const QString& text) { Write(Warning, text); }
    static void Error(const QString& text) { Write(Failure, text); }

    static void SetEnabled(bool enabled);

    /// Where the lines go; the platform's log when none is set. Tests listen here.
    using Listener = std::function<void(Level, const QString&)>;
    static void SetListener(Listener listener);

private:
    static void Write(Level level, const QString& text);
};

}  // namespace engine
