#pragma once

#include <optional>

#include "api/records/LendingRecords.h"
#include "server/state/Database.h"

namespace server {

/// The terms on which a horse is on the market. They stay while it is rented.
struct LendingOffer {
    int horseId = 0;
    bool sharesPrizes = false;            // else the renter pays a price
    QList<Trovenna::PriceConfig> prices;  // a price, or the owner's share in percent
    int targetId = 0;                     // the only player who may rent it
    qint64 listedAt = 0;
};

struct Rental {
    int id = 0;
    int horseId = 0;
    int ownerId = 0;
    int renterId = 0;
    bool sharesPrizes = false;
    int days = 0;
    int fee = 0;  // as in the offer
    QString currency = "ORVA_NEW";
    qint64 startAt = 0, endAt = 0;
    bool isRunning = true;
};

/// What is on the lending market, who rents or has rented which horse, and the prizes that they have shared.
class Lendings {
public:
    struct Prizes {
        QList<Trovenna::ResourcesData> owners, renters;
    };

    explicit Lendings(Database& database) : m_database(database) {}

    void AddOffer(const LendingOffer& offer);
    void RemoveOffer(int horseId);
    std::optional<LendingOffer> OfferOf(int horseId);
    QList<int> HorsesOnMarket();

    /// A player reads a horse's terms, and knows old ones once it is offered anew.
    void NoteReader(int horseId, int accountId);
    bool KnowsOldTerms(int horseId, int accountId);

    int AddRental(const Rental& rental);
    void EndRental(int id, qint64 at);
    void RefundRental(int id);  // it has brought the owner nothing
    std::optional<Rental> RunningRental(int horseId);
    std::optional<Rental> RentalAt(int horseId, int renterId, qint64 time);
    QList<Rental> RentalsOf(int ownerId, bool areRunning);  // the latest first
    QList<Rental> RentalsDue(qint64 now);

    void AddPrize(int rentalId, const QString& currency, double owners, double renters);
    Prizes PrizesOf(int rentalId);

private:
    QList<Rental> RentalsWhere(const QString& condition, const QVariantList& values);

    Database& m_database;
};

}  // namespace server
