#pragma once

#include <QList>
#include <QMatrix4x4>
#include <vector>

namespace Trovenna {

/// The horse's joints and how they move, as assets/models/horse/gaits.py made them.
class HorseGaits {
public:
    enum Clip {
        Stand,
        Rest,
        Win,
        Walk,
        Start,
        Canter,
        Gallop,
        Leap,
        Clips
    };  ///< the last four by their stride

    /// A moment of a clip, and its share in a pose.
    struct Share {
        Clip clip;
        double cycles;  ///< how often it has been played
        float weight;
    };

    static const HorseGaits& Instance();

    double Seconds(Clip clip) const { return m_clips[clip].seconds; }
    float Stride(Clip clip) const { return m_clips[clip].stride; }  ///< metres that a cycle covers
    /// For each joint, from where its skin is at rest to where it is in this pose. The weights add up to 1.
    QList<QMatrix4x4> Pose(std::initializer_list<Share> shares) const;

private:
    struct Joint {
        int parent;  ///< stands before it; -1 for the trunk
        QVector3D rest;
    };
    using Frame = std::vector<float>;  ///< the trunk up and forward, then three angles for each joint
    struct Frames {
        double seconds = 1;
        float stride = 0;
        std::vector<Frame> frames;
    };

    HorseGaits();
    void AddTo(Frame& pose, const Share& share) const;

    std::vector<Joint> m_joints;
    Frames m_clips[Clips];
};

}  // namespace Trovenna
