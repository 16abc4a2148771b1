#pragma once

#include <QString>
#include <functional>
#include <vector>

#include "support/TestGame.h"

/// One state of one screen, worth a picture. `show` brings the game there; its clock then runs a little on,
/// so that whatever moves has arrived.
struct Sample {
    QString name;  ///< also the picture's file name
    std::function<void(TestGame&)> show;
    double seconds = 1;
};

using Samples = std::vector<Sample>;

/// Each room tells its samples in a file of its own: `const Gallery::Room raceRoom(RaceSamples);`
namespace Gallery {

inline std::vector<Samples (*)()> rooms;

struct Room {
    explicit Room(Samples (*samples)()) { rooms.push_back(samples); }
};

}  // namespace Gallery
