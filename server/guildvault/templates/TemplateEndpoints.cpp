/*
 * Serves the reward templates of guilds over HTTP: listing, showing, adding, changing and deleting
 * them, and telling what may be put into one. The template handlers work on
 * game.state.rewardTemplates and check the caller's rights against the guild that the template
 * belongs to. Adding and updating share SaveTemplate, which checks a whole draft before it is
 * stored. Faults leave as a thrown Refusal, so a handler that returns has done its work.
 */
#include "server/guildvault/templates/TemplateEndpoints.h"

#include "server/Search.h"
#include "server/economy/ItemCards.h"
#include "server/economy/Shelf.h"
#include "server/guild/GuildRights.h"
#include "server/guildvault/templates/RewardCatalogue.h"

namespace server {

namespace {

// Adds up the amounts of the entries by kind, while reward_total counts the entries themselves:
// two COIN entries of 5 and 7 give a reward_total of 2 and a coin_num of 12.
Trovenna::GuildRewardPackageSettingRecord TemplateCard(const RewardTemplate& kept) {
    Trovenna::GuildRewardPackageSettingRecord card{.id = kept.id,
                                                   .reward_total = int(kept.entries.size()),
                                                   .package_code = kept.code,
                                                   .rewards_package_dto_list = kept.entries};
    for (const Trovenna::GuildRewardPackageDetail& entry : kept.entries) {
        // The reference picks the sum to add to. An item type that is none of the three named here
        // counts towards nft_num.
        double& count = entry.item_type == "COIN"      ? card.coin_num
                        : entry.item_type == "TICKET"  ? card.ticket_num
                        : entry.item_type == "BOOSTER" ? card.non_nft_num
                                                       : card.nft_num;
        // Added as Decimal, because sums of plain doubles drift: 0.1 + 0.2 would give
        // 0.30000000000000004.
        count = (engine::Decimal::FromDouble(count) + engine::Decimal::FromDouble(entry.amount)).ToDouble();
    }
    return card;
}

// Checks no rights, so callers must do that with the guildId of what they get. An id that isn't a
// number is looked up as 0.
RewardTemplate TemplateAskedFor(Game& game, const Request& request) {
    const auto kept = game.state.rewardTemplates.Find(request.Id(0));
    if (!kept) throw Refusal{400, "There is no such reward template."};
    return *kept;
}

Answer ListTemplates(Game& game, const Request& request) {
    // The templates are read for the guild that RequireMember returns, so the membership check
    // can't be left out or come later.
    QList<RewardTemplate> found =
        game.state.rewardTemplates.Of(RequireMember(game.state, request.account, request.Id(0)).id);
    found.removeIf([&](const RewardTemplate& kept) { return !Holds(kept.code, request.Query("search")); });
    // Any other sort leaves the order in which the store gave them.
    if (const QString sort = request.Query("sort"); sort.startsWith("package_code")) {
        std::ranges::sort(found, {}, [](const RewardTemplate& kept) { return kept.code.toCaseFolded(); });
        if (sort.endsWith("-desc")) std::ranges::reverse(found);
    }

    const Paging paging(request);
    Trovenna::GuildRewardPackageSettingResponse response{200, {}};
    // The total is taken after the search and before the cut, so the page count fits what the
    // player searched for.
    paging.Number(response.data, int(found.size()));
    for (const RewardTemplate& kept : paging.Cut(found)) response.data.records << TemplateCard(kept);
    return Accept(response);
}

Answer ShowTemplate(Game& game, const Request& request) {
    const RewardTemplate kept = TemplateAskedFor(game, request);
    // The path names just the template, so its guild is known, and membership can be checked, only
    // once it is loaded.
    RequireMember(game.state, request.account, kept.guildId);
    return Accept(Trovenna::GuildRewardPackageDetailResponse{200, TemplateCard(kept)});
}

// Throws at the first rule that the draft breaks, and must run before Save. An id of 0 marks a
// template that isn't stored yet.
void CheckTemplate(const RewardTemplate& draft, const QList<RewardTemplate>& ofGuild) {
    if (draft.code.isEmpty() || draft.code.size() > 25)
        throw Refusal{400, "Package Code length must be between 1 and 25 characters"};
    // The draft's own stored form is skipped, or an update that keeps its code would collide with
    // itself. Case doesn't count: "Gold" and "GOLD" are the same code.
    for (const RewardTemplate& other : ofGuild)
        if (other.id != draft.id && other.code.compare(draft.code, Qt::CaseInsensitive) == 0)
            throw Refusal{400, "Another template has this Package Code."};
    // Binds new templates only, so a guild that is full can still change those it has.
    if (draft.id == 0 && ofGuild.size() >= RewardTemplates::MostInGuild)
        throw Refusal{400, "A guild keeps 24 templates at most."};
    if (draft.entries.isEmpty() || draft.entries.size() > RewardTemplates::MostEntries)
        throw Refusal{400, "A template holds 1 to 12 rewards."};
    // An empty fault means that the entry is fine. Positions are told from 1, so a fault in
    // entries[0] reads "Reward 1: ...".
    for (qsizetype i = 0; i < draft.entries.size(); ++i)
        if (const QString fault = RewardCatalogue::FaultOf(draft.entries[i]); !fault.isEmpty())
            throw Refusal{400, QString("Reward %1: %2").arg(i + 1).arg(fault)};
}

/// A template stays with its guild, whatever the body says.
Answer SaveTemplate(Game& game, const Request& request, std::optional<RewardTemplate> old) {
    const auto info = engine::ReadRecord<Trovenna::GuildRewardPackageInfoToAdd>(request.body);
    // An update starts from the stored template and so keeps its id and guild; guild_id from the
    // body counts only for a new one.
    RewardTemplate draft = old.value_or(RewardTemplate{.guildId = info.guild_id});
    RequireMaster(game.state, request.account, draft.guildId);
    // Trimmed before the check, so a code of nothing but spaces is refused as empty, like a
    // missing one.
    draft.code = info.package_code.value_or("").trimmed();
    // The sent list replaces the old one as a whole. A body without a list gives an empty one,
    // which CheckTemplate refuses.
    draft.entries = info.rewards_detail_request_dtos.value_or(QList<Trovenna::GuildRewardPackageDetail>());
    CheckTemplate(draft, game.state.rewardTemplates.Of(draft.guildId));
    // A new template gets its id here, and the card in the answer must carry it.
    draft.id = game.state.rewardTemplates.Save(draft);
    return Accept(Trovenna::GuildRewardPackageDetailResponse{200, TemplateCard(draft)});
}

Answer AddTemplate(Game& game, const Request& request) {
    return SaveTemplate(game, request, {});
}

Answer UpdateTemplate(Game& game, const Request& request) {
    return SaveTemplate(game, request, TemplateAskedFor(game, request));
}

Answer DeleteTemplate(Game& game, const Request& request) {
    const RewardTemplate kept = TemplateAskedFor(game, request);
    RequireMaster(game.state, request.account, kept.guildId);
    game.state.rewardTemplates.Remove(kept.id);
    return Done();
}

// What may go into one

Answer ListRewardCollections(const Request& request) {
    return Accept(
        Trovenna::ItemRewardMasterDataResponse{200, RewardCatalogue::Collections(request.arguments[0])});
}

Answer ListRewardNames(const Request& request) {
    return Accept(
        Trovenna::ItemRewardMasterDataResponse{200, RewardCatalogue::ItemNames(request.arguments[0])});
}

Answer ListRewardRarities(const Request& request) {
    Trovenna::RewardSettingRarityTypeResponse response{200, {}};
    // The middle text is the code made readable: "RARE" gives "Rare".
    for (const QString& code : RewardCatalogue::Rarities(request.arguments[0]))
        response.data.append({code, code.left(1) + code.mid(1).toLower(), code});
    return Accept(response);
}

// The pictures are keyed by the name of the booster kind. An argument that matches no label gives
// an empty map.
Answer ListRewardPictures(Game& game, const Request& request) {
    Trovenna::CollectionAvatarUrlResponse response{200, {}};
    for (const BoosterKind& kind : BoosterKind::All())
        if (Label(kind).kind == request.arguments[0])
            response.data[kind.name] = ItemCards(game).Booster(kind).img;
    return Accept(response);
}

}  // namespace

// With keeps a reference to the game, so the game must outlive the router.
void AddTemplateEndpoints(Router& router, Game& game) {
    router.Add({
        {"GET", "/guild/rewards-setting/{0}/list", With(game, ListTemplates)},
        {"GET", "/guild/rewards-setting/detail/{0}", With(game, ShowTemplate)},
        {"POST", "/guild/rewards-setting/add", With(game, AddTemplate)},
        {"PUT", "/guild/rewards-setting/update/{0}", With(game, UpdateTemplate)},
        {"POST", "/guild/rewards-setting/delete/{0}", With(game, DeleteTemplate)},
        {"GET", "/guild/rewards-setting/collection/{0}", ListRewardCollections},
        {"GET", "/guild/rewards-setting/item-name/{0}", ListRewardNames},
        {"GET", "/guild/rewards-setting/rarity-type/{0}", ListRewardRarities},
        {"GET", "/guild/rewards-setting/item-name/avatar/{0}", With(game, ListRewardPictures)},
    });
}

}  // namespace server
