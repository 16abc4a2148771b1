/*
 * Draws a stack of boosters or, when the item has no Data, the button to the shop. A tap on a shop
 * item opens its details; elsewhere it toggles the choice. The index goes into the list's context,
 * ShowUIHighlightSignal moves the highlight, and OnSelectItemSignal hands over the stack.
 */
#include "economy/boosters/DopingElement.h"

#include "core/GameApp.h"
#include "economy/items/HorseScreenSignals.h"
#include "economy/items/ItemProperties.h"
#include "kit/Navigation.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

void DopingElement::OnCreated() {
    card.button.clicked.AddListener(this, &DopingElement::OnClick);
    btnAddMore.clicked.AddListener(this, [this] {
        Signals::Get<OnOpenShop>().Dispatch(m_item.Type == ItemType::ENERGY ? ShopMenu::ENERGY
                                                                            : ShopMenu::DOPING);
    });
    Signals::Get<ShowUIHighlightSignal>().AddListener(this, &DopingElement::ShowUIHighlight);
}

void DopingElement::UpdateContent(const std::shared_ptr<DopingItemData>& item) {
    m_item = *item;
    card.SetShown(item->Data != nullptr);
    btnAddMore.SetShown(!item->Data);
    if (!item->Data) return;
    card.Init(item->Data->boost, QString::number(item->Data->amount));
    card.objSelected.SetShown(IsSelected());  // the list remembers it, for cells take turns
}

void DopingElement::ShowUIHighlight(int id) {
    // Each cell compares the id with its own, so lighting one puts out the others.
    card.objSelected.SetShown(m_item.Data && m_item.Data->id == id && !m_item.DopingInShop);
}

void DopingElement::OnClick() {
    if (m_item.DopingInShop) return ShowDetails();
    const bool chooses = !IsSelected();
    // A tap on the chosen cell sets -1 and so takes the choice back.
    SharedContext().SelectedIndex = chooses ? Index() : -1;
    if (chooses)
        Signals::Get<ShowUIHighlightSignal>().Dispatch(m_item.Data->id);
    else
        card.objSelected.SetShown(false);
    Signals::Get<OnSelectItemSignal>().Dispatch(chooses ? m_item.Data : nullptr);
}

// Needs Data, which holds because the card is hidden without it.
void DopingElement::ShowDetails() const {
    auto details = std::make_shared<DopingItemInformationProperties>();
    details->Data.Record = *m_item.Data;
    details->IsDopingInShop = true;
    details->IsDopingInProfile = m_item.DopingInProfile;
    OpenPopup(ScreenIds::DopingItemInformationPopup, details, Opening::Over);
}

}  // namespace Trovenna
