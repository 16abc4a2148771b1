#include "engine/device/qt/QtPreferences.h"

#include "engine/Log.h"

namespace engine {

void QtPreferences::Set(const QString& key, const QVariant& value) {
    m_settings.setValue(key, value);
    Save();
}

void QtPreferences::Delete(const QString& key) {
    m_settings.remove(key);
    Save();
}

void QtPreferences::Save() {
    m_settings.sync();
    if (m_settings.status() != QSettings::NoError) Log::Warn("The preferences can't be written.");
}

}  // namespace engine
