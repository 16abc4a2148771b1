/*
 * Fills a speech bubble from its record and places it beside the point it explains. Its size
 * depends on the text, so placing waits for the end of the frame and a fresh layout. OnUpdate
 * closes the bubble on a tap outside it.
 */
#include "ui/popups/InfoPanel.h"

namespace Trovenna {

namespace {

constexpr double WideText = 751.56;
constexpr double NarrowText = 330;

// From the point that the bubble speaks of to its nearest corner.
constexpr double Overhang = 35;
constexpr double Gap = 22.65;

}  // namespace

void InfoPanel::AddListeners() {
    buttonClose.clicked.AddListener(this, [this] { UI_Close(); });
}

void InfoPanel::OnPropertiesSet() {
    const InfoPanelProperties& info = Properties();
    const QSizeF size(info.IsUsingDefaultTextSize ? WideText : NarrowText, -1);
    textInfo.SetText(info.Info);
    textInfo.SetAlignment(info.TextAlignment);
    textInfo.SetSize(size);
    textTitle.SetShown(!info.Title.isEmpty());
    textTitle.SetText(info.Title);
    textTitle.SetSize(size);
    buttonClose.SetShown(info.IsShowingCloseButton);
    m_outsideTap.Start();
    StartRoutine(PlaceBubble());  // where it is shown already
}

void InfoPanel::OnEnabled() {
    StartRoutine(PlaceBubble());
}

Routine InfoPanel::PlaceBubble() {
    co_await Wait::FrameEnd();  // now it has a size
    // ReAnchor reads the bubble's size, which must already fit the new text.
    rtfmBackground.LayOutNow();
    ReAnchor();
}

void InfoPanel::ReAnchor() {
    const QPointF point = Properties().Position;
    const QSizeF bubble = rtfmBackground.ScreenRect().size();
    // The bubble stands above the point unless it would cross the top edge. At height 150, y = 200
    // puts its top at 27.35; y = 100 would give -72.65, so it goes below, at 122.65.
    const bool goesDown = point.y() - Gap - bubble.height() < 0;
    // At width 400 on a 1200 wide panel, x = 1000 would reach 1365, so the bubble starts at 635
    // instead and ends 35 past the point.
    const bool goesLeft = point.x() - Overhang + bubble.width() > _rtfmPanel.ScreenRect().width();
    rtfmBackground.SetPosition({goesLeft ? point.x() + Overhang - bubble.width() : point.x() - Overhang,
                                goesDown ? point.y() + Gap : point.y() - Gap - bubble.height()});
    rtfmSymbol.SetPosition(point);
    rtfmSymbol.SetRotation(goesDown ? 180 : 0);
}

void InfoPanel::OnUpdate() {
    if (m_outsideTap.IsNow(rtfmBackground)) UI_Close();
}

}  // namespace Trovenna
