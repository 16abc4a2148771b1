#include "server/account/Uploads.h"

#include "server/state/Table.h"

namespace server {

namespace {

struct Upload {
    int id = 0;
    QByteArray content;
};
const Table<Upload> UploadTable{"uploads", {"id PRIMARY KEY"}};

QByteArray TypeOf(const QByteArray& picture) {
    if (picture.startsWith("\x89PNG\r\n")) return "image/png";
    if (picture.startsWith("\xff\xd8\xff")) return "image/jpeg";
    return {};
}

}  // namespace

QString Uploads::Add(const QByteArray& picture) {
    if (TypeOf(picture).isEmpty()) throw Refusal{400, "The picture can't be read."};
    return "uploads/" + QString::number(UploadTable.Insert(m_database, {.content = picture}));
}

std::optional<Answer> Uploads::Read(const QString& name) {
    if (!name.startsWith("uploads/")) return {};
    const auto upload = UploadTable.First(m_database, "WHERE id = ?", {name.mid(8).toInt()});
    if (!upload) return {};
    return Answer{200, upload->content, TypeOf(upload->content)};
}

}  // namespace server
