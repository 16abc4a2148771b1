#include "server/account/Uploads.h"

namespace server {

namespace {

QByteArray TypeOf(const QByteArray& picture) {
    if (picture.startsWith("\x89PNG\r\n")) return "image/png";
    if (picture.startsWith("\xff\xd8\xff")) return "image/jpeg";
    return {};
}

}  // namespace

Uploads::Uploads(Database& database) : m_database(database) {
    database.Run("CREATE TABLE IF NOT EXISTS uploads (id INTEGER PRIMARY KEY, content BLOB)");
}

QString Uploads::Add(const QByteArray& picture) {
    if (TypeOf(picture).isEmpty()) throw Refusal{400, "The picture can't be read."};
    return "uploads/" +
           QString::number(m_database.Insert("INSERT INTO uploads (content) VALUES (?)", {picture}));
}

std::optional<Answer> Uploads::Read(const QString& name) {
    if (!name.startsWith("uploads/")) return {};
    const QVariant content =
        m_database.Value("SELECT content FROM uploads WHERE id = ?", {name.mid(8).toInt()});
    if (!content.isValid()) return {};
    return Answer{200, content.toByteArray(), TypeOf(content.toByteArray())};
}

}  // namespace server
