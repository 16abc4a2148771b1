/*
 * Keeps items and tickets in two tables and derives an item's part, name and set from its model.
 * An item's columns tell where it is: a horse_id other than 0 means worn, a price above 0 means on
 * sale. What a horse wears is also written to its outfit column, which Move updates and Save
 * doesn't.
 */
#include "server/economy/Items.h"

#include <QMap>
#include <array>

#include "server/state/Table.h"

namespace server {

namespace {

const Table<Item> ItemTable{"items", {"token PRIMARY KEY"}};
const Table<Ticket> TicketTable{
    "tickets", {"id PRIMARY KEY", "owner_id REFERENCES accounts", "UNIQUE (owner_id, type)"}};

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
    // STORM_GUARD_HEAD gives HEAD, while EMBER_DRAGON_SKIN and JAPAN_FLAG_RED both end up as SKIN.
    const QString part = model.section('_', -1);
    return part == "HEAD" || part == "BODY" || part == "LEG" ? part : "SKIN";
}

QString Item::Name() const {
    static constexpr std::array byStat{"Swift", "Tireless", "Clever", "Bold", "Mighty", "Nimble"};
    // The stat must be 0 to 5, or at() throws. Stat 0 on STORM_GUARD_HEAD gives "Swift Storm
    // Helm"; a model without a name shows as itself.
    return QString("%1 %2").arg(byStat.at(std::size_t(stat)), NamesOfModels.value(model, model));
}

QString Item::SetName() const {
    static const QMap<QString, QString> bySet{{"STORM_GUARD", "Storm Guard"},
                                              {"EMBER_DRAGON", "Ember Dragon"},
                                              {"CS_ARMOR", "Gold Armor"},
                                              {"JAPAN_FLAG", "Rising Sun"}};
    // Dropping the last section turns JAPAN_FLAG_RED into JAPAN_FLAG, which gives "Rising Sun".
    return bySet.value(model.section('_', 0, -2), model);
}

Items::Items(Database& database) : m_database(database) {
    database.Run("CREATE INDEX IF NOT EXISTS items_by_horse ON items (horse_id)");
}

int Items::Add(const Item& item) {
    return ItemTable.Insert(m_database, item);
}

void Items::Save(const Item& item) {
    ItemTable.Update(m_database, item);
}

void Items::Move(Item item, int horseId) {
    // One horse's outfit is rewritten: the one that gets the item, or with 0 the one that loses
    // it. An item must therefore be taken off before another horse gets it, or the first horse's
    // outfit would still name it.
    const int changed = horseId != 0 ? horseId : item.horseId;
    item.horseId = horseId;
    // Saved first, because WornBy reads the outfit back from the table.
    Save(item);
    QStringList outfit;
    for (const Item& worn : WornBy(changed)) outfit << worn.model;
    m_database.Run("UPDATE horses SET outfit = ? WHERE id = ?", {outfit.join(','), changed});
}

std::optional<Item> Items::Find(int token) {
    return ItemTable.First(m_database, "WHERE token = ?", {token});
}

QList<Item> Items::OwnedBy(int accountId) {
    // The comparison sorts as 0 or 1, so what lies in the bag comes before what is worn, the
    // latest tokens first in both.
    return ItemTable.Select(m_database, "WHERE owner_id = ? AND price = 0 ORDER BY horse_id > 0, token DESC",
                            {accountId});
}

QList<Item> Items::WornBy(int horseId) {
    return ItemTable.Select(m_database, "WHERE horse_id = ? ORDER BY token", {horseId});
}

QList<Item> Items::OnSale() {
    return ItemTable.Select(m_database, "WHERE price > 0 ORDER BY token DESC");
}

QList<Ticket> Items::TicketsOf(int accountId) {
    return TicketTable.Select(m_database, "WHERE owner_id = ? AND quantity > 0 ORDER BY id", {accountId});
}

void Items::GiveTickets(int accountId, const QString& type, int quantity) {
    // This relies on the table's UNIQUE (owner_id, type): with 3 SILVER held, giving -1 updates
    // that row to 2.
    TicketTable.Insert(m_database, {.ownerId = accountId, .type = type, .quantity = quantity},
                       "ON CONFLICT (owner_id, type) DO UPDATE SET quantity = quantity + excluded.quantity");
}

}  // namespace server
