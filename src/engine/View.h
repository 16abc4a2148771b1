#pragma once

#include <QString>

#include "engine/objects/Component.h"

namespace engine {

class View;

/// Whoever draws the views. Without one the game runs all the same.
class ViewHost {
public:
    virtual ~ViewHost() = default;
    virtual void Show(View& view) = 0;
    virtual void Hide(View& view) = 0;
    virtual void Prepare(View& view) = 0;
    virtual void Remove(View& view) = 0;
    virtual void Reorder(Object& object) = 0;  ///< it has another parent or another place among its siblings
    virtual void Refresh(Object& object) = 0;  ///< it has got or lost a control
    virtual void Draw() = 0;
};

/// The looks of an object: a QML file that shows the controls of the object's components. The picture of an
/// object stands inside that of the nearest object above it that has one.
class View : public Component {
public:
    /// `looks` names the file by room and path, such as "ui/popups/MessegerPopup.qml".
    explicit View(const QString& looks) : m_looks(looks) {}

    const QString& Looks() const { return m_looks; }

    /// Makes the picture of a hidden view now, so that it costs nothing when it appears.
    void Prepare();

    void OnEnabled() override;
    void OnDisabled() override;
    void OnDestroyed() override;

    static void TreeChanged(Object& object);
    static void ControlsChanged(Object& object);

private:
    QString m_looks;
};

}  // namespace engine
