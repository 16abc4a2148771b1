/*
 * Decodes a clip with libvorbisfile, which reads through the callbacks here, so that a Qt resource
 * serves as well as a file on disk. The decoder keeps a pointer to the clip's QFile.
 */
#include "engine/device/qt/OggClip.h"

#include "engine/Log.h"

namespace engine {
namespace {

size_t ReadFile(void* to, size_t size, size_t count, void* file) {
    const qint64 read = static_cast<QFile*>(file)->read(static_cast<char*>(to), qint64(size * count));
    // The end of the file and an error both give 0.
    return read > 0 ? size_t(read) / size : 0;
}

int SeekFile(void* data, ogg_int64_t offset, int whence) {
    QFile& file = *static_cast<QFile*>(data);
    const qint64 from = whence == SEEK_SET ? 0 : whence == SEEK_CUR ? file.pos() : file.size();
    return file.seek(from + offset) ? 0 : -1;
}

long TellFile(void* file) {
    return static_cast<QFile*>(file)->pos();
}

}  // namespace

// QFile wants resources without the scheme: "qrc:/a.ogg" becomes ":/a.ogg". The callbacks include
// none for closing, since the file belongs to this object.
OggClip::OggClip(const QString& path) : m_file(path.startsWith(u"qrc:") ? path.mid(3) : path) {
    const bool isOgg =
        m_file.open(QFile::ReadOnly) &&
        ov_open_callbacks(&m_file, &m_ogg, nullptr, 0, {ReadFile, SeekFile, nullptr, TellFile}) == 0;
    m_isValid = isOgg && ov_info(&m_ogg, -1)->rate == Rate;
    if (!m_isValid) Log::Warn("The sound " + path + " can't be played.");
}

OggClip::~OggClip() {
    ov_clear(&m_ogg);
}

int OggClip::Read(float* samples, int count) {
    int done = 0;
    while (done < count) {
        float** channels = nullptr;
        int section = 0;
        const long read = ov_read_float(&m_ogg, &channels, count - done, &section);
        // A hole is a gap in the data; decoding goes on after it.
        if (read == OV_HOLE) continue;
        if (read <= 0) break;
        // A mono clip has its one channel on both sides. This is asked for each piece, as sections
        // may differ.
        const int right = ov_info(&m_ogg, section)->channels > 1 ? 1 : 0;
        for (long i = 0; i < read; ++i, ++done) {
            samples[2 * done] = channels[0][i];
            samples[2 * done + 1] = channels[right][i];
        }
    }
    return done;
}

void OggClip::Rewind() {
    ov_pcm_seek(&m_ogg, 0);
}

}  // namespace engine
