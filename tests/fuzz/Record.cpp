#include "engine/data/Record.h"

#include "Fuzz.h"
#include "api/records/AdvertRecords.h"
#include "engine/data/DescribeRecords.h"

namespace {

struct Lane {
    int number = 0;
    QString name;
};

/// A field of every kind.
struct Race {
    int id = 0;
    qint64 start = 0;
    float speed = 0;
    double fee = 0;
    engine::Decimal price;
    bool open = false;
    QString name;
    Lane first;
    QList<Lane> lanes;
    QList<int> places;
    QMap<QString, QString> pictures;
    std::optional<QList<Lane>> reserve;
};

}  // namespace

using namespace Trovenna;
DESCRIBE_RECORDS(Lane, Race, SDKData, SDKMessage)

/// Whatever an advert's page posts, the count that the player reads is a sound one.
static void FeedAsAdvert(const QByteArray& text) {
    const SDKData counts = engine::ReadRecord<SDKMessage>(text).data;
    REQUIRE(counts.AdsLeft() >= 0 && counts.AdsLeft() <= qMax(0, counts.dailyLimit));
}

/// What was read is written so that it reads the same again.
void Feed(const QByteArray& text) {
    FeedAsAdvert(text);
    Race race;
    QString error;
    if (!engine::TryReadRecord(text, race, &error)) {
        REQUIRE(!error.isEmpty());
        return;
    }
    const QByteArray written = engine::WriteRecord(race);
    REQUIRE(engine::TryReadRecord(written, race));
    REQUIRE(engine::WriteRecord(race) == written);
}
