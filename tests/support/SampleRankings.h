/*
 * Writes the answers for three rankings: horses, stables and course records. Horses come from
 * SampleHorse, so a row matches the horse of the same number elsewhere in the tests. Owner ids are
 * 20 plus the number or rank, which keeps them apart from player 7.
 */
#pragma once

#include "api/records/NewRecordRecords.h"
#include "engine/data/Record.h"
#include "support/SampleHorse.h"

// What the server answers for the leaderboards and the course records.
namespace Trovenna {

// Rows vary by number: even ones have a long address as the owner's name, every third has a guild
// tag, the first a new record and the second a VIP pass.
inline QByteArray RankedHorses(int count) {
    HorseLeaderBoardResponse answer{200, {}};
    for (int number = 1; number <= count; ++number) {
        const HorseDetailData horse = SampleHorse(number);
        answer.data.records.append(
            {.sub_avatar = horse.sub_avatar,
             .horse_name = horse.name,
             .owner = number % 2 ? "Haru" : "0x52908400098527886E0F7030069857D2E4169EE7",
             .owner_guild_tag = number % 3 ? "" : "HAN",
             .owner_id = 20 + number,
             .first_count = 3,
             .second_count = 1,
             .win_count = 4,
             .lose_count = 3 + number,
             .vip_pass = number == 2,
             .is_new_record = number == 1,
             .bloodline = horse.bloodline,
             .characteristic = horse.characteristic,
             .run_type = horse.run_type_code,
             .region = horse.region,
             .gender = horse.gender,
             .ability = horse.list_horse_ability});
    }
    return WriteRecord(answer);
}

// The counts hold together for any rank: 20 - rank firsts, 9 seconds and 4 thirds make 33 - rank
// wins, and with the losses always 80 races. Ranks above 20 would give negative firsts.
inline UserLeaderBoard RankedStable(int rank, const QString& name) {
    return {.user_rank = rank,
            .owner_avatar = PictureAddress(QString("users/user_%1.png").arg(rank % 8 + 1)),
            .owner_id = 20 + rank,
            .owner_name = name,
            .first_count = 20 - rank,
            .second_count = 9,
            .third_count = 4,
            .win_count = 33 - rank,
            .lose_count = 47 + rank};
}

// The order of the names is the ranking. The rank is the size before the row is added plus one, so
// the first name gets 1.
inline QByteArray RankedStables(const QStringList& names) {
    UserLeaderBoardResponse answer{200, {}};
    for (const QString& name : names)
        answer.data.records << RankedStable(int(answer.data.records.size()) + 1, name);
    return WriteRecord(answer);
}

// The page number is only reported: page 2 holds the same horses, 1 to count, as page 1. The total
// supposes that each page is as full as this one, so 5 rows on 3 pages report 15.
inline QByteArray CourseRecords(int count, int page = 1, int pageCount = 1) {
    HorseNewRecordResponse answer{200, {100, page, count * pageCount, pageCount, {}}};
    for (int number = 1; number <= count; ++number) {
        const HorseDetailData horse = SampleHorse(number);
        answer.data.records.append(
            {.gender = horse.gender,
             .horse_name = horse.name,
             .new_record_info = {1200 + 200 * (number % 10), number % 2 ? "TURF" : "DIRT",
                                 number % 4 ? "Class 1" : "FreeStyle", 71456.7f + 12000 * number,
                                 engine::UnixSeconds(1'699'000'000)},
             .owner = number % 2 ? "Dong-hyun of Busan" : "Mina",
             .owner_id = 20 + number,
             .region = horse.region,
             .sub_avatar = horse.sub_avatar});
    }
    return WriteRecord(answer);
}

}  // namespace Trovenna
