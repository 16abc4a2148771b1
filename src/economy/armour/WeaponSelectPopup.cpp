/*
 * Pages through the pieces for one body part and keeps one of them chosen. A tap on a cell reaches
 * Select through the list's shared context, and Select moves the choice, the buttons and the
 * highlight together. OnView and OnUse follow the chosen pointer without a check, so their buttons
 * must stay off while it is null.
 */
#include "economy/armour/WeaponSelectPopup.h"

#include "economy/items/ItemController.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

void WeaponSelectPopup::Piece::OnCreated() {
    card.button.clicked.AddListener(this, [this] { Clicked(); });
}

void WeaponSelectPopup::Piece::UpdateContent(const std::shared_ptr<WeaponData>& piece) {
    card.Init(*piece);
    card.objSelected.SetShown(IsSelected());
}

void WeaponSelectPopup::AddListeners() {
    btnView.clicked.AddListener(this, &WeaponSelectPopup::OnView);
    btnUse.clicked.AddListener(this, &WeaponSelectPopup::OnUse);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    scrollView.rows.SharedContext().OnCellClicked = {this, &WeaponSelectPopup::Select};
    scrollView.loaded.AddListener(this, [this] {
        // The first page to arrive chooses its first piece; later pages find a choice and leave
        // it.
        if (!_selectedWeapon) Select(0);
    });
}

void WeaponSelectPopup::OnPropertiesSet() {
    if (IsBack()) return;
    const BodyPart part = Properties().BodyPart;
    txtTitle.SetText(part == BodyPart::SKIN ? "Choose a skin"
                                            : "Choose " + EnumName(part).toLower() + " armor");
    // Drops the choice of the last opening, or the loaded listener would keep it and not choose
    // the first piece.
    Select(-1);
    scrollView.manner = Reading::Quiet;
    scrollView.From([this](const ParameterTable& query, const CallbackFor<WeaponResponse>& callback) {
        ItemController::Instance()->GetWeaponByHorse(Properties().HorseId, query, callback);
    });
    // Five pieces to a page match the five columns of the grid.
    scrollView.Start({{"limit", 5}, {"type", part}, {"page", 1}});
}

void WeaponSelectPopup::Select(int index) {
    List<Piece>& rows = scrollView.rows;
    // With five rows, 4 is the last index that counts; -1, 5 or an empty list choose nothing.
    const bool isPiece = index >= 0 && index < rows.Count();
    _selectedWeapon = isPiece ? rows.GetItems()[index] : nullptr;
    btnView.SetInteractable(isPiece);
    btnUse.SetInteractable(isPiece);
    rows.SharedContext().SelectedIndex = isPiece ? index : -1;
    rows.Refresh();
    if (isPiece) rows.ScrollTo(index);
}

void WeaponSelectPopup::OnView() {
    auto details = std::make_shared<DopingItemInformationProperties>();
    details->WeaponData = WeaponAPIProperty{.WeaponData = *_selectedWeapon, .HorseId = Properties().HorseId};
    OpenPopup(ScreenIds::DopingItemInformationPopup, details, Opening::Over);
}

void WeaponSelectPopup::OnUse() {
    // Copies what it needs now, for it runs later, on the player's answer, and closes the popup
    // before it uses the values.
    const auto wear = [this, token = _selectedWeapon->item_token, horseId = Properties().HorseId,
                       isChange = Properties().IsChangeWeapon] {
        UI_Close();
        ItemController::Instance()->UseWeapon(
            token, horseId, isChange,
            {this, [horseId] { Signals::Get<ReloadHoreDataSignal>().Dispatch(horseId); }});
    };
    Ask({.title = "CONFIRMATION", .message = "Are you sure using this item?", .opening = Opening::Over},
        {this, wear});
}

}  // namespace Trovenna
