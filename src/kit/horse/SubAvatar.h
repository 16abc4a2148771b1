#pragma once

#include "api/records/HorseRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Toggle.h"
#include "ui/widgets/lists/HorseLists.h"

namespace Trovenna {

class SubAvatar;

/// Every cell frames itself as chosen, or not, by this horse id.
struct OnSelectAvatar : Signal<int> {};
struct OnSubAvatarInitData : Signal<SubAvatar*> {};
struct OnSubAvatarValueCheckBoxChanged : Signal<bool, SubAvatar*> {};

/// One horse of the strip that the player picks from. A tap goes out as LoadHorseProfile.
class SubAvatar : public Cell<HorseAvatarItemData, HoreAvatarContext> {
public:
    /// The item for a horse.
    static std::shared_ptr<HorseAvatarItemData> ItemFor(const HorseDetailData& horse);

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<HorseAvatarItemData>& item) override;
    void InitData(const HorseSubData& horse);

    int ID() const { return m_horseData.id; }
    void Select(bool isSelected) { m_objSelected.SetShown(isSelected); }
    void Select(int horseId) { Select(horseId == ID()); }
    void SetCheckBox(bool on) { m_checkBox.SetOnSilently(on); }

    Button m_buttonSelect{this, "m_buttonSelect"};
    Image m_imageSubAva{this, "m_imageSubAva"};
    Control m_objSelected{this, "m_objSelected", Control::Optional};
    Control m_objBorrowed{this, "m_objBorrowed"};
    Control m_objDopingIcon{this, "m_objDopingIcon"};
    Control m_objArmorIcon{this, "m_objArmorIcon"};
    Toggle m_checkBox{this, "m_checkBox", Control::Optional};  ///< hidden, but in a CheckedSubAvatar

protected:
    virtual bool HasCheckBox() const { return false; }

private:
    void OnClick();

    HorseSubData m_horseData;
};

/// The cell of a strip in which several horses are ticked.
class CheckedSubAvatar : public SubAvatar {
    bool HasCheckBox() const override { return true; }
};

}  // namespace Trovenna
