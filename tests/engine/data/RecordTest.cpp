/*
 * Checks how structs are read from JSON and written back once DESCRIBE_RECORDS has made their
 * fields known. ReadRecord returns a new record, while TryReadRecord fills a given one and tells
 * whether the text was usable. Single fields are treated leniently, so one that is missing or of
 * another kind keeps its value, but a malformed text is refused as a whole. Several tests compare
 * the written text, which checks all the fields at once.
 */
#include "engine/data/Record.h"

#include <gtest/gtest.h>

#include <boost/describe/class.hpp>
#include <limits>

#include "engine/data/DescribeRecords.h"
#include "engine/data/Json.h"

namespace {

struct Lane {
    int number = 0;
    QString name;
};

struct Race {
    int id = 0;
    qint64 start = 0;
    float speed = 0;
    double fee = 0;
    // A decimal, so that 12.50 is written back with its zero.
    engine::Decimal price;
    bool open = false;
    QString name;
    Lane first;
    QList<Lane> lanes;
    QList<int> places;
    QMap<QString, QString> pictures;
    // `default` is a C++ keyword, so the field has an underscore that its JSON name lacks.
    // Starting at 7 rather than 0, it also shows whether a missing field keeps its initial value.
    int default_ = 7;
};

// What a player fills in: unset fields travel as null.
struct Entry {
    std::optional<QString> password;
    std::optional<QList<int>> horses;
    std::optional<Lane> lane;
    // Not optional, so it is written in full even when nobody has filled it in.
    Lane reserve;
};

struct Ticket : Lane {
    bool used = false;
};
// Names Lane as the base, so that the inherited fields are found too.
BOOST_DESCRIBE_STRUCT(Ticket, (Lane), (used))

}  // namespace

DESCRIBE_RECORDS(Lane, Race, Entry, Ticket)

using engine::ReadRecord;
using engine::TryReadRecord;
using engine::WriteRecord;

TEST(Record, IsReadAndWrittenWithAllKindsOfFields) {
    const QByteArray json =
        R"({"id":5,"start":1700000000000,"speed":14.5,"fee":0.1,"price":12.50,"open":true,"name":"Ébène \"5\"\n",)"
        R"("first":{"number":1,"name":"a"},"lanes":[{"number":2,"name":"b"},{"number":3,"name":""}],)"
        R"("places":[3,1],"pictures":{"x":"1","y":"2"},"default":9})";
    // Compares every byte, so the fields must be written in the order of their declaration,
    // without spaces, and with é unescaped.
    EXPECT_EQ(WriteRecord(ReadRecord<Race>(json)), json);
}

TEST(Record, FieldsKeepTheirValueWhenTheServerLeavesThemOutOrSendsAnotherKind) {
    const QByteArray untouched = WriteRecord(Race());
    // The texts cover fields left out, nulls, values of the wrong kind, and unknown names. "ID"
    // counts as unknown, since names must match in case, and the "id" inside the unknown member
    // must not reach the record.
    for (
        const char* json : {
            R"({})",
            R"({"id":null,"name":null,"first":null,"lanes":null,"pictures":null})",
            R"({"id":"5","start":true,"speed":"fast","open":1,"name":5,"first":[1],"lanes":{"a":[]},"pictures":[]})",
            R"({"unknown":{"id":[1,{"id":2}]},"ID":3})",
        }) {
        Race race;
        EXPECT_TRUE(TryReadRecord(json, race)) << json;
        EXPECT_EQ(WriteRecord(race), untouched) << json;
    }
}

TEST(Record, MembersMayComeInAnyOrderAndWithGaps) {
    const auto race =
        ReadRecord<Race>(R"({"name":"Dawn","lanes":[{"name":"b"},null,{"number":3}],"x":0,"id":4})");
    EXPECT_EQ(race.id, 4);
    EXPECT_EQ(race.name, "Dawn");
    ASSERT_EQ(race.lanes.size(), 3);
    EXPECT_EQ(race.lanes[0].name, "b");
    // The null in the list still takes a place, as a Lane with its defaults, so the elements after
    // it don't move up.
    EXPECT_EQ(race.lanes[1].number, 0);
    EXPECT_EQ(race.lanes[2].number, 3);
}

TEST(Record, NumbersAreFittedToTheField) {
    constexpr int most = std::numeric_limits<int>::max(), least = std::numeric_limits<int>::min();
    // Fractions are cut, not rounded, so 12.9 gives 12. What lies beyond an int becomes the
    // nearest limit: 3e9 the largest, -3000000000 the smallest.
    const auto places =
        ReadRecord<QList<int>>("[12.0, 12.9, 3e9, -3000000000, 1e300, 99999999999999999999, -0.0]");
    EXPECT_EQ(places, QList<int>({12, 12, most, least, most, most, 0}));

    const auto race = ReadRecord<Race>(R"({"start":1e30,"speed":-1e300,"price":0.10000000000000000001})");
    EXPECT_EQ(race.start, std::numeric_limits<qint64>::max());
    EXPECT_EQ(race.speed, std::numeric_limits<float>::lowest());
    // The price is taken from the digits of the text; a double on the way would lose the last one.
    EXPECT_EQ(race.price.ToText(), "0.10000000000000000001");
}

