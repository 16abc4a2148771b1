/*
 * Fills a new state with made-up guilds, bots, players and horses, then has items and mail added,
 * all inside one transaction. Filler adds the guilds first, because accounts need their ids, and
 * each account before its horses, which need the owner's id. Horse names come from a counter and
 * the variety from a random generator with a fixed seed. Both run on from call to call, so an
 * added or moved step can change whatever is made after it.
 */
#include "server/state/SampleData.h"

#include <QCryptographicHash>
#include <random>

#include "server/Clock.h"
#include "server/economy/Energy.h"
#include "server/economy/SampleItems.h"
#include "server/messaging/SampleMail.h"

namespace server {

namespace {

constexpr std::array Adjectives{"Blue",     "Silver",  "Golden", "Silent", "Swift",  "Crimson",
                                "Northern", "Lucky",   "Gentle", "Wild",   "Misty",  "Bright",
                                "Noble",    "Distant", "Velvet", "Iron",   "Summer", "Winter",
                                "Amber",    "Merry",   "Rising", "Hidden", "Royal",  "Paper"};
constexpr std::array Nouns{"Comet",  "River",   "Lantern", "Harbour", "Thunder", "Meadow",
                           "Falcon", "Ember",   "Whisper", "Anchor",  "Orchard", "Compass",
                           "Breeze", "Sparrow", "Tide",    "Crown",   "Horizon", "Maple",
                           "Arrow",  "Echo",    "Garnet",  "Willow",  "Voyager", "Dancer"};
// One bot each. Person derives the address from the name, so a name that comes twice would give
// two accounts one address.
constexpr std::array People{"Haru", "Mina",      "Kenji", "Sora",    "Yuna",  "Daichi", "Ji-woo", "Ren",
                            "Emi",  "Tae-yang",  "Nao",   "Sun-hee", "Kaito", "Ara",    "Riku",   "Min-jun",
                            "Aoi",  "Dong-hyun", "Yui",   "Ha-eun",  "Sho",   "Bora",   "Tomo",   "Chae-won"};

class Filler {
public:
    Filler(State& state, qint64 now) : m_state(state), m_now(now) {}

    void Fill() {
        const QList<int> guilds = AddGuilds();
        for (std::size_t i = 0; i < People.size(); ++i) {
            Account bot = Person(People[i]);
            bot.isBot = true;
            // The 24 people go round six guilds, four to each, and the first six become the
            // masters. Index 7 lands in the second guild as a member.
            bot.guildId = guilds[qsizetype(i) % guilds.size()];
            bot.guildRole = i < std::size_t(guilds.size()) ? "MASTER" : "MEMBER";
            const int id = m_state.accounts.Add(bot);
            m_state.accounts.Pay(id, Accounts::Purse::InGame, "ORVA_NEW", 2000);
            AddHorses(id, 10);
        }
        AddPlayers(guilds);
    }

private:
    // The number of ids so far sets picture and age: the first guild gets guild_1.png and is 1000
    // days old, the sixth gets guild_6.png and is 950. The description holds a backslash and an n,
    // not a line break.
    QList<int> AddGuilds() {
        static constexpr std::pair<const char*, const char*> guilds[] = {
            {"Morning Riders", "MRN"}, {"Han River Club", "HAN"}, {"Night Gallop", "NGT"},
            {"Green Turf", "TRF"},     {"Old Harbour", "OLD"},    {"Seven Furlongs", "7FL"}};
        QList<int> ids;
        for (const auto& [name, tag] : guilds)
            ids << m_state.guilds.Add(
                {.name = name,
                 .tag = tag,
                 .avatar = QString("pictures/guilds/guild_%1.png").arg(ids.size() + 1),
                 .description =
                     QString(
                         "%1 races for the joy of it, and shares what it wins.\\nBring a horse, or borrow one of ours.")
                         .arg(name),
                 .createdAt = m_now - (1000 - ids.size() * 10) * Day});
        return ids;
    }

    void AddPlayers(const QList<int>& guilds) {
        Account player = Person("Ana");
        player.email = SampleData::Email;
        player.vrxId = "ana";
        player.guildId = guilds.first();
        player.guildRole = "MEMBER";
        AddHorses(AddPlayer(player), 8);

        Account rival = Person("Jin");
        rival.email = "jin@trovenna.example";
        rival.vrxId = "jin";
        AddHorses(AddPlayer(rival), 4);

        Account newcomer = Person("Nari");  // has yet to link the partner platform's account
        newcomer.email = "nari@trovenna.example";
        newcomer.firstWebLogin = true;
        AddHorses(AddPlayer(newcomer), 2);

        Account banned = Person("Bo");
        banned.email = "bo@trovenna.example";
        banned.disabled = true;
        AddPlayer(banned);

        Account breeder = Person("Rin");
        breeder.email = "rin@trovenna.example";
        breeder.vrxId = "rin";
        // The index starts at 0: the fifth horse is inactive, and the second has its restedAt 60
        // times TimeForPoint ahead.
        AddHorses(AddPlayer(breeder), 25, [this](int i, Horse& horse) {
            horse.isActive = i != 4;
            if (i == 1) horse.restedAt = m_now + 60 * Energy::TimeForPoint;
        });

        m_state.wallets.Add(Person("Nobody yet").address);  // signs in as somebody new

        m_state.accounts.Add({.email = SampleData::BroadcastEmail, .name = "Broadcast", .joinedAt = m_now},
                             SampleData::Password);

        Account viewer = Person("Ida");  // the only one who must watch adverts
        viewer.email = "ida@trovenna.example";
        viewer.vrxId = "ida";
        // Goes round AddPlayer, so this account gets no entry in wallets and just the money paid
        // here.
        const int viewerId = m_state.accounts.Add(viewer, SampleData::Password);
        m_state.accounts.Pay(viewerId, Accounts::Purse::InGame, "TALIN_NEW", 500);
        m_state.adverts.SetDuties(viewerId, {.daily = true, .claim = true});
        AddHorses(viewerId, 3);
    }

