/*
 * Shows a ticket with its quantity; a tap asks for the details, and the popup opens only when they
 * reach ShowDetail.
 */
#include "profile/items/TicketItemElement.h"

#include "economy/items/ItemController.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

void TicketItemElement::OnCreated() {
    card.button.clicked.AddListener(this, [this] {
        ItemController::Instance()->GetDetailTicket(m_ticketId, {this, &TicketItemElement::ShowDetail});
    });
}

void TicketItemElement::UpdateContent(const std::shared_ptr<TicketItemData>& item) {
    // The cell may be given another item later, so the tap reads the id from this field.
    m_ticketId = item->Data->id;
    card.Init(*item->Data, QString::number(item->Data->quantity));
}

void TicketItemElement::ShowDetail(const TicketRecord& ticket) {
    auto details = std::make_shared<DopingItemInformationProperties>();
    details->TicketRecord = ticket;
    OpenPopup(ScreenIds::DopingItemInformationPopup, details, Opening::Over);
}

}  // namespace Trovenna
