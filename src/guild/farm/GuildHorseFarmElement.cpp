/*
 * Draws one horse's row, used both for a guild's farm and for its blacklist. The two ItemFor
 * overloads turn either kind of record into the same item, UpdateContent tells them apart by the
 * item's tab, and Init fills the card and shows the parts that suit. Init also keeps the record,
 * because the click handlers work from that copy. A farm row fetches the horse's details before
 * its window opens; a blacklist row opens from what it already has.
 */
#include "guild/farm/GuildHorseFarmElement.h"

#include "api/NetworkManager.h"
#include "content/GameDataConfig.h"
#include "guild/GuildController.h"
#include "guild/farm/GuildFarmProperties.h"
#include "guild/farm/GuildFarmTexts.h"
#include "guild/info/GuildInfoProperties.h"
#include "guild/management/GuildManagementProperties.h"
#include "kit/Navigation.h"
#include "kit/Texts.h"
#include "ui/ScreenIds.h"
#include "ui/frame/ScreenMoves.h"

namespace Trovenna {

namespace {

// Converts a row's record into the form that the card and the info windows take. Career, owner and
// blocking date sit on the record itself, the rest on the horse inside it. A field that isn't
// copied here keeps its default in both places.
HorseDetailData HorseOfRow(const GuildFarmMyHorseRecord& record) {
    const HorseRecord& known = record.horse;
    HorseDetailData horse;
    horse.id = known.id;
    horse.token_id = known.token_id;
    horse.name = known.name;
    horse.avatar = known.avatar;
    horse.gender = known.gender;
    horse.region = known.region;
    horse.racing_class = known.racing_class;
    horse.run_type_code = known.run_type_code;
    horse.characteristic = known.characteristic;
    horse.hair_color = known.hair_color;
    horse.bloodline = known.bloodline;
    horse.weapon_items_equipped = known.weapon_items_equipped;
    horse.equipped_boost_item = known.equipped_boost_item;
    horse.msp_details = known.msp_details;
    horse.is_new_record = known.is_new_record;
    horse.career = record.career;
    horse.owner = record.owner;
    horse.block_since = record.block_since;
    return horse;
}

// Compares user ids, not names, so another player with the same name isn't marked green. An empty
// name comes out as "---".
QString GreenIfPlayers(const QString& name, int userId) {
    const bool isPlayers = userId == NetworkManager::Instance()->UserInfo().user_id;
    return Texts::Coloured(GuildFarmTexts::Name(name), isPlayers ? "green" : "white");
}

}  // namespace

// The tab marks the row as a guild's horse, which UpdateContent looks for. The record is copied,
// so the item doesn't depend on the caller's list.
std::shared_ptr<GuildItemData> GuildHorseFarmElement::ItemFor(const GuildFarmMyHorseRecord& record) {
    return std::make_shared<GuildItemData>(
        GuildItemData{.HorseRecord = std::make_shared<GuildFarmMyHorseRecord>(record),
                      .GuildInfoTab = GuildInfoTab::HORSE_FARM});
}

// Reshapes a banned horse into a farm record so that one row class can draw both. No tab is named,
// which is how the row comes to be treated as a blacklist row. Guild, renter and lending status
// are left unset, as the row hides the parts that would show them.
std::shared_ptr<GuildItemData> GuildHorseFarmElement::ItemFor(const GuildHorseBlacklistRecord& banned) {
    // Designated initialisers have to follow the order in which the members are declared, which is
    // why the fields aren't grouped by meaning.
    const GuildFarmMyHorseRecord record{.career = banned.career,
                                        .horse = {.avatar = banned.avatar,
                                                  .gender = banned.gender,
                                                  .id = banned.id,
                                                  .token_id = banned.token_id,
                                                  .name = banned.name,
                                                  .racing_class = banned.racing_class,
                                                  .run_type_code = banned.run_type.code,
                                                  .characteristic = banned.characteristic,
                                                  .weapon_items_equipped = banned.weapon_items_equipped,
                                                  .hair_color = banned.hair_color,
                                                  .msp_details = {.msp = banned.vip_pass},
                                                  .bloodline = banned.bloodline,
                                                  .region = banned.region,
                                                  .is_new_record = banned.is_new_record},
                                        .owner = banned.owner,
                                        .block_since = banned.block_since};
    return std::make_shared<GuildItemData>(std::make_shared<GuildFarmMyHorseRecord>(record));
}

void GuildHorseFarmElement::OnCreated() {
    card.button.clicked.AddListener(this, &GuildHorseFarmElement::OnButtonClicked);
    btnCancel.clicked.AddListener(this, &GuildHorseFarmElement::OnClickCancel);
    // Reads the cached record at the click, so it names the renter of the horse shown by then.
    m_btnShowUserInfo.clicked.AddListener(this, [this] { ShowUserInfo(_recordCached.renter.id); });
}

void GuildHorseFarmElement::UpdateContent(const std::shared_ptr<GuildItemData>& item) {
    // Must be set before Init, which decides by it what to show and what to hide.
    _isGuildHorse = item->GuildInfoTab != GuildInfoTab::NONE;
    if (item->HorseRecord) Init(*item->HorseRecord);
}

void GuildHorseFarmElement::Init(const GuildFarmMyHorseRecord& record) {
    // Kept for the click handlers, which need the horse's id, the renter and, for the blacklist,
    // the whole record.
    _recordCached = record;
    card.Init(HorseOfRow(record));
    // Comes after card.Init so that the coloured name is the one that remains.
    card.txtName.SetText(GreenIfPlayers(record.horse.name, record.owner.id));

    const auto status = EnumFromName<GuildFarmMyHorseStatus>(record.lending_status);
    const Guild& guild = record.horse_guild;
    imgStatus.SetSprite(GameDataConfig::Instance().GetGuildStatusSprite(status));
    // The status is turned back into its name, so the picture and the words rest on the same
    // parsed value.
    GuildFarmTexts::ShowStatus(card.txtStatus, EnumName(status));
    // The tag decides whether there is a guild: without one the label says none, even if a name is
    // given.
    txtGuildName.SetText(guild.guild_tag.isEmpty() ? Texts::None
                                                   : Texts::Name(' ' + guild.name, guild.guild_tag));
    txtRenter.SetText(GreenIfPlayers(record.renter.name, record.renter.id));
    // An id of 0 means that nobody rents the horse, so there is no player to open.
    m_btnShowUserInfo.SetInteractable(record.renter.id > 0);
    // Set in both directions, since a row may be given a guild horse after a banned one or the
    // reverse.
    for (Control* part :
         std::initializer_list<Control*>{&imgStatus, &card.txtStatus, &txtGuildName, &txtRenter})
        part->SetShown(_isGuildHorse);
    btnCancel.SetShown(!_isGuildHorse);
}

void GuildHorseFarmElement::OnButtonClicked() {
    if (_isGuildHorse) {
        // The details come later; if the player has left the screen by then, no window opens.
        const auto open = [isHere = ScreenMoves::Watch()](const GuildHorseDetailData& detail) {
            if (!isHere()) return;
            OpenMenuWindow(ScreenIds::GuildHorseInfoWindow,
                           std::make_shared<GuildHorseInfoWindowProperties>(detail));
        };
        return GuildController::Instance()->GetHorseDetailInGuildFarm(_recordCached.horse.id, {this, open});
    }
    // Built from the cached record without a request. The career is given twice, on the horse and
    // in the lending information, as the detail type has a place for it in both.
    const GuildHorseDetailData detail{.horse = HorseOfRow(_recordCached),
                                      .lending_info = {.career = _recordCached.career}};
    OpenMenuWindow(ScreenIds::GuildHorseInBlackListInfoWindow,
                   std::make_shared<GuildHorseInBlackListInfoWindowProperties>(detail, true));
}

void GuildHorseFarmElement::OnClickCancel() {
    // Runs after success and failure alike, so the list is refreshed even if the horse couldn't be
    // removed, for instance because it was gone already.
    const auto refresh = [] { Signals::Get<RefreshUISignal>().Dispatch(); };
    GuildController::Instance()->RemoveHorseFromBlacklist(_recordCached.horse.id, refresh, refresh);
}

}  // namespace Trovenna
