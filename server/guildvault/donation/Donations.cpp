#include "server/guildvault/donation/Donations.h"

#include <QDateTime>

#include "server/state/Table.h"

namespace server {

namespace {

struct DonationRow {
    int guildId = 0;
    int accountId = 0;
    Goods::Kind kind{};
    int id = 0;
    qint64 amount = 0;  // in the units of Goods
    qint64 givenAt = 0;
};
const Table<DonationRow> DonationTable{"donations", {"account_id REFERENCES accounts"}};

void Count(Donor& donor, const Goods& sum) {
    switch (sum.kind) {
        case Goods::Piece:
            donor.pieces += int(sum.amount);
            break;
        case Goods::Booster:
            donor.boosters += int(sum.amount);
            break;
        case Goods::Tickets:
            donor.tickets += int(sum.amount);
            break;
        case Goods::Coin:
            (sum.Currency() == "SEKO"        ? donor.seko
             : sum.Currency() == "TALIN_NEW" ? donor.talin
                                             : donor.orva) = sum.amount;
    }
}

}  // namespace

double Donor::Worth() const {
    return orva + talin + seko + 50. * pieces + 10. * boosters + 25. * tickets;
}

qint64 Donations::StartOfMonth(qint64 now) {
    const QDate today = QDateTime::fromMSecsSinceEpoch(now, Qt::UTC).date();
    return QDate(today.year(), today.month(), 1).startOfDay(Qt::UTC).toMSecsSinceEpoch();
}

void Donations::Log(int guildId, int accountId, const QList<Goods>& gifts, qint64 now) {
    for (const Goods& gift : gifts)
        DonationTable.Insert(m_database, {guildId, accountId, gift.kind, gift.id, gift.Units(), now});
}

QList<Donor> Donations::Ranking(int guildId, qint64 since) {
    QSqlQuery row = m_database.Run(
        "SELECT account_id, kind, id, SUM(amount) FROM donations WHERE guild_id = ? AND given_at >= ? GROUP BY account_id, kind, id ORDER BY MIN(rowid)",
        {guildId, since});
    QList<Donor> donors;
    while (row.next()) {
        const int accountId = row.value(0).toInt();
        const auto known = std::ranges::find(donors, accountId, &Donor::accountId);
        Count(known != donors.end() ? *known : donors.emplace_back(Donor{accountId}),
              {Goods::Kind(row.value(1).toInt()), row.value(2).toInt(),
               Goods::FromUnits(row.value(3).toLongLong())});
    }
    std::ranges::stable_sort(donors, std::greater(), &Donor::Worth);
    return donors;
}

}  // namespace server
