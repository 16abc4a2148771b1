#include "server/economy/Items.h"

#include <QMap>
#include <array>

namespace server {

namespace {

const QMap<QString, QString> NamesOfModels{
    {"STORM_GUARD_HEAD", "Storm Helm"},    {"STORM_GUARD_BODY", "Storm Plate"},
    {"STORM_GUARD_LEG", "Storm Boots"},    {"EMBER_DRAGON_HEAD", "Ember Helm"},
    {"EMBER_DRAGON_BODY", "Ember Plate"},  {"EMBER_DRAGON_LEG", "Ember Boots"},
    {"EMBER_DRAGON_SKIN", "Ember Scales"}, {"CS_ARMOR_LEG", "Gold Boots"},
    {"JAPAN_FLAG_RED", "Sun Drape"}};

}  // namespace

QStringList Item::Models() {
    return NamesOfModels.keys();
}

QString Item::Part() const {
    const QString part = model.section('_', -1);
    return part == "HEAD" || part == "BODY" || part == "LEG" ? part : "SKIN";
}

QString Item::Name() const {
    static constexpr std::array byStat{"Swift", "Tireless", "Clever", "Bold", "Mighty", "Nimble"};
    return QString("%1 %2").arg(byStat.at(std::size_t(stat)), NamesOfModels.value(model, model));
}

QString Item::SetName() const {
    static const QMap<QString, QString> bySet{{"STORM_GUARD", "Storm Guard"},
                                              {"EMBER_DRAGON", "Ember Dragon"},
                                              {"CS_ARMOR", "Gold Armor"},
                                              {"JAPAN_FLAG", "Rising Sun"}};
    return bySet.value(model.section('_', 0, -2), model);
}

Items::Items(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS items (token INTEGER PRIMARY KEY, owner_id INTEGER, model TEXT, grade INTEGER, stat INTEGER, horse_id INTEGER, price REAL, currency TEXT)");
    database.Run("CREATE INDEX IF NOT EXISTS items_by_horse ON items (horse_id)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS tickets (id INTEGER PRIMARY KEY, owner_id INTEGER REFERENCES accounts, type TEXT, quantity INTEGER, UNIQUE (owner_id, type))");
}

int Items::Add(const Item& item) {
    return m_database.Insert(
        "INSERT INTO items VALUES (NULL, ?, ?, ?, ?, ?, ?, ?)",
        {item.ownerId, item.model, item.grade, item.stat, item.horseId, item.price, item.currency});
}

void Items::Save(const Item& item) {
    m_database.Run("UPDATE items SET owner_id = ?, horse_id = ?, price = ?, currency = ? WHERE token = ?",
                   {item.ownerId, item.horseId, item.price, item.currency, item.token});
}

void Items::Move(Item item, int horseId) {
    const int changed = horseId != 0 ? horseId : item.horseId;
    item.horseId = horseId;
    Save(item);
    QStringList outfit;
    for (const Item& worn : WornBy(changed)) outfit << worn.model;
    m_database.Run("UPDATE horses SET outfit = ? WHERE id = ?", {outfit.join(','), changed});
}

std::optional<Item> Items::Find(int token) {
    const QList<Item> found = ListWhere("token = ?", {token});
    return found.isEmpty() ? std::nullopt : std::optional(found.first());
}

QList<Item> Items::OwnedBy(int accountId) {
    return ListWhere("owner_id = ? AND price = 0 ORDER BY horse_id > 0, token DESC", {accountId});
}

QList<Item> Items::WornBy(int horseId) {
    return ListWhere("horse_id = ? ORDER BY token", {horseId});
}

QList<Item> Items::OnSale() {
    return ListWhere("price > 0 ORDER BY token DESC");
}

QList<Item> Items::ListWhere(const QString& rest, const QVariantList& values) {
    QSqlQuery row = m_database.Run("SELECT * FROM items WHERE " + rest, values);
    QList<Item> items;
    while (row.next())
        items.append({row.value(0).toInt(), row.value(1).toInt(), row.value(2).toString(),
                      row.value(3).toInt(), row.value(4).toInt(), row.value(5).toInt(),
                      row.value(6).toDouble(), row.value(7).toString()});
    return items;
}

QList<Ticket> Items::TicketsOf(int accountId) {
    QSqlQuery row = m_database.Run(
        "SELECT id, type, quantity FROM tickets WHERE owner_id = ? AND quantity > 0 ORDER BY id",
        {accountId});
    QList<Ticket> tickets;
    while (row.next()) tickets.append({row.value(0).toInt(), row.value(1).toString(), row.value(2).toInt()});
    return tickets;
}

void Items::GiveTickets(int accountId, const QString& type, int quantity) {
    m_database.Run(
        "INSERT INTO tickets VALUES (NULL, ?, ?, ?) ON CONFLICT (owner_id, type) DO UPDATE SET quantity = quantity + excluded.quantity",
        {accountId, type, quantity});
}

}  // namespace server
