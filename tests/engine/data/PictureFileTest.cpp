/*
 * Checks that picture files open, decode to a smaller size and lose their texts, and that files
 * which would cost far more than their pixels are refused. Qt encodes small valid files, and the
 * helpers then rewrite sizes in their headers or insert further chunks and scans. Each refused
 * file thus differs from a good one in a known way, and accepted neighbours show on which side of
 * a limit it lies.
 */
#include "engine/data/PictureFile.h"

#include <gtest/gtest.h>
#include <zlib.h>

#include <QBuffer>
#include <QtEndian>

using engine::PictureFile;

namespace {

QByteArray Encoded(const char* format, QSize size = {64, 48}) {
    QImage picture(size, QImage::Format_RGB32);
    picture.fill(Qt::red);
    picture.setText("Comment", "a word on the picture");
    QBuffer file;
    picture.save(&file, format);
    return file.data();
}

// Builds a PNG chunk: length, name, content and checksum, with both numbers in big-endian order.
// The checksum covers name and content but not the four bytes of length.
QByteArray Chunk(const QByteArray& name, const QByteArray& content) {
    QByteArray chunk(4, 0);
    qToBigEndian(quint32(content.size()), chunk.data());
    chunk += name + content;
    const quint32 sum = qToBigEndian(
        quint32(crc32(0, reinterpret_cast<const Bytef*>(chunk.constData() + 4), chunk.size() - 4)));
    return chunk + QByteArray(reinterpret_cast<const char*>(&sum), 4);
}

// qCompress puts four bytes with the length in front of the zlib stream, and PNG wants the bare
// stream.
QByteArray Packed(int zeros) {
    return qCompress(QByteArray(zeros, 0), 9).mid(4);
}

// The signature takes 8 bytes and the header chunk 25: 4 of length, 4 of name, 13 of content and 4
// of checksum.
constexpr int AfterHeader = 8 + 25;  // of a PNG file

/// The same file, which now says that it has another size, and 8 or 16 bits in a sample.
QByteArray PngOf(QByteArray png, int side, char bits) {
    // Width and height follow the signature and the length and name of the header chunk, 8 bytes
    // each. The checksum and pixels stay as they were, so the result is meant for Open, not for
    // Decode.
    qToBigEndian(qint32(side), png.data() + 16);
    qToBigEndian(qint32(side), png.data() + 20);
    png[24] = bits;
    return png;
}

/// `frame` tells a plain picture, 0xC0, from one that gets clearer bit by bit, 0xC2.
QByteArray JpegOf(QByteArray jpeg, quint16 side, char frame) {
    // After the two bytes of the marker come two of length and one of sample depth, so the height
    // lies at 5 and the width at 7.
    const qsizetype at = jpeg.indexOf("\xff\xc0");
    jpeg[at + 1] = frame;
    qToBigEndian(side, jpeg.data() + at + 5);
    qToBigEndian(side, jpeg.data() + at + 7);
    return jpeg;
}

}  // namespace

TEST(PictureFileTest, APictureKeepsItsPixelsAndLosesItsTexts) {
    for (const char* format : {"PNG", "JPG"}) {
        const auto file = PictureFile::Open(Encoded(format));
        ASSERT_TRUE(file) << format;
        EXPECT_EQ(file->size, QSize(64, 48));
        const QImage picture = file->Decode(32);
        EXPECT_EQ(picture.size(), QSize(32, 24));
        // JPEG is lossy, so the red may miss 255 by a little.
        EXPECT_GT(picture.pixelColor(5, 5).red(), 250);
    }
    EXPECT_TRUE(PictureFile::Open(Encoded("PNG"))->Decode(64).text().isEmpty());
}

/// Each of these few bytes would be work for seconds, and some of them memory for gigabytes.
TEST(PictureFileTest, APictureThatCostsMoreThanItsPixelsIsRefused) {
    const QByteArray png = Encoded("PNG"), jpeg = Encoded("JPG");
    // A keyword, its closing zero and a zero for the method, then the packed text. The length 3 is
    // given because the zeros would end the string. Each chunk is small but unfolds to 8 million
    // bytes, so a thousand of them make 8 billion.
    const QByteArray text = Chunk("zTXt", QByteArray("a\0\0", 3) + Packed(8'000'000));
    const qsizetype scan = jpeg.indexOf("\xff\xda");
    // The header of a scan of one component, with no data after it. Its length is given because it
    // contains zeros.
    const QByteArray emptyScan("\xff\xda\0\x08\1\1\0\1\1\0", 10);
    const qsizetype frame = jpeg.indexOf("\xff\xc0");
    const std::pair<const char*, QByteArray> refused[] = {
        {"many deep pixels", PngOf(png, 4000, 16)},
        {"many pixels that are held", JpegOf(jpeg, 5000, '\xc2')},
        {"two frames", QByteArray(jpeg).insert(frame, jpeg.mid(frame, scan - frame))},
        {"a thousand texts", QByteArray(png).insert(AfterHeader, text.repeated(1000))},
        {"more pixels than it shows", QByteArray(png).insert(AfterHeader, Chunk("IDAT", Packed(1 << 20)))},
        {"a vast one", Encoded("PNG", {4200, 4200})},
        {"a thousand scans", QByteArray(jpeg).insert(scan, emptyScan.repeated(1000))},
        {"cut off", png.left(AfterHeader + 20)},
        {"cut off in its header", jpeg.left(frame + 9)},
        {"of another kind", "<svg/>"},
        {"of no kind", ""},
    };
    for (const auto& [what, file] : refused) EXPECT_FALSE(PictureFile::Open(file)) << what;

    // Depth counts as well as size: 4000 squared at 8 bits and 2800 squared at 16 both need about
    // 16 million bytes for a channel, while the refused 4000 squared at 16 needs 32 million.
    EXPECT_TRUE(PictureFile::Open(PngOf(png, 4000, 8)));
    EXPECT_TRUE(PictureFile::Open(PngOf(png, 2800, 16)));
    // The same size is refused as a progressive picture, whose coefficients are held until all
    // scans are read. That kind has to be smaller, as the next line shows.
    EXPECT_TRUE(PictureFile::Open(JpegOf(jpeg, 5000, '\xc0')));
    EXPECT_TRUE(PictureFile::Open(JpegOf(jpeg, 3500, '\xc2')));
    EXPECT_TRUE(PictureFile::Open(JpegOf(jpeg, 5000, '\xc2'), PictureFile::Own)) << "a phone's photo";
    // Own raises the limit but does not lift it.
    EXPECT_FALSE(PictureFile::Open(JpegOf(jpeg, 9000, '\xc2'), PictureFile::Own));
    const auto harmless = PictureFile::Open(QByteArray(png).insert(AfterHeader, text.repeated(5)));
    ASSERT_TRUE(harmless);
    // Equal sizes show that the texts are taken out of the content itself, not merely skipped in
    // decoding.
    EXPECT_EQ(harmless->content.size(), PictureFile::Open(png)->content.size());
}
