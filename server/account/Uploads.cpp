#include "server/account/Uploads.h"

#include <QBuffer>
#include <QImageWriter>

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

/// An image also has texts and a colour profile, which would be written with it.
QByteArray PixelsAlone(const QImage& image, const QByteArray& format) {
    constexpr int JpegQuality = 90;
    const QImage plain =
        image.convertToFormat(image.hasAlphaChannel() ? QImage::Format_ARGB32 : QImage::Format_RGB32);
    const QImage pixels(plain.constBits(), plain.width(), plain.height(), plain.bytesPerLine(),
                        plain.format());
    QBuffer file;
    QImageWriter writer(&file, format);
    if (format == "jpeg") writer.setQuality(JpegQuality);
    writer.write(pixels);
    return file.data();
}

}  // namespace

Uploads::Uploads(Database& database) : m_database(database) {
    // The number stays taken, for games keep pictures by their addresses.
    for (const QString table : {"accounts", "guilds"})
        database.Run("CREATE TRIGGER IF NOT EXISTS " + table + "_show_another AFTER UPDATE OF avatar ON " +
                     table +
                     " WHEN OLD.avatar != NEW.avatar BEGIN "
                     "UPDATE uploads SET content = '' WHERE 'uploads/' || id = OLD.avatar; END");
}

QString Uploads::Add(const QByteArray& file) {
    const auto picture = engine::PictureFile::Open(file);
    const QImage pixels = picture ? picture->Decode(LongestSide) : QImage();
    if (pixels.isNull()) throw Refusal{400, "The picture can't be read."};
    const QByteArray format = QByteArray(picture->type).mid(qstrlen("image/"));
    return "uploads/" +
           QString::number(UploadTable.Insert(m_database, {0, PixelsAlone(pixels, format), picture->type}));
}

std::optional<Answer> Uploads::Read(const QString& name) {
    if (!name.startsWith("uploads/")) return {};
    const auto upload =
        UploadTable.First(m_database, "WHERE id = ? AND length(content)", {name.mid(8).toInt()});
    if (!upload) return {};
    return Answer{200, upload->content, upload->type};
}

}  // namespace server
