#pragma once

#include <QDeadlineTimer>
#include <QJsonObject>
#include <memory>

#include "engine/device/Storage.h"
#include "engine/device/qt/Keyring.h"

namespace engine {

/// Secrets in the system's keyring. While none answers, they are in a file that only the player can open.
/// That file is always newer than what the keyring holds, and goes once the keyring has it all.
class QtSecrets : public Secrets {
public:
    QtSecrets(const QString& path, std::unique_ptr<Keyring> keyring);

    bool IsReady() const override;
    std::optional<QString> Get(const QString& key) const override;
    void Set(const QString& key, const QString& value) override;
    void Delete(const QString& key) override;

private:
    QJsonObject& Values() const;
    QByteArray ReadAll() const;
    void Save();

    QString m_path;
    mutable std::unique_ptr<Keyring> m_keyring;  ///< none once it has failed to answer
    mutable std::future<std::optional<QString>> m_reading;
    QDeadlineTimer m_patience;
    mutable std::optional<QJsonObject> m_values;  ///< read when first asked for
};

}  // namespace engine
