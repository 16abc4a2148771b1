#pragma once

#include <QDeadlineTimer>
#include <QJsonObject>
#include <QSet>
#include <QTimer>
#include <memory>

#include "engine/device/Storage.h"
#include "engine/device/qt/Keyring.h"

namespace engine {

/// Secrets in the system's keyring. While none answers, they are in a file that only the player can open.
/// That file is always newer than what the keyring holds, and goes once the keyring has it all. Nobody waits
/// for a locked keyring: what changes meanwhile is in the file, and joins the rest later.
class QtSecrets : public Secrets {
public:
    QtSecrets(const QString& path, std::unique_ptr<Keyring> keyring);

    bool IsReady() const override;
    std::optional<QString> Get(const QString& key) const override;
    void Set(const QString& key, const QString& value) override;
    void Delete(const QString& key) override;

private:
    void Settle();
    bool Save();

    QString m_path;
    std::unique_ptr<Keyring> m_keyring;             ///< none once it has failed to answer
    std::future<std::optional<QString>> m_reading;  ///< until the keyring has answered
    QDeadlineTimer m_patience;
    QTimer m_glance;        ///< at the keyring, until it has answered
    QJsonObject m_values;   ///< all that are known
    QSet<QString> m_early;  ///< those that were changed before the keyring answered
};

}  // namespace engine