TEST(Record, TextThatIsNoJsonObjectIsRefusedAndLeavesTheRecordAsItWas) {
    Race race{.id = 1};
    for (const char* json :
         {"", " ", "null", "5", "\"text\"", "[]", "{", R"({"id":2)", R"({"id":2}})", R"({"id":2} x)",
          R"({"id":2,"lanes":[{]})", "<html>502 Bad Gateway</html>", "{\"name\":\"\xff\"}"}) {
        QString error;
        EXPECT_FALSE(TryReadRecord(json, race, &error)) << json;
        EXPECT_FALSE(error.isEmpty()) << json;
        // Several of the texts set id to 2 before they break off, so the 1 shows that nothing half
        // read gets into the record.
        EXPECT_EQ(race.id, 1) << json;
        // Without a given record to leave alone, the result is a fresh one with its defaults.
        EXPECT_EQ(ReadRecord<Race>(json).id, 0) << json;
    }
    QList<Lane> lanes;
    // A list needs an array at the top, so even a well-formed object is refused.
    EXPECT_FALSE(TryReadRecord("{}", lanes));
}

/// A few megabytes that would become gigabytes.
TEST(Record, ATextThatGrowsBeyondMeasureIsRefused) {
    // Puts a last element without a comma after the two million, so the list is valid JSON and can
    // be refused only for its size.
    const auto listOf = [](const QByteArray& element) {
        return "[" + (element + ',').repeated(2'000'000) + element + "]";
    };
    Race race;
    // Three bytes of text, "{}" and a comma, would each time become a whole Lane with its number
    // and name.
    EXPECT_FALSE(TryReadRecord("{\"lanes\":" + listOf("{}") + "}", race));
    EXPECT_FALSE(TryReadRecord("{\"places\":" + listOf("0") + "}", race));
    EXPECT_FALSE(
        TryReadRecord("{\"pictures\":{" + QByteArray("\"\":0,").repeated(2'000'000) + "\"\":0}}", race));
    EXPECT_TRUE(engine::Json::Parse(listOf("0")).IsNull());
    EXPECT_TRUE(TryReadRecord("{\"x\":" + listOf("0") + "}", race)) << "what no field takes costs nothing";
}

TEST(Record, NamesCutInTheMiddleOfAnEmojiAreStillRead) {
    // The first name ends in one half of a surrogate pair. The text must still be read, but what
    // becomes of that half is left open, so only the start of the name is checked. A full pair
    // gives its emoji.
    const auto lanes =
        ReadRecord<QList<Lane>>(R"([{"name":"Bolt \ud83d","number":1},{"name":"\ud83d\ude00"}])");
    ASSERT_EQ(lanes.size(), 2);
    EXPECT_TRUE(lanes[0].name.startsWith("Bolt "));
    EXPECT_EQ(lanes[0].number, 1);
    EXPECT_EQ(lanes[1].name, QString::fromUtf8("😀"));
}

TEST(Record, ListsOfListsAreReadAsTheyAre) {
    const auto horses = ReadRecord<QList<QList<Lane>>>(R"([[{"number":1},{"number":2}],[]])");
    ASSERT_EQ(horses.size(), 2);
    EXPECT_EQ(horses[0][1].number, 2);
    EXPECT_TRUE(horses[1].isEmpty());
}

TEST(Record, UnsetFieldsAreWrittenAsNullAndSetOnesAsTheyAre) {
    EXPECT_EQ(WriteRecord(Entry()),
              R"({"password":null,"horses":null,"lane":null,"reserve":{"number":0,"name":""}})");
    // An empty text or list that has been set is written as such, and so stays distinct from null.
    EXPECT_EQ(
        WriteRecord(Entry{.password = "", .horses = QList<int>(), .lane = Lane{.number = 2}}),
        R"({"password":"","horses":[],"lane":{"number":2,"name":""},"reserve":{"number":0,"name":""}})");
}

TEST(Record, OptionalFieldsAreSetAfterReading) {
    // Reading fills optional fields even when they are null or missing, so code can use them
    // without asking first. It also means that has_value no longer tells whether the server sent
    // them. An unset optional would not equal an empty QString here.
    for (const char* json : {"{}", R"({"password":null,"horses":null,"lane":null})"}) {
        const auto entry = ReadRecord<Entry>(json);
        EXPECT_EQ(entry.password, QString()) << json;
        EXPECT_EQ(entry.horses, QList<int>()) << json;
        EXPECT_TRUE(entry.lane.has_value()) << json;
    }
    EXPECT_EQ(ReadRecord<Entry>(R"({"lane":{"name":"x"}})").lane->name, "x");
    EXPECT_TRUE(ReadRecord<QList<Entry>>("[{}]")[0].password.has_value());
}

TEST(Record, ARecordThatExtendsAnotherIsOneObject) {
    // The fields of the base come first and stand beside the new one, not in an object of their
    // own.
    const QByteArray json = R"({"number":3,"name":"Gold","used":true})";
    EXPECT_EQ(WriteRecord(ReadRecord<Ticket>(json)), json);
}

TEST(Record, NumbersWithoutAJsonFormAreWrittenAsNull) {
    // JSON has no infinity or NaN. Very large numbers get an exponent, while a million is written
    // out.
    const QList<double> numbers{
        std::numeric_limits<double>::infinity(), std::nan(""), 1e21, 0.1, 1000000, -2.5};
    EXPECT_EQ(WriteRecord(numbers), "[null,null,1e+21,0.1,1000000,-2.5]");
}