    int AddPlayer(const Account& player) {
        using Purse = Accounts::Purse;
        const int id = m_state.accounts.Add(player, SampleData::Password);
        m_state.wallets.Add(player.address);
        // The dot in 1500. makes the pairs hold doubles. With an int there, 820.5 would be cut to
        // 820.
        for (const auto& [currency, amount] :
             {std::pair{"ORVA_NEW", 1500.}, {"TALIN_NEW", 820.5}, {"ZOMI", 60.}})
            m_state.accounts.Pay(id, Purse::InGame, currency, amount);
        for (const auto& [currency, amount] : {std::pair{"SEKO", 240.}, {"ORVA", 100.}, {"TALIN", 35.25}})
            m_state.accounts.Pay(id, Purse::Wallet, currency, amount);
        return id;
    }

    // Gives an account that isn't stored yet. The address is 0x and the first 20 bytes of the
    // name's hash, as 40 hex digits, so it is the same at each run.
    Account Person(const QString& name) {
        const QByteArray hash = QCryptographicHash::hash(name.toUtf8(), QCryptographicHash::Sha256);
        Account account;
        account.name = name;
        account.address = "0x" + QString::fromLatin1(hash.left(20).toHex());
        account.avatar = QString("pictures/users/user_%1.png").arg(Any(1, 8));
        account.joinedAt = m_now - Any(30, 900) * Day;
        return account;
    }

    void AddHorses(int ownerId, int count, const std::function<void(int, Horse&)>& change = {}) {
        for (int i = 0; i < count; ++i) {
            Horse horse;
            horse.ownerId = ownerId;
            horse.name = NextName();
            horse.gender = Any(0, 1) ? "MALE" : "FEMALE";
            horse.region = Any(0, 1) ? "TOKYO" : "SEOUL";
            horse.racingClass = 7 - i % 7;  // everybody has something for most races
            // Class 7 means level 1 and stats from 30 to 60; class 1 means level 13 and stats from
            // 60 to 90.
            horse.level = 1 + (7 - horse.racingClass) * 2;
            horse.bloodline = Any(1, 12);
            horse.characteristic = Any(1, 6);
            horse.runType = Any(1, 4);
            horse.pattern = Any(1, 4);
            for (int& stat : horse.stats) stat = Any(30, 60) + (7 - horse.racingClass) * 5;
            Dress(horse);
            // Comes after the other steps and before Add, so that `change` has the last word on
            // what gets stored.
            if (change) change(i, horse);
            m_state.horses.Add(horse);
        }
    }

    void Dress(Horse& horse) const {
        static const QList<QStringList> outfits{
            {"STORM_GUARD_HEAD", "STORM_GUARD_BODY", "STORM_GUARD_LEG"},
            {"EMBER_DRAGON_SKIN"},
            {"EMBER_DRAGON_HEAD", "CS_ARMOR_LEG"},
            {"JAPAN_FLAG_RED"},
            {"EMBER_DRAGON_HEAD", "EMBER_DRAGON_BODY", "EMBER_DRAGON_LEG"}};
        // NextName has already raised m_names, so the fourth horse is the first to be dressed,
        // with the outfit at index 1; the eighth gets index 2.
        if (m_names % 4 == 0) horse.outfit = outfits[m_names / 4 % outfits.size()];
        if (m_names % 9 == 2) horse.hair = m_names % 2 ? "BLACK" : "WHITE";
    }

    // Goes through all pairs of words before one comes back.
    QString NextName() {
        const int n = m_names++;
        const std::size_t noun = std::size_t(n) % Nouns.size();
        // Each round through the nouns shifts the adjectives by one: 0 gives Blue Comet, 1 Silver
        // River, 24 Silver Comet. With 24 words in both lists, 576 names pass before Blue Comet
        // returns.
        return QString("%1 %2").arg(Adjectives[(noun + std::size_t(n) / Nouns.size()) % Adjectives.size()],
                                    Nouns[noun]);
    }

    // Includes both ends: Any(1, 8) turns a draw of 13 into 1 + 13 % 8, which is 6.
    int Any(int from, int to) { return from + int(m_chance() % unsigned(to - from + 1)); }

    State& m_state;
    qint64 m_now;
    int m_names = 0;
    std::mt19937 m_chance{2024};
};

}  // namespace

void SampleData::Fill(State& state, qint64 now) {
    // When a step throws, Keep isn't reached and the state is left as it was, not half filled.
    Database::Transaction whole(state.database);
    Filler(state, now).Fill();
    AddSampleItems(state, now);
    AddSampleMail(state, now);
    whole.Keep();
}

}  // namespace server
