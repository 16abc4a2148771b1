#pragma once

#include "engine/controls/List.h"
#include "kit/item/ItemCard.h"
#include "ui/widgets/lists/ItemLists.h"

namespace Trovenna {

/// The player's tickets of one kind. A tap tells more.
class TicketItemElement : public Cell<TicketItemData> {
public:
    ItemCard card{this, "card"};

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<TicketItemData>& item) override;

private:
    void ShowDetail(const TicketRecord& ticket);

    int m_ticketId = 0;
};

}  // namespace Trovenna
