#pragma once

#include "engine/controls/List.h"
#include "kit/horse/HorseCard.h"
#include "ui/widgets/lists/HorseLists.h"

namespace Trovenna {

/// One of the player's horses. A tap opens its profile.
class ProfileHorseCardElement : public Cell<ProfileHorseItemData> {
public:
    HorseCard card{this, "card"};

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<ProfileHorseItemData>& item) override { Init(*item->Record); }
    void Init(const HorseDetailData& horse);
    void ViewHorseDetail();

private:
    Control objLoading{this, "objLoading"};
    int m_horseId = 0;
};

}  // namespace Trovenna
