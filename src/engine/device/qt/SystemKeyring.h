#pragma once

#include <QThread>
#include <functional>

#include "engine/device/qt/Keyring.h"

namespace QKeychain {
class Job;
}

namespace engine {

/// The desktop's keyring. It answers when it likes, or never, so it is asked on a thread of its own.
class SystemKeyring : public Keyring {
public:
    explicit SystemKeyring(const QString& entry);
    ~SystemKeyring() override;

    /// The name of a folder's own entry. It goes with the folder, so that whoever deletes that begins anew.
    static QString EntryOf(const QString& folder);

    std::future<std::optional<QString>> Read() override;
    bool Write(const QString& text) override;

private:
    /// Runs the job; what it read, or nothing when it failed.
    std::future<std::optional<QString>> Ask(const std::function<QKeychain::Job*()>& makeJob);

    QString m_entry;
    QThread* m_thread;
    QObject* m_worker;
};

}  // namespace engine
