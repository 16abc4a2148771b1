/*
 * Lets a test work the vault windows as a player would and gives the fake server matching data. A
 * test makes the player a member with a role, stocks the server, opens a window, and then reaches
 * its rows through the accessors, which look the window up anew at each call. The page builders
 * derive their records from a running number, so a test can work out what a row must show. The
 * guild's id, the paths of the answers and the names in the look-up lists depend on each other and
 * have to be changed together.
 */
#pragma once

#include "guild/GuildController.h"
#include "guildvault/ranking/GuildRankingContributorsWindow.h"
#include "guildvault/vault/GuildVaultSettingWindow.h"
#include "kit/Navigation.h"
#include "support/Player.h"
#include "support/SampleHorse.h"
#include "support/SamplePage.h"
#include "support/TestDevice.h"

/// The windows of a guild's vault, and a server's answers for them.
namespace Trovenna::VaultKeeper {

// Takes the first window of this type in the current world. It throws where there is none, so the
// test fails with a message instead of following an empty result.
template <class Window>
Window& The() {
    const auto found = World::Current().FindAll<Window>();
    if (found.empty()) throw std::runtime_error("This window of the vault isn't there");
    return *found.front();
}
inline GuildVaultSettingWindow& Vault() {
    return The<GuildVaultSettingWindow>();
}
inline GuildRankingContributorsWindow& Ranking() {
    return The<GuildRankingContributorsWindow>();
}
inline GuildVaultDonationPanel& Donation() {
    return Vault()._guildVaultDonationPanel;
}
inline GuildRewardPackageSettingPanel& Editor() {
    return Vault()._guildRewardPackageSettingPanel;
}

/// Scrolls there.
template <class CellType>
CellType& RowOf(PagedList<CellType>& list, int index) {
    // Only live cells can be found below, so the row has to be scrolled to first. The cell is then
    // picked by its own index, since its place among the live cells says nothing about its row.
    list.rows.ScrollTo(index);
    for (CellType* cell : list.rows.LiveCells())
        if (cell->Index() == index) return *cell;
    throw std::runtime_error("There is no such row");
}
inline GuildVaultSettingElement& HoldingAt(int index) {
    return RowOf(Vault()._guildVaultSettingScrollView, index);
}
inline GuildRewardSettingElement& TemplateAt(int index) {
    return RowOf(Vault()._guildRewardSettingScrollView, index);
}
inline GuildVaultDonationElement& GiftAt(int index) {
    return RowOf(Donation().owned, index);
}
inline GuildRewardPackageSettingElement& EntryAt(int index) {
    // Entries count from 0: with four of them, 3 is the last index that passes.
    if (index >= Editor().CountListItems()) throw std::runtime_error("There is no such entry");
    return *Editor().mListItems.At(index);
}

/// "Booster|ENERGY|Plain Apple||3" for each row of the editor.
inline QStringList Entries() {
    QStringList entries;
    // An empty caption keeps its place between the bars, so a booster without a rarity gives two
    // bars in a row. The last part comes from the field for whole items if that is shown, and
    // otherwise from the one for coins.
    for (const auto* row : Editor().mListItems.All())
        entries << QStringList{row->_dropdownItemType.Caption(), row->_dropdownCollection.Caption(),
                               row->_dropdownItemName.Caption(), row->_dropdownRarity.Caption(),
                               row->_ipfQuantity.IsShown() ? row->_ipfQuantity.GetText()
                                                           : row->_ipfCoinQuantity.GetText()}
                       .join(u'|');
    return entries;
}

inline void OpenVault(bool showsHoldings = true) {
    OpenMenuWindow(ScreenIds::GuildVaultSettingWindow,
                   std::make_shared<GuildVaultSettingWindowProperties>(showsHoldings));
}
inline void OpenRanking() {
    OpenMenuWindow(ScreenIds::GuildRankingContributorsWindow,
                   std::make_shared<GuildRankingContributorsWindowProperties>());
}

/// Of guild 3.
inline void Become(const QString& role) {
    // The id must stay the 3 that is in stocked paths such as "/3/list" and "/3/items". The whole
    // record is replaced, so nothing of an earlier guild remains.
    GuildRecord guild;
    guild.id = 3;
    guild.role_in_guild = role;
    GuildController::Instance()->MyGuildInfo = guild;
}

// Pieces are numbered from `firstToken` on, and the number decides the rest. Part and name both
// follow the remainder by 3, so they always fit together: piece 1 is a RARE "Swift Storm Plate"
// for the BODY, and piece 5 a COMMON pair of boots for the LEG.
inline QByteArray PiecePage(int firstToken, int count, int total) {
    const QStringList parts{"HEAD", "BODY", "LEG"}, names{"Helm", "Plate", "Boots"},
        rarities{"COMMON", "RARE", "EPIC", "LEGENDARY", "MYTHIC"};
    QList<GuildVaultNftDetailRecord> pieces;
    for (int token = firstToken; token < firstToken + count; ++token)
        pieces.append({.id = token,
                       .body_part = parts[token % 3],
                       .img = PictureAddress("items/STORM_GUARD_" + parts[token % 3] + ".png"),
                       .item_token = token,
                       .name = "Swift Storm " + names[token % 3],
                       .rarity_type = rarities[token % 5]});
    // Rounds up to pages of 50: a total of 55 gives 104 / 50 = 2. The total is only announced and
    // needn't equal `count`.
    return PageOf<GuildVaultNftDetailResponse>(pieces, (total + 49) / 50, total);
}

// Template 3, for example, has 937.5 coins, 1 NFT, 9 other items and no ticket. The zeros among
// the numbers are there on purpose of the remainders: even templates have no NFT, and every third
// one has no ticket.
inline QByteArray TemplatePage(int count, int total) {
    QList<GuildRewardPackageSettingRecord> templates;
    for (int n = 1; n <= count; ++n)
        templates.append({.id = n,
                          .coin_num = n * 312.5,
                          .nft_num = n % 2 * 1.,
                          .non_nft_num = n * 3.,
                          .ticket_num = n % 3 * 1.,
                          .package_code = QString("Spring Cup %1").arg(n)});
    // Pages of ten, rounded up: 12 templates give 21 / 10 = 2.
    return PageOf<GuildRewardPackageSettingResponse>(templates, (total + 9) / 10, total);
}

// Ranks start at 1, because two amounts are divided by the rank. Rank 4 gives no SEKO, as its
// remainder is 0, and from rank 13 on the whole-number division leaves no items. Beyond rank 24
// the ORVA amount would fall below zero.
inline GuildVaultRankingDonationRecord SampleDonor(int rank) {
    const QStringList names{"Seo-yeon Park", "<b>Jin</b>", "Haru",
                            "0x52908400098527886E0F7030069857D2E4169EE7"};
    return {.user_id = 20 + rank,
            .rank_index = rank,
            .seko_donate = 120. / 8 * (rank % 4),
            .orva_donate = 12345.5 - rank * 500,
            .talin_donate = 900. - rank * 30,
            .booster_donate = 60 / rank,
            .item_donate = 12 / rank,
            .ticket_donate = rank % 3,
            .avatar = PictureAddress(QString("users/user_%1.png").arg(1 + rank % 8)),
            .user_name = names[rank % 4]};
}

/// None of them is the first choice of its lists.
inline QList<GuildRewardPackageDetail> OneEntryOfEachKind() {
    // An editor that ignored a stored value and stayed at its first choice would therefore show
    // something else. The values must also occur in `LookUpAnswers`, or the lists couldn't offer
    // them.
    return {{.amount = 1, .item_type = "LEG", .parent_sub_type = "Storm Guard", .rarity_type = "LEGENDARY"},
            {.amount = 3,
             .designated_item = "Fine Speed Tonic",
             .item_type = "BOOSTER",
             .parent_sub_type = "DOPING"},
            {.amount = 2, .item_type = "TICKET", .parent_sub_type = "SILVER"},
            {.amount = 12.5, .item_type = "COIN", .parent_sub_type = "TALIN_NEW"}};
}

// The lists build on one another: a kind leads to its collections, a collection to its item names,
// and a set of equipment to its rarities. Keys are the ends of paths and contain plain spaces,
// since `Request::Path` returns the path decoded.
inline QMap<QString, QByteArray> LookUpAnswers() {
    const auto names = [](const QStringList& texts) {
        return WriteRecord(ItemRewardMasterDataResponse{200, texts});
    };
    const QByteArray rarities =
        WriteRecord(RewardSettingRarityTypeResponse{200, {{"COMMON"}, {"LEGENDARY"}}});
    return {{"/collection/NFT", names({"HEAD", "LEG"})},
            {"/collection/NON_NFT", names({"ENERGY", "DOPING"})},
            {"/collection/NFT_TICKET", names({"GOLD", "SILVER"})},
            {"/collection/COIN", names({"ORVA_NEW", "TALIN_NEW"})},
            {"/item-name/HEAD", names({"Ember Dragon"})},
            {"/item-name/LEG", names({"Ember Dragon", "Storm Guard"})},
            {"/item-name/ENERGY", names({"Plain Carrot"})},
            {"/item-name/DOPING", names({"Plain Turf Balm", "Fine Speed Tonic"})},
            {"/rarity-type/Ember Dragon", rarities},
            {"/rarity-type/Storm Guard", rarities}};
}

/// A well-filled vault, twelve templates, and a player who has much to give.
inline void StockVault(TestHttp& http) {
    QList<GuildVaultNftRewardRecord> groups;
    QList<GuildVaultNonNftRewardRecord> boosters;
    QList<BoostRecord> stacks;
    const QStringList parts{"HEAD", "BODY", "LEG", "SKIN"},
        rarities{"COMMON", "RARE", "EPIC", "LEGENDARY", "MYTHIC"},
        effects{"SPEED", "STAMINA", "MUSCLE", "AGILITY"};
    // Each round makes one stack for the player, one group of equipment and one kind of booster
    // for the vault. The player's 21 stacks are sent together, but only the first ten groups and
    // boosters are, with two pages announced.
    for (int n = 0; n < 21; ++n) {
        BoostRecord stack{.amount = 5 + n, .id = 100 + n};
        stack.boost.id = n + 1;
        // Turns "SPEED" into "Fine Speed Tonic", the spelling that the look-up lists use.
        stack.boost.name = "Fine " + effects[n % 4].left(1) + effects[n % 4].mid(1).toLower() + " Tonic";
        stack.boost.boost_type = "STATS";
        stack.boost.rarity_type = rarities[n % 5];
        stack.boost.img = PictureAddress("items/" + effects[n % 4] + "_TONIC.png");
        stacks << stack;
        // The division is in whole numbers: 55, 27, 18 and so on. The first group's 55 is also the
        // total that the list of single pieces announces.
        groups.append({n % 2, parts[n % 4], n % 3 ? "Storm Guard" : "Ember Dragon", rarities[n % 5],
                       55 / (n + 1), n % 3});
        boosters.append({n + 1, n % 2, stack.boost.name, 40 - n, n, "DOPING", stack.boost.img});
    }
    TicketRecord tickets;
    tickets.id = 4, tickets.ticket_token = 44, tickets.quantity = 3, tickets.name = "Gold Ticket",
    tickets.type = "GOLD";
    QList<GuildVaultRankingDonationRecord> donors;
    for (int rank = 1; rank <= 10; ++rank) donors << SampleDonor(rank);

    QMap<QString, QByteArray> answers = LookUpAnswers();
    // The player's own rank of 22 lies outside the ten donors listed. Details exist for template 1
    // alone.
    answers.insert(QMap<QString, QByteArray>{
        {"/coin-rewards",
         PageOf<GuildVaultCoinRewardResponse>(
             {{1234.5, "ORVA_NEW", 1234.5, 300}, {0, "TALIN_NEW", 820, 12.25}, {0, "SEKO", 40.5, 0}})},
        {"/3/item-rewards", PageOf<GuildVaultNftRewardResponse>(groups.mid(0, 10), 2)},
        {"/3/booster-rewards", PageOf<GuildVaultNonNftRewardResponse>(boosters.mid(0, 10), 2)},
        {"/3/ticket-rewards", PageOf<GuildVaultNftTicketRewardResponse>(
                                  {{1, "GOLD", 4, 2}, {0, "SILVER", 9, 0}, {0, "BRONZE", 14, 6}})},
        {"/3/items", PiecePage(1, 50, 55)},
        {"/nft-list", PiecePage(1, 50, 55)},
        {"/nonNft-list", PageOf<BoostResponse>(stacks)},
        {"/users/ticket", PageOf<TicketRecordResponse>({tickets})},
        {"/3/ranking-donate", PageOf<GuildVaultRankingDonationResponse>(donors, 3)},
        {"/my-ranking-donate", WriteRecord(GuildVault_MyRankingDonationResponse{200, SampleDonor(22)})},
        {"/3/list", TemplatePage(10, 12)},
        {"/detail/1",
         WriteRecord(GuildRewardPackageDetailResponse{
             200,
             {.id = 1, .package_code = "Spring Cup 1", .rewards_package_dto_list = OneEntryOfEachKind()}})},
        {"/item-name/avatar/ENERGY", R"({"code":200,"data":{}})"},
        {"/item-name/avatar/DOPING", WriteRecord(CollectionAvatarUrlResponse{
                                         200,
                                         {{"Plain Turf Balm", PictureAddress("items/TURF_BALM.png")},
                                          {"Fine Speed Tonic", PictureAddress("items/SPEED_TONIC.png")}}})}});
    for (const auto& [path, answer] : answers.asKeyValueRange()) http.Always(path, 200, answer);
}

}  // namespace Trovenna::VaultKeeper
