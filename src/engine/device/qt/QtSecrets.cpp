#include "engine/device/qt/QtSecrets.h"

#include <QFile>
#include <QJsonDocument>

#include "engine/Log.h"
#include "engine/device/qt/WholeFile.h"

namespace engine {

namespace {

constexpr std::chrono::seconds LongestUnlocking(30);

}  // namespace

QtSecrets::QtSecrets(const QString& path, std::unique_ptr<Keyring> keyring)
    : m_path(path), m_keyring(std::move(keyring)), m_patience(LongestUnlocking) {
    if (m_keyring && !QFile::exists(path)) m_reading = m_keyring->Read();
}

bool QtSecrets::IsReady() const {
    return m_values || !m_reading.valid() || m_patience.hasExpired() ||
           m_reading.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
}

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
    if (!m_reading.valid()) return {};
    const std::chrono::milliseconds patience(m_patience.remainingTime());
    const bool isRead = m_reading.wait_for(patience) == std::future_status::ready;
    const std::optional<QString> text = isRead ? m_reading.get() : std::nullopt;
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
    if (WholeFile::Write(m_path, text)) return;
    Log::Warn("The secrets can't be stored.");
    failed.Dispatch();
}

}  // namespace engine
