#include "engine/data/PictureFile.h"

#include <zlib.h>

#include <QBuffer>
#include <QImageReader>
#include <QtEndian>

namespace engine {
namespace {

constexpr qint64 MostPixels = 4096 * 4096;

const QByteArray PngStart = "\x89PNG\r\n\x1a\n";
const QByteArray JpegStart = "\xff\xd8\xff";

qint64 Area(QSize size) {
    return qint64(size.width()) * size.height();
}

/// Follows packed data that comes in pieces, and keeps nothing of it.
class UnpackedSize {
public:
    UnpackedSize() { inflateInit(&m_stream); }
    ~UnpackedSize() { inflateEnd(&m_stream); }
    UnpackedSize(const UnpackedSize&) = delete;

    /// False as soon as it would be more than this in all.
    bool Add(const QByteArray& packed, qint64 most) {
        static thread_local Bytef piece[1 << 15];
        m_stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(packed.data()));
        m_stream.avail_in = uInt(packed.size());
        int result = Z_OK;
        do {
            m_stream.next_out = piece;
            m_stream.avail_out = sizeof piece;
            result = inflate(&m_stream, Z_NO_FLUSH);
        } while (result == Z_OK && qint64(m_stream.total_out) <= most);
        return qint64(m_stream.total_out) <= most;
    }

private:
    z_stream m_stream{};
};

/// Texts and colour profiles are packed too, each worth up to 8 MB, and all would be unpacked: they are left
/// out.
std::optional<PictureFile> OpenPng(const QByteArray& file) {
    constexpr int FrameSize = 12, MostExtras = 100;
    constexpr qint64 BytesPerPixel = 8 + 1;  // the deepest colour, and at worst a row's filter for each
    const QByteArrayList needed{"IHDR", "PLTE", "tRNS", "IDAT", "IEND"};

    PictureFile picture{PngStart, "image/png", {}};
    UnpackedSize pixels;
    int extras = 0;
    for (qint64 at = PngStart.size(); at + FrameSize <= file.size();) {
        const qint64 size = FrameSize + qint64(qFromBigEndian<quint32>(file.constData() + at));
        if (size > file.size() - at) return {};
        const QByteArray chunk = QByteArray::fromRawData(file.constData() + at, size);
        const QByteArray name = chunk.mid(4, 4);
        at += size;

        if (name == "IHDR" && size >= FrameSize + 8)
            picture.size = {qFromBigEndian<qint32>(chunk.constData() + 8),
                            qFromBigEndian<qint32>(chunk.constData() + 12)};
        if (name == "IDAT" && !pixels.Add(QByteArray::fromRawData(chunk.constData() + 8, size - FrameSize),
                                          BytesPerPixel * Area(picture.size)))
            return {};
        if (needed.contains(name))
            picture.content += chunk;
        else if (++extras > MostExtras)
            return {};
        if (picture.size.isEmpty() || Area(picture.size) > MostPixels) return {};
        if (name == "IEND") break;
    }
    return picture;
}

/// Each scan goes over all pixels once more, even when it is empty. Usual pictures have ten at most.
std::optional<PictureFile> OpenJpeg(const QByteArray& file) {
    constexpr int MostScans = 20, ScaledWhileRead = 4;
    PictureFile picture{file, "image/jpeg", {}};
    int scans = 0;
    for (qint64 at = 0; (at = file.indexOf('\xff', at)) >= 0 && at + 9 <= file.size();) {
        const auto marker = quint8(file[at + 1]);
        at += marker == 0xff ? 1 : 2;
        if (marker == 0xd9) break;                                                             // the end
        if (marker <= 0x01 || (marker >= 0xd0 && marker <= 0xd8) || marker == 0xff) continue;  // stand alone

        const bool isFrame = (marker & 0xf0) == 0xc0 && marker != 0xc4 && marker != 0xc8 && marker != 0xcc;
        if (isFrame)
            picture.size = {qFromBigEndian<quint16>(file.constData() + at + 5),
                            qFromBigEndian<quint16>(file.constData() + at + 3)};
        if (marker == 0xda && ++scans > MostScans) return {};
        at += qFromBigEndian<quint16>(file.constData() + at);
    }
    // Photos come in one scan and are scaled while they are read; with more scans all of it is held in
    // memory.
    const qint64 most = scans == 1 ? MostPixels * ScaledWhileRead : MostPixels;
    return picture.size.isEmpty() || Area(picture.size) > most ? std::nullopt : std::optional(picture);
}

}  // namespace

std::optional<PictureFile> PictureFile::Open(const QByteArray& file) {
    if (file.startsWith(PngStart)) return OpenPng(file);
    if (file.startsWith(JpegStart)) return OpenJpeg(file);
    return {};
}

QImage PictureFile::Decode(int longestSide) const {
    QByteArray bytes = content;
    QBuffer buffer(&bytes);
    QImageReader reader(&buffer);
    reader.setAutoTransform(true);  // phones say in a photo which side is up
    if (qMax(size.width(), size.height()) > longestSide)
        reader.setScaledSize(size.scaled(longestSide, longestSide, Qt::KeepAspectRatio).expandedTo({1, 1}));
    return reader.read();
}

}  // namespace engine
