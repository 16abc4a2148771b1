/*
 * Finds the lending windows in the running World for a test and builds the records that fill them.
 * One template looks a window up by its type on each call and throws when there is none, so no
 * reference is kept here between calls. The state string goes through the same World search but
 * asks the windows whether they are open. The record builders take their horses from SampleHorse
 * and lay lending terms over them, as typed records or as the bytes of a server answer.
 */
#pragma once

#include "engine/data/Record.h"
#include "farm/lending/LendingDetailWindow.h"
#include "farm/lending/LendingInFarmWindow.h"
#include "farm/lending/LendingProfitSharingWindow.h"
#include "farm/lending/LendingWindow.h"
#include "support/Player.h"
#include "support/SampleHorse.h"

/// The lending windows, which lie on one another and share the names of their buttons, and records for them.
namespace Trovenna::Lender {

// Takes the first match and does not ask whether it is open, so a reference from here doesn't
// prove that the player sees the window; Shown() tells that.
template <class Window>
Window& The() {
    const auto found = World::Current().FindAll<Window>();
    if (found.empty()) throw std::runtime_error("This lending window isn't there");
    return *found.front();
}
inline LendingWindow& Market() {
    return The<LendingWindow>();
}
inline LendingDetailWindow& Contract() {
    return The<LendingDetailWindow>();
}
inline LendingInFarmWindow& Farm() {
    return The<LendingInFarmWindow>();
}
inline LendingProfitSharingWindow& Profits() {
    return The<LendingProfitSharingWindow>();
}
inline HorseCardElement& CardAt(int index) {
    const auto cards = Market().gridView.rows.LiveCells();
    // Indexes count from 0 over the live cells: with three of them, 2 is the last to pass and 3
    // throws.
    if (index >= int(cards.size())) throw std::runtime_error("There is no such card");
    return *cards[index];
}

/// The status of the horse that fills the screen; "LIST" and "HOME" where there is none.
inline QString Shown() {
    // Open windows are collected, not just the front one, so two that lie on one another read as
    // "DETAIL LENDING, FARM BORROWED". Details come before farms, whichever was opened last.
    QStringList open;
    for (const auto* window : World::Current().FindAll<LendingDetailWindow>())
        if (window->IsOpen()) open << "DETAIL " + window->txtLendingStatus.GetText();
    for (const auto* window : World::Current().FindAll<LendingInFarmWindow>())
        if (window->IsOpen()) open << "FARM " + window->txtLendingStatus.GetText();
    if (!open.isEmpty()) return open.join(", ");
    // The list counts only when no detail or farm window is open. An open profit-sharing window is
    // not looked at and leaves the answer as it was.
    const auto lists = World::Current().FindAll<LendingWindow>();
    return !lists.empty() && lists.front()->IsOpen() ? "LIST" : "HOME";
}

inline const QString Pricing = "AVAILABLE_PRICING", Sharing = "SHARE_REVENUE";

inline LendingRecord SampleCard(int number, const QString& status = "LENDING",
                                const QString& type = Pricing) {
    const HorseDetailData horse = SampleHorse(number);
    // The number decides the marks: 2, 7 and 12 are new records, 3, 7 and 11 have the msp flag, so
    // 7 shows both. Number 4 is priced 34 for 7 days and 24 for 3, with the longer term first,
    // unlike in SampleContract.
    return {.avatar = horse.avatar,
            .horse_gender = horse.gender,
            .horse_id = horse.id,
            .horse_name = horse.name,
            .is_new_record = number % 5 == 2,
            .lending_status = status,
            .lending_type = type,
            .racing_class = horse.racing_class,
            .rent_fee = 40,
            .price_configs = {{7, 30 + number}, {3, 20 + number}},
            .msp_details = {number % 4 == 3},
            .career = {.total_number_of_races = 4, .win_count = 2, .first_count = 1, .second_count = 2},
            .blood_line = horse.bloodline,
            .region = horse.region};
}

// The page count is only announced, whatever the number of cards given.
inline QByteArray CardPage(const QList<LendingRecord>& cards, int pages = 1) {
    return WriteRecord(LendingResponse{200, {.records = cards, .total_page = pages}});
}

/// A rental is Jin's, of seven days.
inline LendingDetailData SampleContract(const QString& status, bool isOwner, const QString& type = Pricing) {
    LendingDetailData detail{SampleHorse(1),
                             {.is_owner = isOwner,
                              .lending_status = status,
                              .lending_type = type,
                              .price_configs = {{1, 70}, {3, 60}, {7, 45}}}};
    detail.horse.token_id = 512;
    // Terms and token id are set for each status; the renter and the dates exist only for
    // "BORROWED".
    if (status != "BORROWED") return detail;
    LendingInfo& rental = detail.lending_info;
    rental.renter.id = 8;
    rental.renter.name = "Jin";
    rental.renter.guild_tag = "HAN";
    rental.rent_days = 7;
    // Must agree with the price for 7 days in the terms above, which is 45.
    rental.rent_fee = 45;
    rental.start_date = UnixSeconds(1'699'900'000);
    rental.end_date = UnixSeconds(rental.start_date.count + 7 * 24 * 3600);
    return detail;
}

}  // namespace Trovenna::Lender
