#pragma once

#include <QPointF>
#include <QString>

#include "engine/controls/Text.h"
#include "ui/frame/WindowProperties.h"

namespace Trovenna {
using namespace engine;

/// For "InfoPanel", a speech bubble that points at a place on the screen.
struct InfoPanelProperties : WindowProperties {
    InfoPanelProperties() = default;
    InfoPanelProperties(const QString& info, QPointF position, const QString& title,
                        Text::Alignment alignment, bool isUsingDefaultTextSize, bool isShowingCloseButton)
        : Info(info),
          Title(title),
          Position(position),
          TextAlignment(alignment),
          IsUsingDefaultTextSize(isUsingDefaultTextSize),
          IsShowingCloseButton(isShowingCloseButton) {}

    QString Info;
    QString Title;     ///< none when empty
    QPointF Position;  ///< in screen units, as Control::ScreenRect gives them
    Text::Alignment TextAlignment = Text::Left;
    bool IsUsingDefaultTextSize = true;  ///< off: a narrow bubble
    bool IsShowingCloseButton = false;
};

}  // namespace Trovenna
