#pragma once

#include <QJsonObject>
#include <QTimer>

#include "engine/device/Storage.h"

namespace engine {

/// Preferences in a file that only the player can open.
class QtPreferences : public Preferences {
public:
    explicit QtPreferences(const QString& path);
    ~QtPreferences() override;

    bool Has(const QString& key) const override { return m_values.contains(key); }
    QVariant Get(const QString& key) const override { return m_values.value(key).toVariant(); }
    void Set(const QString& key, const QVariant& value) override;
    void SetOften(const QString& key, const QVariant& value) override;
    void Delete(const QString& key) override;

private:
    void TakeOver(const QString& oldFile);
    void Save();

    QString m_path;
    QJsonObject m_values;
    QTimer m_rest;  ///< runs while there is something that isn't on disk yet
};

}  // namespace engine
