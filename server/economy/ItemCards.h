#pragma once

#include "api/records/HorseRecords.h"
#include "server/Game.h"

namespace server {

/// Shows items, boosters and tickets in the records that many answers share.
class ItemCards {
public:
    explicit ItemCards(Game& game) : m_game(game) {}

    Trovenna::WeaponData Piece(const Item& item) const;
    Trovenna::BoostData Booster(const BoosterKind& kind) const;
    Trovenna::BoostRecord Record(const Stack& stack) const;
    Trovenna::TicketRecord Record(const Ticket& ticket) const;

    /// Puts a horse's energy, what it wears and whether it is doped on its card.
    void Equip(Trovenna::HorseDetailData& card, const Horse& horse) const;
    void NameDopings(Trovenna::HorseDetailData& card) const;

private:
    Game& m_game;
};

}  // namespace server
