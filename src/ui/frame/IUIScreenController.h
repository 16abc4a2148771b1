#pragma once

#include <QString>
#include <memory>

#include "engine/Signals.h"
#include "engine/controls/Control.h"
#include "engine/objects/Object.h"
#include "ui/frame/ATransitionComponent.h"
#include "ui/frame/WindowProperties.h"

namespace Trovenna {
using namespace engine;

/// A screen as its layer sees it: it is shown with a record, hidden again, and tells when its motion has
/// ended. Game screens derive from AWindowController or APanelController and override the hooks below.
class IUIScreenController : public Component {
public:
    // Set by the screen's template; without one the screen comes or goes at once.
    Ref<ATransitionComponent> animIn;
    Ref<ATransitionComponent> animOut;

    const QString& ScreenId() const { return m_screenId; }
    void SetScreenId(const QString& id) { m_screenId = id; }
    bool IsVisible() const { return m_visible; }  ///< from the end of the way in to the end of the way out
    bool IsOpen() const { return Owner().IsActive() && !m_leaving; }  ///< in sight and not on its way out
    bool IsHiding() const { return m_hiding; }  ///< its hooks are being told that it goes

    /// Without a record the screen keeps the one it has.
    void Show(const std::shared_ptr<IScreenProperties>& props = {});
    void Hide(bool animate = true);

    /// Whether the record is of the screen's own kind. None always is.
    bool Accepts(const std::shared_ptr<IScreenProperties>& props) const;

    Signal<IUIScreenController*> InTransitionFinished;
    Signal<IUIScreenController*> OutTransitionFinished;
    Signal<IUIScreenController*> CloseRequest;
    Signal<IUIScreenController*> ScreenDestroyed;

    void OnCreated() override { AddListeners(); }
    void OnDestroyed() override;

protected:
    explicit IUIScreenController(std::shared_ptr<IScreenProperties> templateProperties)
        : m_properties(std::move(templateProperties)) {}

    virtual void AddListeners() {}     ///< once, when the screen is made
    virtual void RemoveListeners() {}  ///< when it is destroyed
    /// The screen fills its controls from its record, each time it is shown: anew, from the history, or when
    /// it is shown already. Its object may still be hidden.
    virtual void OnPropertiesSet() {}
    virtual void WhileHiding() {}  ///< also for screens that were never shown
    virtual void SetProperties(const std::shared_ptr<IScreenProperties>& props) { m_properties = props; }
    virtual void HierarchyFixOnShow() {}

    virtual bool IsOwnKind(const IScreenProperties& props) const = 0;
    IScreenProperties& Record() const { return *m_properties; }

private:
    void Run(ATransitionComponent* transition, bool visible);
    void EndTransition(bool visible);

    QString m_screenId;
    std::shared_ptr<IScreenProperties> m_properties;
    bool m_visible = false;
    bool m_leaving = false;
    bool m_hiding = false;
    int m_turn = 0;  ///< counts Show and Hide: what an earlier one left behind is void
};

}  // namespace Trovenna
