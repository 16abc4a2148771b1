/*
 * Streams the mixer's samples to the default device through one source and five buffers, each a
 * fiftieth of a second long. Play refills the buffers that the source is done with, so at most
 * about 100 ms of sound lies ahead. Without a device the constructor makes no context, and Play
 * must not be called.
 */
#include "engine/device/qt/Speaker.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/alext.h>

namespace engine {
namespace {

constexpr int BufferCount = 5;
constexpr int SamplesInBuffer = OggClip::Rate / 50;

}  // namespace

// All buffers count as free at first, so the first Play fills all five.
Speaker::Speaker() : m_device(alcOpenDevice(nullptr)), m_freeBuffers(BufferCount) {
    if (!m_device) return;
    const ALCint attributes[] = {ALC_FREQUENCY, OggClip::Rate, 0};
    m_context = alcCreateContext(m_device, attributes);
    alcMakeContextCurrent(m_context);
    alGenSources(1, &m_source);
    alGenBuffers(BufferCount, m_freeBuffers.data());
}

Speaker::~Speaker() {
    if (!m_device) return;
    alDeleteSources(1, &m_source);  // frees the buffers that it holds
    // A context can't be destroyed while it is current.
    alcMakeContextCurrent(nullptr);
    alcDestroyContext(m_context);
    alcCloseDevice(m_device);
}

bool Speaker::IsThere() const {
    ALCint isConnected = 0;
    if (m_device) alcGetIntegerv(m_device, ALC_CONNECTED, 1, &isConnected);
    return isConnected;
}

void Speaker::Play(Mixer& mixer) {
    TakeBackBuffers();
    for (const ALuint buffer : m_freeBuffers) {
        const std::vector<qint16> samples = mixer.Read(SamplesInBuffer);
        const auto size = ALsizei(samples.size() * sizeof samples[0]);
        alBufferData(buffer, AL_FORMAT_STEREO16, samples.data(), size, OggClip::Rate);
        alSourceQueueBuffers(m_source, 1, &buffer);
    }
    m_freeBuffers.clear();
    // A source that ran out of buffers has stopped, and doesn't go on by itself when new ones are
    // queued. The device may have been paused by Rest, so it is woken first.
    if (IsPlaying()) return;
    alcDeviceResumeSOFT(m_device);
    alSourcePlay(m_source);
}

void Speaker::Rest() {
    if (m_device && !IsPlaying()) alcDevicePauseSOFT(m_device);
}

void Speaker::TakeBackBuffers() {
    ALint count = 0;
    alGetSourcei(m_source, AL_BUFFERS_PROCESSED, &count);
    for (; count > 0; --count) {
        ALuint buffer = 0;
        alSourceUnqueueBuffers(m_source, 1, &buffer);
        m_freeBuffers.push_back(buffer);
    }
}

bool Speaker::IsPlaying() const {
    ALint state = AL_STOPPED;
    alGetSourcei(m_source, AL_SOURCE_STATE, &state);
    return state == AL_PLAYING;
}

}  // namespace engine
