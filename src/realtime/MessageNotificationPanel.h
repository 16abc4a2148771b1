#pragma once

#include <optional>

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/objects/Component.h"
#include "engine/time/Tween.h"

namespace Trovenna {
using namespace engine;

/// A screen that needs the banner's place pushes it away with true, and lets it back with false.
struct SetAnchorPositionForBgPanelAsignal : Signal<bool> {};

/// The banner across the top of every scene: one message at a time runs over it from right to left.
class MessageNotificationPanel : public Component {
public:
    static constexpr double DEFAULT_WIDTH_FOR_TEXT_NOTICATION = 1610;

    double _animDurations = 5;  ///< seconds that a message takes; set by the scene

    /// Runs a message over the banner. One that comes while another is running is dropped, and so is every
    /// message for a quarter of an hour after the player has closed the banner. A broadcast has no close
    /// button.
    void Setup(const QString& message, bool isStreammingMode, bool isPlaySound, double widthOfTextNof);
    void SetEnablePanel(bool enabled) { _rtfmBgPanel.SetShown(enabled); }
    bool CanShow() const { return !m_scroll.IsRunning(); }

    void OnCreated() override;

private:
    static constexpr int Order = 900;        // above the screens, below the popups
    static constexpr double Cooldown = 900;  // seconds after the player closed the banner
    // Among the graphics of a race: at the right, beside the countdown and the result.
    static constexpr QPointF InARace{528, 18};
    static constexpr double WidthInARace = 816;

    void OnClose();
    void OnSetAnchorPositionForBgPanel(bool isPush);

    Control _rtfmBgPanel{this, "_rtfmBgPanel"};
    Text _textNotification{this, "_textNotification"};
    Button _btnClose{this, "_btnClose"};

    Tween m_scroll;
    std::optional<double> m_closedAt;  ///< by the player, in game time
    int _countPushUpAnchorPos = 0;     ///< screens that push the banner
};

/// Stands on a screen that needs the banner's place.
class AnchorPositionForJackpotNotification : public Component {
public:
    void OnEnabled() override { Signals::Get<SetAnchorPositionForBgPanelAsignal>().Dispatch(true); }
    void OnDisabled() override { Signals::Get<SetAnchorPositionForBgPanelAsignal>().Dispatch(false); }
};

}  // namespace Trovenna
