/*
 * Holds the preferences as one JSON object in memory and writes the whole of it with each save.
 * Set and Delete save at once, while SetOften restarts a short timer, so that a run of quick
 * changes costs one write after the last of them. Save stops that timer, since whatever was
 * waiting goes out with it.
 */
#include "engine/device/qt/QtPreferences.h"

#include <QFile>
#include <QJsonDocument>
#include <QSettings>

#include "engine/Log.h"
#include "engine/device/qt/WholeFile.h"

namespace engine {

QtPreferences::QtPreferences(const QString& path) : m_path(path) {
    constexpr int Rest = 300;  // milliseconds
    m_rest.setSingleShot(true);
    m_rest.setInterval(Rest);
    m_rest.callOnTimeout([this] { Save(); });

    if (const auto file = WholeFile::Read(path))
        m_values = QJsonDocument::fromJson(*file).object();
    else
        TakeOver(QString(path).replace(".json", ".ini"));
}

QtPreferences::~QtPreferences() {
    // A value given to SetOften less than 300 ms ago is only in memory so far.
    if (m_rest.isActive()) Save();
}

/// Earlier builds kept them in a file that everybody on the machine could read.
void QtPreferences::TakeOver(const QString& oldFile) {
    if (!QFile::exists(oldFile)) return;
    const QSettings old(oldFile, QSettings::IniFormat);
    for (const QString& key : old.allKeys()) m_values[key] = QJsonValue::fromVariant(old.value(key));
    Save();
    // When the write failed there is no new file; the old one stays and is taken over at the next
    // start.
    if (QFile::exists(m_path)) QFile::remove(oldFile);
}

void QtPreferences::Set(const QString& key, const QVariant& value) {
    m_values[key] = QJsonValue::fromVariant(value);
    Save();
}

void QtPreferences::SetOften(const QString& key, const QVariant& value) {
    m_values[key] = QJsonValue::fromVariant(value);
    m_rest.start();
}

void QtPreferences::Delete(const QString& key) {
    if (!Has(key)) return;
    m_values.remove(key);
    Save();
}

void QtPreferences::Save() {
    m_rest.stop();
    if (WholeFile::Write(m_path, QJsonDocument(m_values).toJson())) return;
    Log::Warn("The preferences can't be written.");
    failed.Dispatch();
}

}  // namespace engine
