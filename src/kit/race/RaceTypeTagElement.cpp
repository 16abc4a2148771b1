/*
 * Turns a race type's text into a tag with a caption and explains it in a popup that all tags
 * share. s_explained remembers which tag opened that popup last, and only this tag closes it, when
 * it is hidden or its type changes. The explanations must be filled before a tap can show one.
 */
#include "kit/race/RaceTypeTagElement.h"

#include "engine/data/EnumNames.h"
#include "kit/Navigation.h"
#include "ui/popups/InfoPanelProperties.h"

namespace Trovenna {

void RaceTypeTagElement::AssignDefaultValueForDicRaceTypeInfo() {
    const QString rewards =
        "Your horse will receive experience points and rewards depending on the finishing position.";
    // Replaces the whole map, so calling it again does no harm.
    DicRaceTypeInfo = {
        {RaceTypeTag::FREE,
         "This type of race has no fees and no prizes. Your horse only receives experience points."},
        {RaceTypeTag::FREE_PRIZE, "This is a free race with prizes. " + rewards},
        {RaceTypeTag::PAID, "This is a type of race with fees and prizes. " + rewards},
        {RaceTypeTag::LICENSE,
         "This race is for players and horses who receive VIP cards. This is a free race with prizes. " +
             rewards},
    };
}

void RaceTypeTagElement::Init(const QString& raceType) {
    const auto tag = EnumFromName<RaceTypeTag>(raceType);
    // A text that names no tag doesn't survive the way to the enum and back, and returns before
    // any state changes.
    if (EnumName(tag) != raceType) return;
    // Setting the same tag again leaves an open bubble alone, so refreshing a row doesn't close
    // what the player is reading.
    if (tag != _currentRaceTypeTag) OnScreenHidden();  // the bubble explains the tag before
    _currentRaceTypeTag = tag;
    // The two types with prizes by position are captioned with a currency, while FREE and LICENSE
    // show their own name.
    txtRaceType.SetText(tag == RaceTypeTag::FREE_PRIZE ? "ORVA"
                        : tag == RaceTypeTag::PAID     ? "TALIN"
                                                       : raceType);
}

void RaceTypeTagElement::OnEnableInfoPanel() {
    if (!DicRaceTypeInfo.contains(_currentRaceTypeTag)) return;
    const QRectF place = ScreenRect();
    // The bubble points at the middle of the tag's upper edge: a tag at x 100, y 300 and 40 wide
    // gives (120, 300).
    const QPointF point(place.center().x(), place.top());
    OpenPopup(ScreenIds::InfoPanel,
              std::make_shared<InfoPanelProperties>(DicRaceTypeInfo[_currentRaceTypeTag], point, QString(),
                                                    Text::Left, true, true),
              Opening::Over);
    s_explained = this;
}

void RaceTypeTagElement::OnScreenHidden() {
    // Another tag may own the popup by now, and hiding this one must not close it.
    if (s_explained != this) return;
    // Cleared before closing, so that a call coming back in here during the close returns at the
    // check above.
    s_explained = nullptr;
    ClosePopup(ScreenIds::InfoPanel);
}

}  // namespace Trovenna
