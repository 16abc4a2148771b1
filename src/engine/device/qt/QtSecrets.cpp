#include "engine/device/qt/QtSecrets.h"

#include <QFile>
#include <QJsonDocument>

#include "engine/Log.h"
#include "engine/device/qt/WholeFile.h"

namespace engine {

QtSecrets::QtSecrets(const QString& path, std::unique_ptr<Keyring> keyring)
    : m_path(path), m_keyring(std::move(keyring)) {}

std::optional<QString> QtSecrets::Get(const QString& key) const {
    const QJsonValue value = Values().value(key);
    return value.isString() ? std::optional(value.toString()) : std::nullopt;
}

void QtSecrets::Set(const QString& key, const QString& value) {
    Values()[key] = value;
    Save();
}

void QtSecrets::Delete(const QString& key) {
    if (!Values().contains(key)) return;
    Values().remove(key);
    Save();
}

QJsonObject& QtSecrets::Values() const {
    if (!m_values) m_values = QJsonDocument::fromJson(ReadAll()).object();
    return *m_values;
}

QByteArray QtSecrets::ReadAll() const {
    if (const auto file = WholeFile::Read(m_path)) return *file;
    if (!m_keyring) return {};
    const std::optional<QString> text = m_keyring->Read();
    if (!text) m_keyring.reset();
    return text.value_or(QString()).toUtf8();
}

void QtSecrets::Save() {
    const QByteArray text = QJsonDocument(Values()).toJson(QJsonDocument::Compact);
    if (m_keyring && m_keyring->Write(QString::fromUtf8(text))) {
        if (!QFile::exists(m_path) || QFile::remove(m_path)) return;
    } else {
        m_keyring.reset();
    }
    if (!WholeFile::Write(m_path, text)) Log::Warn("The secrets can't be stored.");
}

}  // namespace engine
