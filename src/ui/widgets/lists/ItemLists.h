/*
 * Ties kinds of item cells to their data and to the list that shows them. Boosters get a list with
 * one selected entry; the player's belongings, the shop's items and the tickets get plain lists,
 * the first of these with a way to set the action for a clicked cell.
 */
#pragma once

#include "ui/widgets/lists/DataScrollView.h"

// Lists of boosters, armour, skins and tickets.
namespace Trovenna {

// Names are enough here: a shared_ptr can point to a type not yet defined, and an enum class
// declared without a base is an int.
struct BoostRecord;
struct ItemShopRecord;
struct TicketRecord;
struct WeaponData;
enum class ItemType;
enum class ShopItemInformationSpace;

/// A booster, in the shop or in a horse's profile.
struct DopingItemData {
    std::shared_ptr<BoostRecord> Data;  ///< none for the cell that leads to the shop
    bool DopingInShop = false;
    bool DopingInProfile = false;
    ItemType Type{};
};
using DopingContext = ListContext;
template <class CellType>
using DopingScrollView = DataScrollView<CellType>;

enum class ProfileItemCategory { ARMOR, BOOSTER, TICKET };

/// Something that the player owns.
struct ProfileItemData {
    // Each constructor fills one record and sets the category that tells which; the other two
    // pointers stay null.
    explicit ProfileItemData(std::shared_ptr<WeaponData> record)
        : WeaponRecord(std::move(record)), Category(ProfileItemCategory::ARMOR) {}
    explicit ProfileItemData(std::shared_ptr<Trovenna::BoostRecord> record)
        : BoostRecord(std::move(record)), Category(ProfileItemCategory::BOOSTER) {}
    explicit ProfileItemData(std::shared_ptr<Trovenna::TicketRecord> record)
        : TicketRecord(std::move(record)), Category(ProfileItemCategory::TICKET) {}

    std::shared_ptr<WeaponData> WeaponRecord;
    // Inside the struct the member's name hides the type of the same name, hence Trovenna:: before
    // the type.
    std::shared_ptr<Trovenna::BoostRecord> BoostRecord;
    std::shared_ptr<Trovenna::TicketRecord> TicketRecord;
    ProfileItemCategory Category;
};
using ProfileItemContext = ListContext;
template <class CellType>
class ProfileItemGridView : public List<CellType> {
public:
    using List<CellType>::List;
    void SetOnCellClicked(Callback<int> action) { this->SharedContext().OnCellClicked = std::move(action); }
};

/// An item in the shop.
struct ShopAPHorseItemScrollViewItemData {
    std::shared_ptr<ItemShopRecord> Data;
    ShopItemInformationSpace shopItemInformationSpace{};
};
using ShopAPHorseItemScrollViewContext = ListContext;
template <class CellType>
using ShopAPHorseItemScrollView = List<CellType>;

struct TicketItemData {
    std::shared_ptr<TicketRecord> Data;
};
using TicketItemContext = ListContext;
template <class CellType>
using TicketItemScrollView = List<CellType>;

}  // namespace Trovenna
