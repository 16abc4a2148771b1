#pragma once

#include <QSettings>

#include "engine/device/Storage.h"

namespace engine {

/// Preferences in an ini file.
class QtPreferences : public Preferences {
public:
    explicit QtPreferences(const QString& path) : m_settings(path, QSettings::IniFormat) {}

    bool Has(const QString& key) const override { return m_settings.contains(key); }
    QVariant Get(const QString& key) const override { return m_settings.value(key); }
    void Set(const QString& key, const QVariant& value) override;
    void Delete(const QString& key) override;

private:
    void Save();

    QSettings m_settings;
};

}  // namespace engine
