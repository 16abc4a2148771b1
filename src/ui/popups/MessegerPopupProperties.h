#pragma once

#include <QString>
#include <optional>

#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"
#include "ui/frame/WindowProperties.h"

namespace Trovenna {
using namespace engine;

/// For "MessegerPopup", its twin "MessegerPopup2", which asks over an open message, and "MessegerPopupM".
/// The popup closes itself and then runs the action of the pressed button.
struct MessegerPopupProperties : WindowProperties {
    /// Set while the game tells of what it doesn't know yet: see TellForNow.
    static inline std::optional<QString> s_toldForNow;

    QString Title;    ///< "Notification" when empty
    QString Message;  ///< rich text; escape what players wrote
    QString OKText = "OK";
    QString CancelText = "Cancel";
    bool HideButton = false;  ///< no buttons: only a close request removes the popup
    bool ShowOption = false;  ///< with a cancel button
    bool IsParting = false;   ///< OK leaves, deletes or ends something: the cancel button is the golden one
    Text::Alignment TextAlignmentOption = Text::Centre;
    SpriteSet SpriteAssetOfTextContent;  ///< for inline pictures in the message and on OK; the common ones
                                         ///< when empty
    double CustomButtonWidth = -1;       ///< both buttons' width when above 0
    Callback<> OnClickOK;
    Callback<> OnClickCancel;
    Callback<> OnClickBack;  ///< for popups with a third button
    /// Where it makes way for what is known later, what it is about. A message has it from when it is made.
    std::optional<QString> ToldForNow = s_toldForNow;
};

/// Comes unasked, over what the player is busy with: that stays as it is.
struct TroubleProperties : MessegerPopupProperties {};

}  // namespace Trovenna
