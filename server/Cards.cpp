/*
 * Turns the stored accounts, guilds, horses and races into the records that answers carry. The
 * small builders for user, owner, guild, bloodline and career are shared by two larger ones:
 * Detail describes a horse under its owner, InGate the same horse under the player it was entered
 * for. InRace starts from Detail and puts another player in, while ShownTo adds to a finished card
 * what only some players may see. Nothing here changes the game's state; each call reads it
 * afresh.
 */
#include "server/Cards.h"

#include "server/economy/ItemCards.h"
#include "server/guild/farm/GuildFarmOffice.h"
#include "server/profile/HorsePortraits.h"

namespace server {

namespace {

struct Line {
    const char *name, *type, *colorName, *color;
};
// The place in this table is the bloodline's id less one, so a new line belongs at the end: one
// put in between would rename the horses after it.
constexpr Line Lines[] = {
    {"Dawn", "Classic", "Black", "#2B2622"},      {"Ember", "Classic", "Bay", "#6B3A1E"},
    {"Willow", "Classic", "Chestnut", "#9A5226"}, {"Marsh", "Steady", "Brown", "#4A3020"},
    {"Harvest", "Steady", "Palomino", "#D2A45A"}, {"Mist", "Steady", "Grey", "#8E9296"},
    {"Snow", "Swift", "White", "#E9E5DC"},        {"Heather", "Swift", "Roan", "#8C6A66"},
    {"Sand", "Swift", "Buckskin", "#B98F4E"},     {"Night", "Rare", "Blue black", "#1F2A3A"},
    {"Cherry", "Rare", "Red bay", "#7A2A1C"},     {"Silver", "Rare", "Silver", "#B5BAC0"}};

struct Trait {
    const char *code, *text;
};
// Looked up with a horse's characteristic less one and without a range check, so that has to be 1
// to 6. Likewise the run type below has to be 1 to 4.
constexpr Trait Characters[] = {{"char_01", "Patience"},     {"char_02", "Calm"},  {"char_03", "Excited"},
                                {"char_04", "Hate to lose"}, {"char_05", "Whimp"}, {"char_06", "Obedient"}};
constexpr Trait RunTypes[] = {
    {"rt_01", "Front runner"}, {"rt_02", "Stalker"}, {"rt_03", "Closer"}, {"rt_04", "Deep closer"}};

// A horse's stats already include the points spent in training. Each row therefore gives the value
// without them first, then the full one: 62 with 12 spent shows as 50 and 62, ranked by the 62.
// Names, stats and spent points share one index and must keep the same order.
void ShowTraining(const Horse& horse, const Training& training, Trovenna::HorseDetailData& card) {
    const int needed = Training::ExperienceToLeave(horse.level);
    card.level = {.id = horse.level,
                  .level = horse.level,
                  .total_exp = horse.experience,
                  .exp_to_level_up = needed,
                  .max_level = Training::MostLevels,
                  .can_level_up = horse.experience >= needed && horse.level < Training::MostLevels};
    card.list_horse_ability = Cards::AbilitiesOf(horse, training);
    for (std::size_t i = 0; i < horse.stats.size(); ++i)
        card.list_horse_stats.append({Horse::StatNames[i], horse.stats[i] - training.spent[i], horse.stats[i],
                                      RankOf(horse.stats[i])});
    card.stats_point_remain = training.unspent;
    card.reset_point_stat = training.AllSpent() > 0;
    card.msp_details.msp = training.hasVipPass;
}

/// The set whose three pieces of armour a horse wears, if any.
QString SetOf(const QStringList& outfit) {
    // Only the last part of the name is cut off, so a set's own name may hold underscores:
    // A_B_HEAD gives A_B. The first piece decides which set is looked for, and pieces of mixed
    // sets give an empty name. An empty outfit does too, and first() below is reached only when
    // the list has pieces.
    const QString set = outfit.value(0).section('_', 0, -2);
    const bool isWhole =
        outfit.contains(set + "_HEAD") && outfit.contains(set + "_BODY") && outfit.contains(set + "_LEG");
    return isWhole ? Item{.model = outfit.first()}.SetName() : QString();
}

}  // namespace

Trovenna::User Cards::User(const Account& account) const {
    return {account.id, account.name, GuildOf(account).guild_tag, false};
}

Trovenna::Owner Cards::Owner(const Account& account) const {
    Trovenna::Owner owner;
    owner.avatar = m_game.files.AddressOf(account.avatar);
    owner.description = account.description;
    owner.name = account.name;
    owner.public_address = account.address;
    owner.guild_tag = GuildOf(account).guild_tag;
    owner.id = account.id;
    owner.guild_id_of_owner = account.guildId;
    return owner;
}

Trovenna::Guild Cards::GuildOf(const Account& account) const {
    const Guild guild = m_game.state.guilds.Find(account.guildId);
    return {guild.tag, guild.id, guild.name, m_game.files.AddressOf(guild.avatar)};
}

// Ids past the table start over: 12 is Silver and 13 is Dawn again. The id and the code don't
// wrap, so 13 keeps the code bl_13, and 3 is padded to bl_03.
Trovenna::HorseBloodLine Cards::BloodLine(int id) {
    const Line& line = Lines[std::size_t(id - 1) % std::size(Lines)];
    Trovenna::HorseBloodLine bloodLine;
    bloodLine.id = id;
    bloodLine.name = line.name;
    bloodLine.type = line.type;
    bloodLine.code = QString("bl_%1").arg(id, 2, 10, QChar('0'));
    bloodLine.color = line.colorName;
    bloodLine.color_code = bloodLine.colorCode = line.color;
    return bloodLine;
}

Trovenna::Career Cards::CareerOf(const Career& career) {
    return {career.races, career.Wins(), career.races - career.Wins(),
            career.first, career.second, career.third};
}

/// Without others, what its stats made it best at when it was born.
QList<Trovenna::HorseAbility> Cards::AbilitiesOf(const Horse& horse, const Training& training) {
    // Training must not move a horse to another field or distance, so spent points are taken off:
    // speed 60 with 15 spent counts as 45 and loses to a muscle of 50, which gives DIRT. Equal
    // values give TURF.
    const auto born = [&](Horse::Stat stat) { return horse.stats[stat] - training.spent[stat]; };
    const QString field = born(Horse::Speed) >= born(Horse::Muscle) ? "TURF" : "DIRT";
    const QString distance = born(Horse::Stamina) > 70   ? "LONG"
                             : born(Horse::Stamina) > 50 ? "MEDIUM"
                                                         : "SHORT";
    // Levels below 5 give 1, those from 5 to 9 give 2, and from 10 on it stays at 3.
    const QString level = ' ' + QString::number(std::min(3, 1 + horse.level / 5));
    QList<Trovenna::HorseAbility> abilities;
    for (const QString& text :
         training.abilities.isEmpty() ? QStringList{field + level, distance + level} : training.abilities) {
        // The new entry is added before the size is read, so ids start at 1. A text such as "TURF
        // 2" is split at the space; without a number the level becomes 0.
        Trovenna::HorseAbility& ability = abilities.emplaceBack();
        ability.id = int(abilities.size());
        ability.abilities_code = ability.name = ability.name_en = text.section(' ', 0, 0);
        ability.level = text.section(' ', 1).toInt();
    }
    return abilities;
}

// The farm counts only for a horse with a renter: with renterId 0 it is OWNER, whatever its farm.
QString Cards::OwnStatusOf(const Horse& horse) {
    return horse.renterId == 0 ? "OWNER" : horse.farm == GuildFarmOffice::Farm ? "GUILD" : "LENDING";
}

QString Cards::Avatar(const Horse& horse) const {
    return m_game.files.AddressOf(QString("pictures/horses/horse_%1.png").arg(horse.bloodline));
}

// The flags are filled in by position, so their order has to follow the members of the record.
Trovenna::RaceConditionsInfo Cards::Conditions(const Race& race) {
    using enum Factor;
    return {race.IsOff(Field),     race.IsOff(Distance), race.IsOff(Weather), race.IsOff(Characteristic),
            race.IsOff(Attribute), race.IsOff(Doping),   race.IsOff(Armor),   race.IsOff(Skin)};
}

QList<Trovenna::JackpotRaceInfo> Cards::Jackpots(const Race& race) {
    if (!race.jackpot) return {};
    const Trovenna::JackpotRaceRewardSumInfo coins{
        .amount = RaceResults::Jackpot, .id = 1, .item_type = RaceResults::JackpotCurrency};
    return {{.position = 1, .reward_package = {1, "JACKPOT_WINNER"}, .rewards_details = {coins}}};
}

// An author who can't be found gives an empty record, whereas InGate and Detail need their
// accounts to exist.
Trovenna::RaceAuthorUser Cards::Author(const Race& race) const {
    const auto author = m_game.state.accounts.Find(race.authorId);
    if (!author) return {};
    return {m_game.files.AddressOf(author->avatar), author->id, author->name, author->address};
}

Trovenna::GuildCreateRaceDescriptionInfo Cards::Host(const Race& race) const {
    const Guild guild = m_game.state.guilds.Find(race.guildId);
    const QString avatar = m_game.files.AddressOf(guild.avatar);
    return {
        .id = guild.id, .avatar = avatar, .guild_tag = guild.tag, .name = guild.name, .sub_avatar = avatar};
}

// The horse and the entry's owner must both be in the state, as value() is taken unchecked. The
// time limits only the career; points, experience and worn items are read without it.
Trovenna::Horse Cards::InGate(const Entry& entry, qint64 time) const {
    const Horse horse = m_game.state.horses.Find(entry.horseId).value();
    const Account owner = m_game.state.accounts.Find(entry.ownerId).value();
    Trovenna::Horse card;
    card.id = card.token_id = horse.id;
    card.user = User(owner);
    card.name = horse.name;
    card.avatar = Avatar(horse);
    card.sub_avatar = HorsePortraits::AddressOf(m_game.files, horse);
    card.racing_point = horse.points;
    card.experience = horse.experience;
    card.gender = horse.gender;
    card.region = horse.region;
    card.bloodline = BloodLine(horse.bloodline);
    card.career = CareerOf(m_game.state.races.CareerOf(Races::Rivals::Horses, horse.id, time));
    card.guild = GuildOf(owner);
    for (const Item& item : m_game.state.items.WornBy(horse.id))
        card.weapon_items_equipped << ItemCards(m_game).Piece(item);
    return card;
}

// Detail has to come first, since it writes the real owner into the three fields replaced here.
// The own_status it sets stays as it is.
Trovenna::HorseDetailData Cards::InRace(const Horse& horse, int playerId, qint64 time) const {
    const Account player = m_game.state.accounts.Find(playerId).value();
    Trovenna::HorseDetailData card = Detail(horse, time);
    card.user = User(player);
    card.owner = Owner(player);
    card.guild = GuildOf(player);
    return card;
}

Trovenna::HorseDetailData Cards::ShownTo(const Account& player, const Horse& horse,
                                         Trovenna::HorseDetailData card) const {
    const int guildId = m_game.state.guildHorses.Find(horse.id).value_or(GuildHorse()).guildId;
    // Without the test for 0, a horse in no guild's farm could match a player who has no guild.
    const bool isInOwnGuild = guildId != 0 && guildId == player.guildId;
    if (player.id == horse.ownerId || player.id == horse.renterId || isInOwnGuild)
        ItemCards(m_game).NameDopings(card);
    return card;
}

Trovenna::HorseDetailData Cards::Detail(const Horse& horse, qint64 time) const {
    const Account owner = m_game.state.accounts.Find(horse.ownerId).value();
    const Trait& character = Characters[horse.characteristic - 1];
    const Trait& runType = RunTypes[horse.runType - 1];
    Trovenna::HorseDetailData card;
    card.active = horse.isActive;
    card.id = card.token_id = horse.id;
    card.name = horse.name;
    card.avatar = Avatar(horse);
    card.sub_avatar = HorsePortraits::AddressOf(m_game.files, horse);
    card.bloodline = BloodLine(horse.bloodline);
    card.career = CareerOf(m_game.state.races.CareerOf(Races::Rivals::Horses, horse.id, time));
    card.experience = horse.experience;
    card.characteristic = character.code;
    card.characteristic_display = character.text;
    card.run_type_code = runType.code;
    card.run_type = runType.text;
    card.gender = horse.gender;
    card.region = horse.region;
    card.racing_class = NameOfClass(horse.racingClass);
    card.racing_point = horse.points;
    ShowTraining(horse, m_game.state.horses.TrainingOf(horse.id), card);
    // Only the presence of a row matters: any best time of this horse sets the flag.
    card.is_new_record =
        m_game.state.database.Value("SELECT 1 FROM best_times WHERE horse_id = ?", {horse.id}).isValid();
    for (const Entry& past : m_game.state.races.Past(horse.id, 5)) card.last_races_position << past.place;
    card.body_pattern = "BODY_" + QString::number(horse.pattern);
    card.hair_color = horse.hair.isEmpty() ? "SAME_BODY" : horse.hair;
    ItemCards(m_game).Equip(card, horse);
    card.item_set.set_name = SetOf(horse.outfit);
    card.user = User(owner);
    card.owner = Owner(owner);
    card.guild = GuildOf(owner);
    card.own_status = OwnStatusOf(horse);
    card.in_race_live = m_game.state.races.IsLinedUp(horse.id);
    return card;
}

}  // namespace server
