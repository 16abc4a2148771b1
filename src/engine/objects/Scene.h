#pragma once

#include <QString>
#include <functional>
#include <memory>
#include <vector>

#include "engine/objects/Object.h"
#include "engine/time/GameClock.h"

namespace engine {

/// A set of objects that are loaded and left together, with a game time of their own.
class Scene {
public:
    const QString& Name() const { return m_name; }
    GameClock& Clock() { return m_clock; }

    /// Adds a root object. Everything that `build` makes exists before its first hook runs.
    Object& Add(const QString& name, const std::function<void(Object&)>& build = {});

    std::vector<Object*> Roots() const;

private:
    friend class Object;
    friend class Scenes;
    friend class World;

    explicit Scene(const QString& name) : m_name(name) {}

    QString m_name;
    GameClock m_clock;
    bool m_leaving = false;
    std::vector<std::unique_ptr<Object>> m_roots;
};

}  // namespace engine
