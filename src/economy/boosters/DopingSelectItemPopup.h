/*
 * Holds a grid of booster stacks and the one chosen from it, which the buttons hand on to a
 * request or a further popup.
 */
#pragma once

#include "economy/boosters/DopingElement.h"
#include "economy/items/ItemProperties.h"
#include "kit/PagedList.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// Lets the player choose a doping for a slot, or an energy booster for a horse.
class DopingSelectItemPopup : public AWindowController<DopingSelectItemProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override { scrollView.Clear(); }
    void RereadChoice(int horseId, BoostType used, bool isFirst);
    void AskForPage(int page, const CallbackFor<BoostResponse>& callback) const;
    // Resets the list's index too, which Select alone leaves as it is.
    void SelectNone();
    void Select(std::shared_ptr<BoostRecord> stack);
    // Joins the chosen stack with the horse and slot from the properties.
    DopingAPIProperty Choice() const;
    void OnView();
    void OnUse();

    Text txtTitle{this, "txtTitle"};
    PagedList<DopingElement> scrollView{
        this, "scrollView", {.cellSize = 300, .spacing = 16, .columns = 5}, Paging::Scroll};
    Button btnView{this, "btnView"};
    Button btnUse{this, "btnUse"};
    Button btnClose{this, "btnClose"};
    // Null while nothing is chosen, and then btnView and btnUse are off.
    std::shared_ptr<BoostRecord> _selectedBoostRecord;
};

}  // namespace Trovenna
