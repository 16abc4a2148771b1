#include "server/account/Uploads.h"

#include "engine/data/PictureFile.h"
#include "server/state/Table.h"

namespace server {

namespace {

struct Upload {
    int id = 0;
    QByteArray content;
    QByteArray type;
};
const Table<Upload> UploadTable{"uploads", {"id PRIMARY KEY"}};

}  // namespace

QString Uploads::Add(const QByteArray& picture) {
    constexpr qsizetype Largest = 16 << 20;  // the game loads no larger one
    if (picture.size() > Largest) throw Refusal{400, "The picture is too large."};
    const auto file = engine::PictureFile::Open(picture);
    if (!file) throw Refusal{400, "The picture can't be read."};
    return "uploads/" + QString::number(UploadTable.Insert(m_database, {0, file->content, file->type}));
}

std::optional<Answer> Uploads::Read(const QString& name) {
    if (!name.startsWith("uploads/")) return {};
    const auto upload = UploadTable.First(m_database, "WHERE id = ?", {name.mid(8).toInt()});
    if (!upload) return {};
    return Answer{200, upload->content, upload->type};
}

}  // namespace server
