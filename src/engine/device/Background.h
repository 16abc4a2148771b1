#pragma once

#include <functional>

namespace engine {

/// Does long work, such as decoding a picture, while the game runs on.
class Background {
public:
    virtual ~Background() = default;

    /// `work` runs on another thread, so it touches only what nobody else does. Then `done` runs on the main
    /// thread, unless the game has ended.
    virtual void Run(std::function<void()> work, std::function<void()> done) = 0;
};

}  // namespace engine
