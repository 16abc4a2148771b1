#pragma once

#define OV_EXCLUDE_STATIC_CALLBACKS
#include <vorbis/vorbisfile.h>

#include <QFile>

namespace engine {

/// Reads an Ogg Vorbis clip bit by bit as it plays, so that a long one starts as fast as a short one.
class OggClip {
public:
    static constexpr int Rate = 32000;  ///< stereo samples a second, the same in all clips of the game

    explicit OggClip(const QString& path);
    ~OggClip();
    OggClip(const OggClip&) = delete;

    bool IsValid() const { return m_isValid; }

    /// Reads `count` stereo samples, left and right in turn; fewer only at the clip's end.
    int Read(float* samples, int count);
    void Rewind();

private:
    QFile m_file;
    OggVorbis_File m_ogg{};
    bool m_isValid = false;
};

}  // namespace engine
