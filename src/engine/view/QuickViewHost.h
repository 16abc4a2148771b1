#pragma once

#include <QHash>
#include <QPointer>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>
#include <map>

#include "engine/View.h"
#include "engine/World.h"

namespace engine {

/// Shows the views of the running game as Qt Quick items below one root item. The root is at least 1920 x
/// 1080 units large, whatever the window's size.
class QuickViewHost : public QObject, public ViewHost {
public:
    explicit QuickViewHost(World& world);
    ~QuickViewHost() override;

    QQuickItem* Root() const { return m_root.get(); }
    static constexpr const char* RootName = "screen";
    QQmlEngine& Engine();  ///< started when it is first needed, so that the window opens without it
    void FitInto(QSizeF window);
    void Close();  ///< ends all pictures, while their window still exists

    /// What the looks complained about so far. A sound build has nothing here.
    const QStringList& Warnings() const { return m_warnings; }

    void Show(View& view) override;
    void Hide(View& view) override;
    void Prepare(View& view) override;
    void Remove(View& view) override;
    void Reorder(Object& object) override;
    void Refresh(Object& object) override;
    void Draw() override;

private:
    QQmlComponent& Compiled(const QString& looks);
    void Create(View& view);
    void ShowControls(Object& object);
    QObject* PictureAbove(const Object& object) const;
    void Place(Object& object, QObject* picture);
    void SortLater(QObject* picture);
    void Sort(const QQuickItem& holder);

    World& m_world;
    std::unique_ptr<QQmlEngine> m_engine;
    std::unique_ptr<QQuickItem> m_root;
    std::map<QString, QQmlComponent> m_compiled;
    QHash<const Object*, QObject*> m_pictures;
    QHash<const QObject*, Object*> m_objects;  ///< the other way round
    std::vector<Ref<View>> m_new;              ///< shown since the last frame, without a picture yet
    std::vector<Ref<Object>> m_outdated;       ///< shown with other controls than they have now
    QStringList m_warnings;
    QList<QPointer<QQuickItem>> m_unsorted;  ///< items whose pictures have changed their order
};

}  // namespace engine
