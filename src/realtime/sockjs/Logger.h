#pragma once

#include <QString>
#include <memory>

namespace Trovenna {

/// Hears what a session does, step by step. See SockJS::SetLogger.
class ILogger {
public:
    virtual ~ILogger() = default;
    virtual void Debug(const QString& text) = 0;
    virtual void Info(const QString& text) = 0;
    virtual void Error(const QString& text) = 0;
};

/// Keeps the sessions quiet.
class DefaultDebugger : public ILogger {
public:
    void Debug(const QString&) override {}
    void Info(const QString&) override {}
    void Error(const QString&) override {}
};

/// Where all sessions tell their steps, apart from the game's log. Never give it a message or a session's id.
namespace sockjs::Log {

inline std::shared_ptr<ILogger> Logger = std::make_shared<DefaultDebugger>();

inline void Debug(const QString& text) {
    Logger->Debug(text);
}
inline void Info(const QString& text) {
    Logger->Info(text);
}
inline void Error(const QString& text) {
    Logger->Error(text);
}

}  // namespace sockjs::Log

}  // namespace Trovenna
