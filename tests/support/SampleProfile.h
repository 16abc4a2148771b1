/*
 * Prepares what a horse's profile shows: the horse, its gear, its past races and the records it
 * holds. The list builders return finished answer bodies, which a test registers with TestHttp,
 * while AnswerAbout registers the answers about a single horse itself. VisitHorse then opens the
 * profile, so the answers should be in place before it runs.
 */
#pragma once

#include "api/records/NewRecordRecords.h"
#include "api/records/RaceRecords.h"
#include "core/GameApp.h"
#include "engine/data/Record.h"
#include "profile/horse/ProfileController.h"
#include "support/SampleHorse.h"
#include "support/SamplePage.h"
#include "support/TestGame.h"

namespace Trovenna {

/// An armour piece or a skin, named after its model, such as "STORM_GUARD_HEAD".
inline WeaponData SamplePiece(const QString& model, int token) {
    // The model decides name, picture and body part, and the token decides level and rarity.
    // STORM_GUARD_HEAD with token 101 is a RARE Storm Guard of level 3 for the HEAD.
    WeaponData piece;
    piece.id = piece.item_token = token;
    piece.level = token % 3 + 1;
    piece.name = model.startsWith("STORM") ? "Storm Guard" : "Ember Dragon";
    piece.rarity_type = QStringList{"COMMON", "RARE", "EPIC", "LEGENDARY", "MYTHIC"}[token % 5];
    piece.body_part = model.section(u'_', -1);
    piece.img = PictureAddress("items/" + model + ".png");
    piece.active = true;
    piece.own_status = "OWNER";
    piece.model_name = model;
    piece.material_type = "NONE";
    return piece;
}

/// Has points to spend, the experience for its next level, and energy to regain.
inline HorseDetailData PromisingHorse() {
    // Starts from horse 2 and replaces only what the profile can act on. 740 experience exceeds
    // the 700 needed, in line with can_level_up, and 80 of 100 energy leaves room to regain.
    HorseDetailData horse = SampleHorse(2);
    horse.bloodline.color_code = "#6B3A1E";
    horse.guild.guild_tag = "MRN";
    horse.stats_point_remain = 5;
    horse.reset_point_stat = horse.is_new_record = true;
    horse.level = {
        .level = 7, .total_exp = 740, .exp_to_level_up = 700, .max_level = 30, .can_level_up = true};
    horse.current_energy = 80;
    horse.max_energy = 100;
    horse.remaining_time_to_next_energy = 13'500'000;
    return horse;
}

// Tokens run from 101 and the two models alternate, Storm Guard first. The page count is only
// reported: the body holds the same pieces whatever `pages` says.
inline QByteArray PiecesForHead(int count, int pages = 1) {
    QList<WeaponData> pieces;
    for (int i = 1; i <= count; ++i)
        pieces << SamplePiece(i % 2 ? "STORM_GUARD_HEAD" : "EMBER_DRAGON_HEAD", 100 + i);
    return PageOf<WeaponResponse>(pieces, pages);
}

// Gives single horses a state of their own, so a test can pick one by its place: 2 has the msp
// flag and a new record, 4 is in a guild, and every third wears a head and a body piece.
inline QByteArray HorsesOfAStable(int count, int pages = 1) {
    QList<HorseDetailData> horses;
    for (int i = 1; i <= count; ++i) {
        // The reference is into the list itself, so it is good only until the next horse is added.
        HorseDetailData& horse = horses.emplaceBack(SampleHorse(i));
        horse.characteristic = QString("char_0%1").arg(i % 6 + 1);
        horse.run_type_code = QString("rt_0%1").arg(i % 4 + 1);
        horse.msp_details.msp = horse.is_new_record = i == 2;
        if (i == 4) horse.own_status = "IN_GUILD";
        if (i % 3 == 0)
            horse.weapon_items_equipped = {SamplePiece("STORM_GUARD_HEAD", i),
                                           SamplePiece("STORM_GUARD_BODY", i)};
    }
    return PageOf<HorseDetailListDataResponse>(horses, pages);
}

// Rows go from the newest back, each 200'000 earlier than the one before. Even rows have no fee
// and no prize, and only the fourth row, i = 3, is legacy data. The answer reports three pages
// whatever the count.
inline QByteArray PastRaces(int count) {
    QList<HorseRaceHistoryRecord> races;
    for (int i = 0; i < count; ++i) {
        HorseRaceHistoryRecord& race = races.emplaceBack();
        race.race_name = i % 2 ? "Han River Stakes" : "Sakura Cup";
        race.race_date = 1'700'000'000 - i * 200'000;
        race.race_course.name = i % 2 ? "Seoul" : "Tokyo";
        race.race_class = i % 3 == 1 ? "FreeStyle" : "Class 3";
        race.field_type = i % 3 ? "TURF" : "DIRT";
        race.distance = 1200 + 600 * (i % 4);
        // Gives the places 1, 4, 7, 3 for the first four rows and stays within 1 to 7.
        race.race_position = i * 3 % 7 + 1;
        race.entry_fee = i % 2 * 5;
        race.total_prize = i % 2 * 60.5;
        race.legacy_data = i == 3;
    }
    return PageOf<HorseRaceHistoryResponse>(races, 3);
}

// Distance and time both grow by row, so no two rows share them: row 0 has 1000 and 61005.5, row 1
// has 1200 and 73350.5.
inline QByteArray HeldRecords(int count, int pages) {
    QList<NewRecordHolderInfo> records;
    for (int i = 0; i < count; ++i)
        records.append({.distance = 1000 + 200 * i,
                        .field_type = i % 3 ? "TURF" : "DIRT",
                        .race_name = i % 2 ? "Han River Stakes" : "Sakura Cup",
                        .racing_class = i % 3 == 1 ? "FreeStyle" : "Class 3",
                        .record_date = UnixSeconds(1'700'000'000 - i * 200'000),
                        .record_time = 61005.5f + float(i) * 12'345,
                        .region = i % 2 ? "SEOUL" : "TOKYO"});
    return PageOf<HorseNewRecordHolderResponse>(records, pages);
}

/// The horse itself, its ranks and its fees.
inline void AnswerAbout(TestHttp& http, const HorseDetailData& horse) {
    // The slash before the id matters, as TestHttp compares the ends of paths: "/horse/2" does not
    // match "/horse/12". Calling this again with a changed horse replaces the earlier answers.
    const QString id = QString::number(horse.id);
    const QList<StatInfo> ranks{{0, 49, "C"}, {0, 48, "A"}, {50, 100, "S"}};
    http.Always("/horse/" + id, 200, WriteRecord(HorseDetailResponse{200, horse}));
    http.Always("/horse-stats", 200, WriteRecord(horseStat{200, {ranks, ranks, ranks, ranks, ranks, ranks}}));
    http.Always("/fee-for-horse-level-up/" + id, 200, WriteRecord(HorseFeeResponse{200, {true, 70}}));
    http.Always("/fee-for-changing-horse-name/" + id, 200, WriteRecord(HorseFeeResponse{200, {true, 12.5}}));
    http.Always("/fee-for-reset-point", 200,
                WriteRecord(ResetHorseStatsPointFeeResponse{200, {{"ORVA_NEW", 30}, {}}}));
}

/// From the main menu into the horse's profile.
inline void VisitHorse(TestGame& game, int horseId) {
    // The horse is asked for in `completed`, once the scene is loaded, and Run gives the load time
    // to finish. The id is captured by value, so the callback does not depend on this call's
    // variables.
    GameApp::Instance()->UnloadGameStream();
    game.world.scenes.Load("Profile")->completed = {
        GameApp::Instance(), [=] { ProfileController::Instance->ShowHorseDetail(horseId); }};
    game.Run(1);
}

}  // namespace Trovenna
