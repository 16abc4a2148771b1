/*
 * Keeps the lending market's records in four tables: offers, the players who have read them,
 * rentals and shared prizes. An offer's key is its horse, so a horse has at most one, and it stays
 * in place while the horse is rented. A rental is closed by a flag and not deleted, so running and
 * past ones come from the same table. Prizes are stored one by one under their rental and added up
 * when they are read.
 */
#include "server/farm/Lendings.h"

#include "server/state/Table.h"

namespace server {

namespace {

const Table<LendingOffer> OfferTable{"lending_offers", {"horse_id PRIMARY KEY REFERENCES horses"}};

struct TermsReader {
    int horseId = 0;
    int accountId = 0;
    bool knowsOldTerms = false;
};
const Table<TermsReader> ReaderTable{
    "lending_readers",
    {"horse_id REFERENCES horses", "account_id REFERENCES accounts", "PRIMARY KEY (horse_id, account_id)"}};

const Table<Rental> RentalTable{"rentals",
                                {"id PRIMARY KEY", "horse_id REFERENCES horses",
                                 "owner_id REFERENCES accounts", "renter_id REFERENCES accounts"}};

struct SharedPrize {
    int rentalId = 0;
    QString currency;
    double owners = 0, renters = 0;
};
const Table<SharedPrize> PrizeTable{"rental_prizes", {"rental_id REFERENCES rentals"}};

}  // namespace

// Offers

void Lendings::AddOffer(const LendingOffer& offer) {
    OfferTable.Insert(m_database, offer);
    // Marks those who read this horse's earlier terms. Their rows outlive RemoveOffer(), which is
    // why a horse taken off the market and offered again still finds them.
    m_database.Run("UPDATE lending_readers SET knows_old_terms = 1 WHERE horse_id = ?", {offer.horseId});
}

void Lendings::RemoveOffer(int horseId) {
    m_database.Run("DELETE FROM lending_offers WHERE horse_id = ?", {horseId});
}

std::optional<LendingOffer> Lendings::OfferOf(int horseId) {
    return OfferTable.First(m_database, "WHERE horse_id = ?", {horseId});
}

QList<int> Lendings::HorsesOnMarket() {
    // The join is needed because offers stay during a rental: a renter_id of 0 on the horse tells
    // that it is still to be had.
    QSqlQuery row = m_database.Run(
        "SELECT horse_id FROM lending_offers JOIN horses ON id = horse_id WHERE renter_id = 0");
    QList<int> ids;
    while (row.next()) ids << row.value(0).toInt();
    return ids;
}

void Lendings::NoteReader(int horseId, int accountId) {
    // Replacing the pair's row sets knowsOldTerms back to its default of false. Account 7 reads
    // horse 3 (false), the horse is offered anew (true), and account 7 reads it again (false).
    ReaderTable.Replace(m_database, {horseId, accountId});
}

bool Lendings::KnowsOldTerms(int horseId, int accountId) {
    return m_database
        .Value("SELECT knows_old_terms FROM lending_readers WHERE horse_id = ? AND account_id = ?",
               {horseId, accountId})
        .toBool();
}

// Rentals

int Lendings::AddRental(const Rental& rental) {
    return RentalTable.Insert(m_database, rental);
}

void Lendings::EndRental(int id, qint64 at) {
    // Overwrites the planned end, so a horse brought back early no longer counts as this renter's
    // in RentalAt() for later times.
    m_database.Run("UPDATE rentals SET is_running = 0, end_at = ? WHERE id = ?", {at, id});
}

void Lendings::RefundRental(int id) {
    m_database.Run("UPDATE rentals SET fee = 0 WHERE id = ?", {id});
}

std::optional<Rental> Lendings::RunningRental(int horseId) {
    return RentalTable.First(m_database, "WHERE horse_id = ? AND is_running", {horseId});
}

std::optional<Rental> Lendings::RentalAt(int horseId, int renterId, qint64 time) {
    // Both ends of BETWEEN count. If one renter has had the horse from 100 to 200 and again from
    // 200 to 300, time 200 fits both rentals, and the order picks the later one.
    return RentalTable.First(
        m_database,
        "WHERE horse_id = ? AND renter_id = ? AND ? BETWEEN start_at AND end_at ORDER BY start_at DESC, id DESC",
        {horseId, renterId, time});
}

QList<Rental> Lendings::RentalsOf(int ownerId, bool areRunning) {
    return RentalsWhere("owner_id = ? AND is_running = ?", {ownerId, areRunning});
}

QList<Rental> Lendings::RentalsDue(qint64 now) {
    return RentalsWhere("is_running AND end_at <= ?", {now});
}

QList<Rental> Lendings::RentalsWhere(const QString& condition, const QVariantList& values) {
    // The condition becomes part of the SQL text, so it has to be fixed text with a placeholder
    // for each value.
    return RentalTable.Select(m_database, "WHERE " + condition + " ORDER BY start_at DESC, id DESC", values);
}

// Prizes

void Lendings::AddPrize(int rentalId, const QString& currency, double owners, double renters) {
    PrizeTable.Insert(m_database, {rentalId, currency, owners, renters});
}

Lendings::Prizes Lendings::PrizesOf(int rentalId) {
    // One row comes back per currency, and rounding to four places removes the dust of adding
    // doubles, so 0.1 and 0.2 give 0.3.
    QSqlQuery row = m_database.Run(
        "SELECT currency, round(sum(owners), 4), round(sum(renters), 4) FROM rental_prizes WHERE rental_id = ? GROUP BY currency",
        {rentalId});
    Prizes prizes;
    while (row.next()) {
        // Both lists grow together, so the same index means the same currency in each.
        prizes.owners.append({row.value(1).toDouble(), row.value(0).toString()});
        prizes.renters.append({row.value(2).toDouble(), row.value(0).toString()});
    }
    return prizes;
}

}  // namespace server
