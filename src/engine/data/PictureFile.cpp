#include "engine/data/PictureFile.h"

#include <zlib.h>

#include <QBuffer>
#include <QImageReader>
#include <QtEndian>
#include <algorithm>

namespace engine {
namespace {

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

/// What a pixel takes, by the bits of a sample and the kind of colour in the header.
int BytesPerPixel(const QByteArray& header) {
    constexpr int FullColour = 4, DeepColour = 8, Bits = 16, Kind = 17;
    return header[Bits] == 16 && header[Kind] != 0 ? DeepColour : FullColour;
}

/// Texts and colour profiles are packed too, each worth up to 8 MB, and all would be unpacked: they are left
/// out.
std::optional<PictureFile> OpenPng(const QByteArray& file, const PictureFile::Limits& most) {
    constexpr int FrameSize = 12, MostExtras = 100;
    constexpr qint64 MostPacked = 8 + 1;  // bytes a pixel: the deepest colour, and at worst a row's filter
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

        if (name == "IHDR") {
            if (size < FrameSize + 13 || picture.size.isValid()) return {};
            picture.size = {qFromBigEndian<qint32>(chunk.constData() + 8),
                            qFromBigEndian<qint32>(chunk.constData() + 12)};
            if (Area(picture.size) > most.bytes / BytesPerPixel(chunk)) return {};
        }
        if (name == "IDAT" && !pixels.Add(QByteArray::fromRawData(chunk.constData() + 8, size - FrameSize),
                                          MostPacked * Area(picture.size)))
            return {};
        if (needed.contains(name))
            picture.content += chunk;
        else if (++extras > MostExtras)
            return {};
        if (picture.size.isEmpty() || Area(picture.size) > most.pixels) return {};
        if (name == "IEND") break;
    }
    return picture;
}

/// What a pixel takes in a picture that has to be held whole before it can be decoded: two bytes for each of
/// its samples. Colours often have fewer of them than there are pixels.
double HeldBytesPerPixel(const QByteArray& frame) {
    constexpr int Count = 9, FirstSampling = 11, Step = 3;
    int samples = 0, most = 1;
    for (int i = 0; i < frame[Count] && FirstSampling + i * Step < frame.size(); ++i) {
        const int sampling = frame[FirstSampling + i * Step];
        const int area = (sampling >> 4 & 0xf) * (sampling & 0xf);
        samples += area;
        most = std::max(most, area);
    }
    return 2.0 * std::max(samples, 1) / most;
}

/// Each scan goes over all pixels once more, even when it is empty. Usual pictures have ten at most.
std::optional<PictureFile> OpenJpeg(const QByteArray& file, const PictureFile::Limits& most) {
    constexpr int MostScans = 20, ScaledWhileRead = 4, ShortestHeader = 10;
    PictureFile picture{file, "image/jpeg", {}};
    int scans = 0;
    bool isPlain = false;
    double held = 0;
    for (qint64 at = 0; (at = file.indexOf('\xff', at)) >= 0 && at + ShortestHeader <= file.size();) {
        const auto marker = quint8(file[at + 1]);
        at += marker == 0xff ? 1 : 2;
        if (marker == 0xd9) break;                                                             // the end
        if (marker <= 0x01 || (marker >= 0xd0 && marker <= 0xd8) || marker == 0xff) continue;  // stand alone

        const bool isFrame = (marker & 0xf0) == 0xc0 && marker != 0xc4 && marker != 0xc8 && marker != 0xcc;
        if (isFrame) {
            if (picture.size.isValid()) return {};  // a second one would begin all work anew
            picture.size = {qFromBigEndian<quint16>(file.constData() + at + 5),
                            qFromBigEndian<quint16>(file.constData() + at + 3)};
            isPlain = marker <= 0xc1;
            held = HeldBytesPerPixel(file.mid(at - 2, 64));
        }
        if (marker == 0xda && ++scans > MostScans) return {};
        at += qFromBigEndian<quint16>(file.constData() + at);
    }
    // Photos come in one plain scan and are scaled while they are read; others are held in memory.
    const auto pixels = isPlain && scans == 1 ? most.pixels * ScaledWhileRead
                                              : std::min(most.pixels, qint64(double(most.bytes) / held));
    return picture.size.isEmpty() || Area(picture.size) > pixels ? std::nullopt : std::optional(picture);
}

}  // namespace

std::optional<PictureFile> PictureFile::Open(const QByteArray& file, const Limits& limits) {
    if (file.startsWith(PngStart)) return OpenPng(file, limits);
    if (file.startsWith(JpegStart)) return OpenJpeg(file, limits);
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
