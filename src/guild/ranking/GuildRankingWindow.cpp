/*
 * Fills three ranked lists of a guild, of which one is shown at a time. OnPropertiesSet ties each
 * list to its look-up and then selects the horses; SelectTab empties all lists and starts the
 * chosen one at page 1, so each change of tab asks afresh. The overloads of RankingOf turn the
 * server's different records into one kind of row data, to which RankBy adds the place.
 */
#include "guild/ranking/GuildRankingWindow.h"

#include "guild/GuildController.h"

namespace Trovenna {

namespace {

GuildRankingData RankingOf(const Career& career) {
    return {.first_count = career.first_count,
            .second_count = career.second_count,
            .third_count = career.third_count,
            .total_number_of_races = career.total_number_of_races};
}

// The unnamed number is not needed for a horse; it is there so that RankBy can call both overloads
// alike.
GuildRankingData RankingOf(const GuildFarmMyHorseRecord& record, int) {
    GuildRankingData row = RankingOf(record.career);
    // The owner's id, not the horse's, because a tap on the row shows the player with this id.
    row.id = record.owner.id;
    row.owner_name = record.owner.name;
    row.name = record.horse.name;
    row.sub_avatar = record.horse.sub_avatar;
    row.gender = record.horse.gender;
    row.region = record.horse.region;
    row.isNewRecord = record.horse.is_new_record;
    row.isVipPassHorse = record.horse.msp_details.msp;
    return row;
}

GuildRankingData RankingOf(const GuildMemberRecord& member, int horsesOfGuild) {
    GuildRankingData row = RankingOf(member.career);
    row.id = member.id;
    row.name = member.user_name;
    row.avatar = member.avatar;
    row.total_horse_owner_in_guild = member.horse_in_guild;
    // The same in every row: it comes from the window's properties, not from the member's record.
    row.total_horse_in_guild = horsesOfGuild;
    row.isVipPassMember = member.vip_pass;
    return row;
}

/// Lets a list number the rows of this look-up. It ends after MAX_PAGE pages, however many the server has.
template <class CellType, class Response>
void RankBy(PagedList<CellType>& list, GuildController::ListOfGuild<Response> lookUp,
            const GuildRankingProperties& guild) {
    // Holds its sender by value, since the list keeps asking after RankBy has returned.
    const auto ask = [&list, send = GuildController::Pages(lookUp, guild.guildId)](
                         const ParameterTable& query, const CallbackFor<Response>& answer) {
        // Page 5 is still sent; page 6 is answered here without the server. At 10 rows a page that
        // makes 50 places.
        if (query.Value("page").ToInt() <= GuildRankingWindow::MAX_PAGE) return send(query, answer);
        // An empty answer ends the list, so the maker has no record to build a row from.
        list.Show(DataOf<Response>(), [](const auto&, int) { return nullptr; });
    };
    // `place` counts from 0 and the rows from 1, so the first record gets position 1 and with it
    // the first medal.
    list.From(ask, [horses = guild.totalHorse](const auto& record, int place) {
        return std::make_shared<GuildRankingItemData>(
            std::make_shared<GuildRankingData>(RankingOf(record, horses)), place + 1);
    });
}

}  // namespace

std::array<GuildRankingWindow::Tab, 3> GuildRankingWindow::Tabs() {
    return {{{RankingTab::TOP_HORSE, &tgTopHorse, &scrollViewTopHorse},
             {RankingTab::TOP_MEMBER, &tgTopMember, &scrollViewTopMember},
             {RankingTab::TOP_OWNER, &tgTopOwner, &scrollViewTopOwner}}};
}

void GuildRankingWindow::AddListeners() {
    for (const Tab& tab : Tabs()) {
        tab.toggle->SetGroup(&m_tabs);
        // `tab` is copied, as the array from Tabs() lives only as long as the loop. A toggle that
        // goes off is ignored; the one that goes on does the work.
        tab.toggle->changed.AddListener(this, [this, tab](bool isOn) {
            if (isOn) SelectTab(tab.id);
        });
    }
    btnBack.clicked.AddListener(this, [this] {
        Reset();
        UI_Close();
    });
}

void GuildRankingWindow::OnPropertiesSet() {
    RankBy(scrollViewTopHorse, &GuildController::GetGuildHorseFarm, Properties());
    RankBy(scrollViewTopMember, &GuildController::GetGuildMember, Properties());
    RankBy(scrollViewTopOwner, &GuildController::GetGuildHorseOwner, Properties());
    SelectTab(RankingTab::TOP_HORSE);
}

void GuildRankingWindow::SelectTab(RankingTab chosen) {
    Reset();
    for (const Tab& tab : Tabs()) {
        // Silently, because the listener on `changed` would lead back into this method.
        tab.toggle->SetOnSilently(tab.id == chosen);
        tab.list->SetShown(tab.id == chosen);
        if (tab.id == chosen) tab.list->Start({{"limit", 10}, {"page", 1}});
    }
}

void GuildRankingWindow::Reset() {
    for (const Tab& tab : Tabs()) tab.list->Clear();
}

}  // namespace Trovenna
