/*
 * Loads the horse's joints and clips from a resource once and blends them into bone matrices. Pose
 * adds up the weighted frames of the clips asked for, then walks down the joints and turns each
 * one within its parent. The data doesn't change after loading, so all callers share one instance.
 */
#include "stage/HorseGaits.h"

#include <QFile>
#include <cmath>

#include "engine/data/Json.h"

namespace Trovenna {
using namespace engine;

namespace {

// In the order of the enum Clip, which serves as the index here; a new clip needs its place in
// both.
constexpr const char* ClipNames[] = {"stand", "rest", "win", "walk", "start", "canter", "gallop", "leap"};
// The trunk's way up and forward, so joint i has its three angles from 2 + 3 * i on.
constexpr int Shifts = 2;  // before the angles of a frame

std::vector<float> ToNumbers(const Json& list) {
    std::vector<float> numbers;
    for (const Json& number : list.Elements()) numbers.push_back(float(number.ToDouble()));
    return numbers;
}

}  // namespace

const HorseGaits& HorseGaits::Instance() {
    static const HorseGaits gaits;
    return gaits;
}

HorseGaits::HorseGaits() {
    QFile file(":/models/horse/gaits.json");
    const Json json = Json::Parse(file.open(QFile::ReadOnly) ? file.readAll() : QByteArray());
    for (const Json& joint : json["joints"].Elements()) {
        // A joint is written as its parent's index, then the x, y and z of its resting point.
        const std::vector<float> numbers = ToNumbers(joint);
        m_joints.push_back({int(numbers[0]), {numbers[1], numbers[2], numbers[3]}});
    }
    for (int clip = 0; clip < Clips; ++clip) {
        const Json& written = json[ClipNames[clip]];
        m_clips[clip].seconds = written["seconds"].ToDouble();
        m_clips[clip].stride = float(written["stride"].ToDouble());
        for (const Json& frame : written["frames"].Elements())
            m_clips[clip].frames.push_back(ToNumbers(frame));
    }
}

void HorseGaits::AddTo(Frame& pose, const Share& share) const {
    const std::vector<Frame>& frames = m_clips[share.clip].frames;
    // Only the fraction of the cycles counts. With 20 frames, 3.27 cycles give 5.4: frame 5 and
    // 0.4 of the way to frame 6.
    const double at = (share.cycles - std::floor(share.cycles)) * double(frames.size());
    const Frame& earlier = frames[std::size_t(at) % frames.size()];
    // After the last frame comes the first, which closes the loop.
    const Frame& later = frames[(std::size_t(at) + 1) % frames.size()];
    const float part = float(at - std::floor(at));
    for (std::size_t i = 0; i < pose.size(); ++i)
        pose[i] += (earlier[i] + (later[i] - earlier[i]) * part) * share.weight;
}

QList<QMatrix4x4> HorseGaits::Pose(std::initializer_list<Share> shares) const {
    // Starts at zero, since AddTo only adds.
    Frame pose(Shifts + 3 * m_joints.size());
    for (const Share& share : shares)
        if (share.weight > 0) AddTo(pose, share);

    QMatrix4x4 trunk;
    trunk.translate(0, pose[0], pose[1]);
    QList<QMatrix4x4> bones;
    bones.reserve(std::ssize(m_joints));
    for (const Joint& joint : m_joints) {
        // The bones made so far give the index of this joint.
        const float* angles = &pose[Shifts + 3 * bones.size()];
        // The parent's matrix must be ready, so parents have to stand before their children in the
        // file.
        QMatrix4x4 bone = joint.parent < 0 ? trunk : bones[joint.parent];
        // The turns, in degrees, happen about the resting point: the skin is moved so that this
        // point lies at the origin, turned about z, then x, then y, and moved back. Matrix calls
        // take effect on a point in reverse order.
        bone.translate(joint.rest);
        bone.rotate(angles[1], 0, 1, 0);
        bone.rotate(angles[0], 1, 0, 0);
        bone.rotate(angles[2], 0, 0, 1);
        bone.translate(-joint.rest);
        bones << bone;
    }
    return bones;
}

}  // namespace Trovenna
