#pragma once

#include "ui/frame/UISettings.h"

/// What scenes take from this room.
namespace Trovenna::Templates {

/// What is drawn over what, above the frames of the scenes and of the window manager.
enum CanvasOrder { OtherLoginOrder = 10000, LoadingOrder = 20000 };

/// A frame without screens, for a scene's own UISettings.
Template Frame();

/// The window manager with all popups that are opened by id: those of this room and `furtherPopups`. The
/// maintenance notice stands above them on a layer of its own, where closing all popups leaves it alone.
Template WindowManager(const std::vector<Template>& furtherPopups = {});

/// The loading overlay.
Template LoadingOverlay();

}  // namespace Trovenna::Templates
