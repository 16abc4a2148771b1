#pragma once

#include <QString>

#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"
#include "ui/frame/WindowProperties.h"

namespace Trovenna {
using namespace engine;

/// For "MessegerPopup", its twin "MessegerPopup2", which asks over an open message, and "MessegerPopupM".
/// The popup closes itself and then runs the action of the pressed button.
struct MessegerPopupProperties : WindowProperties {
    QString Title;    ///< "Notification" when empty
    QString Message;  ///< rich text; escape what players wrote
    QString OKText = "OK";
    QString CancelText = "Cancel";
    bool HideButton = false;  ///< no buttons: only a close request removes the popup
    bool ShowOption = false;  ///< with a cancel button
    bool IsForNow = false;    ///< makes way for what is known later: see ShowOutcome
    QString About;            ///< what that is about
    bool IsParting = false;   ///< OK leaves, deletes or ends something: the cancel button is the golden one
    Text::Alignment TextAlignmentOption = Text::Centre;
    SpriteSet SpriteAssetOfTextContent;  ///< for inline pictures in the message and on OK; the common ones
                                         ///< when empty
    double CustomButtonWidth = -1;       ///< both buttons' width when above 0
    Callback<> OnClickOK;
    Callback<> OnClickCancel;
    Callback<> OnClickBack;  ///< for popups with a third button
};

/// Comes unasked, over what the player is busy with: that stays as it is.
struct TroubleProperties : MessegerPopupProperties {};

}  // namespace Trovenna
