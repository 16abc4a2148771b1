/*
 * Turns a race record into the status text, the two buttons and the countdowns of a race's
 * details. Show starts the registration countdown first and then calls ShowStatus, which sets the
 * buttons, then the status text, and hides the registration time unless the race is open. When the
 * countdown to the start or to the end of registration runs out, a signal goes out and the record
 * stays as it was, so the owner has to bring the new state.
 */
#include "hub/detail/RaceStatusBar.h"

#include "base/DateTimeUtils.h"
#include "base/RaceStatus.h"
#include "kit/Texts.h"

namespace Trovenna {
namespace {

using namespace RaceStatus;

QString Orange(const QString& text) {
    return Texts::Coloured(text, "#FF7A00");
}

QString Taken(const RaceDetailData& race) {
    return Orange(QString("%1/%2").arg(race.registered).arg(race.max_gate));
}

/// In milliseconds; none for a race that closes when it is full.
qint64 TimeLeftToRegister(const RaceDetailData& race) {
    // `finished_after` counts minutes: 30 gives 30 * 60'000 = 1,800,000 ms after `public_at`. If
    // `current_time` is 600,000 ms past `public_at`, 1,200,000 ms are left.
    if (race.start_type == "START_AFTER_OPEN")
        return race.public_at + race.finished_after * 60'000LL - race.current_time;
    return race.start_type == "START_AT" ? race.finished_at - race.current_time : 0;
}

}  // namespace

void RaceStatusBar::Show(const RaceDetailData& race) {
    txtStatus.SetText({});
    CountDownRegistration(race);
    ShowStatus(race);
}

void RaceStatusBar::ShowStatus(const RaceDetailData& race) {
    SetButtonCase(race);
    SetStatusCase(race);
    // Has to come after CountDownRegistration in Show, which shows the text for whatever time is
    // left without looking at the status.
    if (race.status != OPEN) txtRegistration.SetShown(false);
}

void RaceStatusBar::ShowRegistered(const RaceDetailData& race) {
    // For an open race only the text changes, so a running cancel countdown and the buttons stay
    // as they are.
    if (race.status == OPEN)
        txtStatus.SetText("Register " + Taken(race));
    else
        ShowStatus(race);
}

void RaceStatusBar::HideEntry() {
    btnCancel.SetShown(false);
    txtNote.Stop();
    txtNote.SetText({});
}

void RaceStatusBar::StopCountdowns() {
    for (Countdown* countdown : {&txtStatus, &txtNote, &txtRegistration}) countdown->Stop();
}

void RaceStatusBar::SetButtonCase(const RaceDetailData& race) {
    const bool isOpen = race.status == OPEN;
    btnView.SetShown(race.status == WAITING || race.status == LIVE || HasResult(race.status));
    btnCancel.SetShown(isOpen && race.had_joined);
    // Takes back the lock that an earlier CountDownCancel may have left; the last line of this
    // method locks the button again if time remains.
    btnCancel.SetInteractable(true);
    txtNote.Stop();
    txtNote.SetText(isOpen && !race.had_joined ? "Select a horse to race." : "");
    if (btnCancel.IsShown() && race.count_down_cancel > 0) CountDownCancel(race.count_down_cancel);
}

void RaceStatusBar::SetStatusCase(const RaceDetailData& race) {
    txtStatus.Stop();
    if (race.status == OPEN) txtStatus.SetText(Taken(race));
    if (race.status == SCHEDULE)
        txtStatus.SetText(Orange(race.special_race ? "STARTING SOON" : "Scheduling"));
    if (race.status == LIVE) txtStatus.SetText(Orange("Live"));
    if (HasResult(race.status))
        txtStatus.SetText(Orange("Finish at: " + DateTimeUtils::GetDate(race.close_at)));
    if (race.status != WAITING) return;

    // `count_down` is a span in milliseconds, not a moment, so it is handed to For.
    txtStatus.For(race.count_down,
                  {.before = "Live in ",
                   .ended = {this, [this] { wentLive.Dispatch(); }},
                   .watch = Countdown::Device,
                   .format = [](qint64 left) { return Orange(DateTimeUtils::CountDownLength(left)); }});
    if (race.count_down < 1000) txtStatus.Stop();  // the server is about to tell
}

void RaceStatusBar::CountDownCancel(qint64 milliseconds) {
    const auto unlock = [this] {
        btnCancel.SetInteractable(true);
        txtNote.SetText({});
    };
    const auto white = [](qint64 left) {
        return Texts::Coloured(DateTimeUtils::CountDownLength(left), "#FFFFFF");
    };
    // The button stays locked until the countdown ends and calls `unlock`, which also empties the
    // note.
    btnCancel.SetInteractable(false);
    txtNote.For(milliseconds, {.before = "Cancel race in : ",
                               .ended = {this, unlock},
                               .watch = Countdown::Device,
                               .format = white});
}

void RaceStatusBar::CountDownRegistration(const RaceDetailData& race) {
    const qint64 left = TimeLeftToRegister(race);
    // Stopped before the early return too, so that no countdown of an earlier race can still
    // dispatch registrationClosed.
    txtRegistration.Stop();
    txtRegistration.SetShown(left > 0);
    if (left <= 0) return;

    const auto close = [this] {
        txtRegistration.SetText("Processing");
        registrationClosed.Dispatch();
    };
    const auto withDays = [](qint64 time) {
        return DateTimeUtils::ConvertMilisecondToDdHhMmSs(double(time));
    };
    txtRegistration.For(left, {.ended = {this, close}, .watch = Countdown::Device, .format = withDays});
}

}  // namespace Trovenna
