#pragma once

#include "guild/farm/GuildFarmProperties.h"
#include "guild/farm/GuildHorseSheet.h"
#include "kit/PagedList.h"
#include "kit/horse/SubAvatar.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The player browses their horses, and registers the one in sight to the farm, or puts the ticked ones into
/// a guild.
class GuildRegisterHorseToGuildWindow : public AWindowController<GuildRegisterHorseToGuildWindowProperties> {
public:
    static constexpr ListLayout StripLayout{.cellSize = 176, .spacing = 8, .horizontal = true};

    Button _btnBack{this, "_btnBack"};
    Text _txtTitleWindow{this, "_txtTitleWindow"};
    Text txtTicked{this, "txtTicked"};  ///< how many
    RegionChoice dropDownRegion{this, "dropDownRegion"};
    Button _btnConfirm{this, "_btnConfirm"};
    GuildHorseSheet horse{this, "horse"};
    PagedList<SubAvatar> stripToFarm{this, "stripToFarm", StripLayout, Paging::Scroll};
    PagedList<CheckedSubAvatar> stripToGuild{this, "stripToGuild", StripLayout, Paging::Scroll};
    Button _btnPrevious{this, "_btnPrevious"};
    Button _btnNext{this, "_btnNext"};

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnDisabled() override { ResetData(); }

    bool IsPutting() const {
        return Properties().GuildPutHorseStatus == GuildPutHorseStatus::PutHorseToGuildFarm;
    }
    PagedListBase& Strip() { return IsPutting() ? static_cast<PagedListBase&>(stripToGuild) : stripToFarm; }
    ListBase& Cells() { return IsPutting() ? static_cast<ListBase&>(stripToGuild.rows) : stripToFarm.rows; }

    PagedList<SubAvatar>::ItemMaker<HorseDetailData> Keeper();
    using Answer = CallbackFor<HorseDetailListDataResponse>;
    void RequestPage(const ParameterTable& query, Answer answer);
    void OnPageLoaded();
    void LoadMoreHorse();

    void Browse(int index);
    void OnClickSubAvatar(int horseId);
    void InitHorseDataUI(int index);
    void OnSubAvatarInitData(SubAvatar* cell);
    void OnSubAvatarValueCheckBoxChanged(bool isTicked, SubAvatar* cell);
    void ShowButtons();

    void OnButtonConfirmClicked();
    void CloseOnceFarmIsRead();
    void Close();
    void ResetData();

    QList<HorseDetailData> _horseDetails;  ///< as they stand in the strip
    int _currentIndex = 0;
    QList<int> _listHorseIDSelected;  ///< in the order they were ticked in
    bool m_isLocked = false;          ///< a transaction is on its way
    Reading m_farm{this};
};

}  // namespace Trovenna
