/*
 * Keeps the secrets as one JSON object and stores it as a whole, in the keyring or else in the
 * file. A file found at the start wins, and the keyring isn't read then. Without one, a timer
 * looks at the keyring's future until Settle merges the answer or gives up after 30 seconds.
 * Changes made before that go to the file.
 */
#include "engine/device/qt/QtSecrets.h"

#include <QFile>
#include <QJsonDocument>

#include "engine/Log.h"
#include "engine/device/qt/WholeFile.h"

namespace engine {

namespace {

constexpr std::chrono::seconds LongestUnlocking(30);
constexpr std::chrono::milliseconds BetweenGlances(50);

QJsonObject Parse(const QByteArray& text) {
    return QJsonDocument::fromJson(text).object();
}

}  // namespace

QtSecrets::QtSecrets(const QString& path, std::unique_ptr<Keyring> keyring)
    : m_path(path), m_keyring(std::move(keyring)), m_patience(LongestUnlocking) {
    if (const auto file = WholeFile::Read(path)) {
        m_values = Parse(*file);
    } else if (m_keyring) {
        m_reading = m_keyring->Read();
        m_glance.callOnTimeout([this] { Settle(); });
        m_glance.start(BetweenGlances);
        Settle();
    }
}

bool QtSecrets::IsReady() const {
    return !m_reading.valid();
}

/// Takes over what the keyring holds, as soon as that is known.
void QtSecrets::Settle() {
    const bool isRead = m_reading.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
    if (!isRead && !m_patience.hasExpired()) return;
    m_glance.stop();
    const std::optional<QString> text = isRead ? m_reading.get() : std::nullopt;
    // IsReady depends on it: after a timeout the future would still be valid and keep the secrets
    // unready for good.
    m_reading = {};
    if (!text) m_keyring.reset();

    const QJsonObject kept = Parse(text.value_or(QString()).toUtf8());
    // An early key may also be one that was deleted. It is missing from m_values then, but must
    // not come back from the keyring.
    for (const QString& key : kept.keys())
        if (!m_early.contains(key)) m_values[key] = kept[key];
    if (!m_early.isEmpty() && !Save()) failed.Dispatch();
}

std::optional<QString> QtSecrets::Get(const QString& key) const {
    const QJsonValue value = m_values.value(key);
    return value.isString() ? std::optional(value.toString()) : std::nullopt;
}

void QtSecrets::Set(const QString& key, const QString& value) {
    if (!IsReady()) m_early << key;
    m_values[key] = value;
    if (!Save()) failed.Dispatch();
}

/// On a full disk all of them go: to empty a file needs no space, and who signs out must not stay signed in.
void QtSecrets::Delete(const QString& key) {
    if (!IsReady())
        m_early << key;
    else if (!m_values.contains(key))
        return;
    m_values.remove(key);
    if (Save()) return;
    WholeFile::Empty(m_path);
    if (!Save()) failed.Dispatch();
}

bool QtSecrets::Save() {
    const QByteArray text = QJsonDocument(m_values).toJson(QJsonDocument::Compact);
    if (IsReady() && m_keyring) {
        // With the text in the keyring the file has to go, because it would win at the next start.
        // If it can't be removed, it gets the same text, so that winning does no harm.
        if (m_keyring->Write(QString::fromUtf8(text)))
            return !QFile::exists(m_path) || QFile::remove(m_path) || WholeFile::Write(m_path, text);
        m_keyring.reset();
    }
    if (WholeFile::Write(m_path, text)) return true;
    Log::Warn("The secrets can't be stored.");
    return false;
}

}  // namespace engine
