#pragma once

#include <QThread>
#include <functional>

#include "engine/device/qt/Keyring.h"

namespace QKeychain {
class Job;
}

namespace engine {

/// The desktop's keyring. It answers when it likes, or never, so it is asked on a thread of its own, and the
/// game waits no longer than a moment.
class SystemKeyring : public Keyring {
public:
    explicit SystemKeyring(const QString& entry);
    ~SystemKeyring() override;

    std::optional<QString> Read() override;
    bool Write(const QString& text) override;

private:
    /// Runs the job; what it read, or nothing when it failed or took too long.
    std::optional<QString> Ask(const std::function<QKeychain::Job*()>& makeJob);

    QString m_entry;
    QThread* m_thread;
    QObject* m_worker;
};

}  // namespace engine
