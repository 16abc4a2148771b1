/*
 * Binds one horse at a time to a reusable cell and reports taps through global signals.
 * UpdateContent sets the frame and hands the horse to InitData, which stores it, and ID() and the
 * later signals work from that stored copy.
 */
#include "kit/horse/SubAvatar.h"

#include "kit/Pictures.h"
#include "routes/ProfileRoutes.h"

namespace Trovenna {

std::shared_ptr<HorseAvatarItemData> SubAvatar::ItemFor(const HorseDetailData& horse) {
    return std::make_shared<HorseAvatarItemData>(
        std::make_shared<HorseSubData>(horse.id, horse.sub_avatar, horse.own_status));
}

void SubAvatar::OnCreated() {
    m_checkBox.SetShown(HasCheckBox());
    m_buttonSelect.clicked.AddListener(this, &SubAvatar::OnClick);
    // The int picks the overload that compares ids, so one dispatch frames the matching cell and
    // clears the others.
    Signals::Get<OnSelectAvatar>().AddListener(this, [this](int horseId) { Select(horseId); });
}

void SubAvatar::UpdateContent(const std::shared_ptr<HorseAvatarItemData>& item) {
    Select(item->selected || IsSelected());
    InitData(*item->Data);
}

void SubAvatar::InitData(const HorseSubData& horse) {
    m_horseData = horse;
    m_objBorrowed.SetShown(horse.own_status != "OWNER");
    m_objDopingIcon.SetShown(horse.isEquippingDoping);
    m_objArmorIcon.SetShown(horse.isEquippingArmor);
    DownloadSpriteManager::Instance()->GetHorseSubAvatar(horse.sub_avatar, Awaited(m_imageSubAva));
    Signals::Get<OnSubAvatarInitData>().Dispatch(this);
}

void SubAvatar::OnClick() {
    // Copied before any dispatch: should a listener bind the cell to another horse, the profile of
    // the tapped one is still requested.
    const int id = ID();
    if (HasCheckBox()) {
        // Ticking is silent, so the change is announced by hand on the next line, once the box
        // already holds its new state.
        SetCheckBox(!m_checkBox.IsOn());
        Signals::Get<OnSubAvatarValueCheckBoxChanged>().Dispatch(m_checkBox.IsOn(), this);
    }
    Signals::Get<LoadHorseProfile>().Dispatch(id);
}

}  // namespace Trovenna
