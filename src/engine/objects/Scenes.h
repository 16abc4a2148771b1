#pragma once

#include <QHash>
#include <QString>
#include <functional>
#include <memory>
#include <vector>

#include "engine/objects/Callback.h"
#include "engine/objects/Scene.h"

namespace engine {

enum class LoadMode {
    Single,    ///< in place of all loaded scenes
    Additive,  ///< beside them
};

/// A scene being loaded or unloaded.
class SceneOperation {
public:
    /// How far it comes while its activation is held back.
    static constexpr double Prepared = 0.9;

    double Progress() const { return m_progress; }
    bool IsDone() const { return m_done; }
    void HoldActivation() { m_held = true; }
    void AllowActivation() { m_held = false; }
    void Cancel() { m_done = true; }  ///< what hasn't been activated yet never will be

    Callback<> completed;  ///< after the scene's objects are created, before their second frame

private:
    friend class Scenes;
    enum Kind { Load, Unload };

    SceneOperation(Kind kind, const QString& name, LoadMode mode)
        : m_kind(kind), m_name(name), m_mode(mode) {}

    const Kind m_kind;
    const QString m_name;
    const LoadMode m_mode;  ///< of a load
    double m_progress = 0;
    bool m_held = false;
    bool m_done = false;
};

/// Loads scenes by name. Loading takes effect between frames, so whoever asks for it finishes its work first.
class Scenes {
public:
    using Builder = std::function<void(Scene&)>;

    Scenes();
    ~Scenes();

    void Define(const QString& name, Builder build);

    std::shared_ptr<SceneOperation> Load(const QString& name, LoadMode mode = LoadMode::Single);
    std::shared_ptr<SceneOperation> Unload(const QString& name);

    Scene& Active() const { return *m_active; }
    void SetActive(const QString& name);
    bool IsLoaded(const QString& name) const { return Find(name) != nullptr; }
    bool IsChanging() const;  ///< one is being loaded in place of all others
    Scene* Find(const QString& name) const;

    /// All loaded scenes; the one that holds the persistent objects comes first.
    std::vector<Scene*> All() const;

    /// How far the looks of a scene are prepared, 0 to 1. Nothing to prepare when there are no views.
    std::function<double(const QString& name)> preparing;

private:
    friend class Object;
    friend class World;

    std::shared_ptr<SceneOperation> Begin(SceneOperation::Kind kind, const QString& name, LoadMode mode = {});
    void Run();
    void Activate(const SceneOperation& operation);
    void Remove(Scene& scene);
    void Empty(Scene& scene);
    Scene& Persistent() const { return *m_scenes.front(); }

    QHash<QString, Builder> m_builders;
    std::vector<std::unique_ptr<Scene>> m_scenes;
    std::vector<std::shared_ptr<SceneOperation>> m_operations;
    Scene* m_active;
};

}  // namespace engine
