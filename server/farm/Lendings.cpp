#include "server/farm/Lendings.h"

namespace server {

Lendings::Lendings(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS lending_offers (horse_id INTEGER PRIMARY KEY REFERENCES horses, shares_prizes INTEGER, prices TEXT, target_id INTEGER, listed_at INTEGER)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS rentals (id INTEGER PRIMARY KEY, horse_id INTEGER REFERENCES horses, owner_id INTEGER REFERENCES accounts, renter_id INTEGER REFERENCES accounts, shares_prizes INTEGER, days INTEGER, fee INTEGER, currency TEXT, start_at INTEGER, end_at INTEGER, running INTEGER)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS rental_prizes (rental_id INTEGER REFERENCES rentals, currency TEXT, owners REAL, renters REAL)");
}

// Offers

void Lendings::AddOffer(const LendingOffer& offer) {
    QStringList prices;
    for (const auto& [day, value] : offer.prices) prices << QString("%1:%2").arg(day).arg(value);
    m_database.Run("INSERT INTO lending_offers VALUES (?, ?, ?, ?, ?)",
                   {offer.horseId, offer.sharesPrizes, prices.join(' '), offer.targetId, offer.listedAt});
}

void Lendings::RemoveOffer(int horseId) {
    m_database.Run("DELETE FROM lending_offers WHERE horse_id = ?", {horseId});
}

std::optional<LendingOffer> Lendings::OfferOf(int horseId) {
    QSqlQuery row = m_database.Run("SELECT * FROM lending_offers WHERE horse_id = ?", {horseId});
    if (!row.next()) return {};
    LendingOffer offer{horseId, row.value(1).toBool(), {}, row.value(3).toInt(), row.value(4).toLongLong()};
    for (const QString& price : row.value(2).toString().split(' '))
        offer.prices.append({price.section(':', 0, 0).toInt(), price.section(':', 1).toInt()});
    return offer;
}

QList<int> Lendings::HorsesOnMarket() {
    QSqlQuery row = m_database.Run(
        "SELECT horse_id FROM lending_offers JOIN horses ON id = horse_id WHERE renter_id = 0");
    QList<int> ids;
    while (row.next()) ids << row.value(0).toInt();
    return ids;
}

// Rentals

int Lendings::AddRental(const Rental& rental) {
    return m_database.Insert(
        "INSERT INTO rentals VALUES (NULL, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
        {rental.horseId, rental.ownerId, rental.renterId, rental.sharesPrizes, rental.days, rental.fee,
         rental.currency, rental.startAt, rental.endAt, rental.isRunning});
}

void Lendings::EndRental(int id, qint64 at) {
    m_database.Run("UPDATE rentals SET running = 0, end_at = ? WHERE id = ?", {at, id});
}

void Lendings::RefundRental(int id) {
    m_database.Run("UPDATE rentals SET fee = 0 WHERE id = ?", {id});
}

std::optional<Rental> Lendings::RunningRental(int horseId) {
    const QList<Rental> found = RentalsWhere("horse_id = ? AND running", {horseId});
    return found.isEmpty() ? std::nullopt : std::optional(found.first());
}

std::optional<Rental> Lendings::RentalAt(int horseId, int renterId, qint64 time) {
    const QList<Rental> found = RentalsWhere(
        "horse_id = ? AND renter_id = ? AND ? BETWEEN start_at AND end_at", {horseId, renterId, time});
    return found.isEmpty() ? std::nullopt : std::optional(found.first());
}

QList<Rental> Lendings::RentalsOf(int ownerId, bool areRunning) {
    return RentalsWhere("owner_id = ? AND running = ?", {ownerId, areRunning});
}

QList<Rental> Lendings::RentalsDue(qint64 now) {
    return RentalsWhere("running AND end_at <= ?", {now});
}

QList<Rental> Lendings::RentalsWhere(const QString& condition, const QVariantList& values) {
    QSqlQuery row = m_database.Run(
        "SELECT * FROM rentals WHERE " + condition + " ORDER BY start_at DESC, id DESC", values);
    QList<Rental> rentals;
    while (row.next())
        rentals.append({row.value(0).toInt(), row.value(1).toInt(), row.value(2).toInt(),
                        row.value(3).toInt(), row.value(4).toBool(), row.value(5).toInt(),
                        row.value(6).toInt(), row.value(7).toString(), row.value(8).toLongLong(),
                        row.value(9).toLongLong(), row.value(10).toBool()});
    return rentals;
}

// Prizes

void Lendings::AddPrize(int rentalId, const QString& currency, double owners, double renters) {
    m_database.Run("INSERT INTO rental_prizes VALUES (?, ?, ?, ?)", {rentalId, currency, owners, renters});
}

Lendings::Prizes Lendings::PrizesOf(int rentalId) {
    QSqlQuery row = m_database.Run(
        "SELECT currency, round(sum(owners), 4), round(sum(renters), 4) FROM rental_prizes WHERE rental_id = ? GROUP BY currency",
        {rentalId});
    Prizes prizes;
    while (row.next()) {
        prizes.owners.append({row.value(1).toDouble(), row.value(0).toString()});
        prizes.renters.append({row.value(2).toDouble(), row.value(0).toString()});
    }
    return prizes;
}

}  // namespace server
