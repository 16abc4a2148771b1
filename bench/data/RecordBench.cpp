// Reading the server's longest answers into records. The yardstick beside each is QJsonDocument::fromJson
// alone on the same text, which gives no records yet.
#include <benchmark/benchmark.h>

#include <QJsonDocument>

#include "Goal.h"
#include "api/records/RaceHorseRecords.h"
#include "api/records/RaceRecords.h"
#include "engine/data/Record.h"

using namespace Trovenna;

namespace {

// A race of 12 horses with 1,500 steps each.
QByteArray StepFile() {
    // Makes 12 empty lists, one for each horse, so the loop below can append to them by index.
    QList<QList<HorseStep>> horses(12);
    for (int horse = 0; horse < horses.size(); ++horse) {
        for (int step = 0; step < 1500; ++step) {
            // Speeds differ by horse and repeat every 37 steps, so the text holds many different
            // numbers with long fractions. Horse 1 at step 38 gets 14.2 + 0.173 + 0.0291 =
            // 14.4021.
            const float speed = 14.2f + horse * 0.173f + step % 37 * 0.0291f;
            // Steps 0 to 1199 carry the first phase and the last 300 carry SPURT.
            horses[horse].append({step < 1200 ? "PHASE_2_1" : "SPURT", step * 100.0f, 0, speed, speed * 1.07f,
                                  step * speed * 0.1f, 0.31f, step % 100 * 0.01f, speed / 17});
        }
    }
    return engine::WriteRecord(horses);
}

// One page as the server would count it: 4210 races at 10 a page make 421 pages, of which only the
// ten records of this page are filled in.
QByteArray RaceListPage() {
    RaceListResponse page{.code = 200, .data = {.limit = 10, .page = 1, .total = 4210, .total_page = 421}};
    for (int i = 0; i < 10; ++i) {
        Record race{.id = 51200 + i, .name = "Autumn Stakes of Kyushu", .race_type = "PAID"};
        race.image = "https://images.trovenna.example/races/autumn.png";
        race.racing_class_name = "CLASS_3";
        race.course = {3, "TOKYO", "Tokyo", "Japan"};
        race.weather = {2, "RAINY", "Rain"};
        race.author = {"https://images.trovenna.example/users/77.png", 77, "Hana",
                       "0x52908400098527886E0F7030069857D2E4169EE7"};
        // The three times of a race are equal. Between the records only the id and these times
        // change.
        race.public_at = race.start_at = race.end_at = 1700000000000 + i;
        page.data.records.append(race);
    }
    return engine::WriteRecord(page);
}

// T has to be the type that the text was written from. DoNotOptimize keeps the compiler from
// dropping a result that nobody reads, on both sides of the race.
template <class T>
void Read(const char* what, const QByteArray& text) {
    const auto [records, plain] =
        bench::Race([&] { benchmark::DoNotOptimize(engine::ReadRecord<T>(text)); },
                    [&] { benchmark::DoNotOptimize(QJsonDocument::fromJson(text)); });
    // Faster(3) turns into a factor of 1/3: if QJsonDocument needs 30 ms, the records may take 10
    // ms at most.
    bench::TellTimes(what, records, "QJsonDocument alone", plain, bench::Faster(3));
}

}  // namespace

int main() {
    Read<QList<QList<HorseStep>>>("a race's step file into records", StepFile());
    Read<RaceListResponse>("a page of the race list into records", RaceListPage());
}
