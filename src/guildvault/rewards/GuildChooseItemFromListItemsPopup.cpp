/*
 * Lets the player pick one thing from a list of either NFT items, fetched page by page, or
 * boosters handed in by the opener. The current choice lives in the shared context of the list,
 * where the cells read it for their highlight and OnConfirmOk reads it for the callback. Both
 * buttons end by closing the popup.
 */
#include "guildvault/rewards/GuildChooseItemFromListItemsPopup.h"

#include "api/GuildApiHelper.h"

namespace Trovenna {

void GuildChooseItemFromListItemsPopup::AddListeners() {
    _btnOk.clicked.AddListener(this, &GuildChooseItemFromListItemsPopup::OnConfirmOk);
    _btnClose.clicked.AddListener(this, &GuildChooseItemFromListItemsPopup::OnClose);

    things.manner = Reading::Quiet;
    things.WhenTapped([this](const auto& thing) { ChooseElementAction(*thing); });
    things.loaded.AddListener(this, [this] {
        // Preselects the first thing of page 1. Loading a later page leaves the player's choice
        // alone.
        if (things.Page() == 1 && !things.IsEmpty()) ChooseElementAction(*things.rows.GetItems().front());
    });
    QObject::connect(&things, &PagedListBase::stateChanged, &_btnOk, [this] {
        // Locked while loading, so OK can't confirm before the first thing has been preselected.
        for (Button* button : {&_btnOk, &_btnClose}) button->SetInteractable(!things.IsLoading());
    });
}

void GuildChooseItemFromListItemsPopup::OnPropertiesSet() {
    // When IsBack() holds, the list, its page and the choice stay as they were.
    if (IsBack()) return;
    things.Clear();
    things.query = {{"limit", 50}, {"page", 1}};
    // Clears the choice of the previous opening. If the list turns out empty, this one with id 0
    // is what OK hands over.
    ChooseElementAction({});
    if (Properties().IsShowListNft)
        FetchListItems();
    else
        ShowBoosters();
}

void GuildChooseItemFromListItemsPopup::FetchListItems() {
    // The guild id and the excluded ids are captured by value, so all pages are asked for with the
    // same exclusions.
    things.From(
        [id = Properties().GuildId, without = GuildNftItemExcludeIdBody{Properties().ListExcludeNftItemIds}](
            const ParameterTable& query, const CallbackFor<GuildVaultNftDetailResponse>& answer) {
            GuildApiHelper::PostGuildVaultNftDetailExcludeIds(id, without, query, answer);
        },
        [](const GuildVaultNftDetailRecord& item, int place) {
            return std::make_shared<VaultChoice>(place, item.id, item.name, item.img, item.rarity_type);
        });
    things.GoTo(1);
}

void GuildChooseItemFromListItemsPopup::ShowBoosters() {
    things.Show(GuildVaultNonNftRewardInfo{.records = Properties().ListNonNftRecords},
                [](const GuildVaultNonNftRewardRecord& booster, int place) {
                    return std::make_shared<VaultChoice>(place, booster.booster_id, booster.name,
                                                         booster.img);
                });
}

void GuildChooseItemFromListItemsPopup::ChooseElementAction(const VaultChoice& thing) {
    things.rows.SharedContext().chosen = thing;
    // The highlight depends on the shared context and not on the cell's own data, so the cells
    // must be refreshed after a new choice.
    things.rows.Refresh();
}

void GuildChooseItemFromListItemsPopup::OnConfirmOk() {
    const VaultChoice chosen = things.rows.SharedContext().chosen;
    Properties().ClickOkCallback(chosen);
    UI_Close();
}

void GuildChooseItemFromListItemsPopup::OnClose() {
    Properties().ClickCloseCallback();
    UI_Close();
}

}  // namespace Trovenna
