/*
 * Fills two sample mailboxes with mail dated back from `now`, so that it looks recent whenever the
 * data is made. One player gets a long run of race mail and a handful of mails of other types,
 * with and without rewards; the other gets a long row of plain daily reports. Both accounts must
 * exist beforehand, since they are looked up by email and used without a check.
 */
#include "server/messaging/SampleMail.h"

#include "server/Clock.h"
#include "server/state/SampleData.h"

namespace server {

using Trovenna::EmailType;

namespace {

// Puts the time into the text as a mark in whole seconds: 1700000000999 ms becomes
// "[[1700000000]]".
QString DateOf(qint64 time) {
    return QString("[[%1]]").arg(time / 1000);
}

void AddRaceMail(State& state, int accountId, qint64 now) {
    static const QList<QList<Trovenna::Reward>> rewards{{{120, "ORVA_NEW"}, {40, "TALIN_NEW"}},
                                                        {{25, "TALIN_NEW"}}};
    for (int i = 0; i < 25; ++i) {
        // The mails lie seven hours apart: the first is 1 hour old, the last, with i = 24, is 169
        // hours old.
        const qint64 time = now - (1 + i * 7) * Hour;
        const QString track = i % 2 ? "Seoul" : "Tokyo";
        QString content = "The track of " + track + " was looked after on " + DateOf(time) +
                          ", and is ready for the next races.";
        if (i < rewards.size()) content += " A gift comes with it, for your patience.";
        // Past the end of `rewards`, value(i) gives an empty list, so just the first two mails
        // carry a gift. The closing flag is off for the four newest, i = 0 to 3, and on for the
        // rest.
        state.mails.Send(
            accountId, {EmailType::RACE, "Track report: " + track, content, time, rewards.value(i), i >= 4});
    }
}

QList<Mail> OtherMail(qint64 now) {
    return {
        {EmailType::EVENT,
         "The Lantern Festival begins",
         "From " + DateOf(now + 24 * Hour) + " until " + DateOf(now + 96 * Hour) +
             " the night courses of Tokyo and Seoul are lit with a thousand lanterns. Every finish counts towards the festival's ranking, and the ten best stables are invited to the final.\n"
             "The programme: https://trovenna.example/festival\n"
             "The rules: https://trovenna.example/festival/rules",
         now - 2 * Hour,
         {{50, "ORVA_NEW"}}},
        {EmailType::EVENT,
         "Thank you for the autumn season",
         "A gift for everybody who raced last season.",
         now - 30 * Hour,
         {{5, "ORVA"}, {7, "TALIN"}}},
        {EmailType::EVENT,
         "Your summer prize",
         "It has been paid into your balance.",
         now - 900 * Hour,
         {{30, "TALIN"}},
         true,
         true},
        {EmailType::SYSTEM,
         "Sorry for the wait",
         "The maintenance of " + DateOf(now - 52 * Hour) + " took longer than we had planned.",
         now - 50 * Hour,
         {{15, "ORVA"}}},
        {EmailType::SYSTEM,
         "Welcome to Trovenna",
         "Your stable is ready. Enter a horse in an open race of its class, and watch it run on the home screen. Horses tire, so let them rest between races, or give them a booster from the shop. We write to you whenever one of yours has finished.",
         now - 2000 * Hour,
         {},
         true},
    };
}

}  // namespace

void AddSampleMail(State& state, qint64 now) {
    const int player = state.accounts.FindByEmail(SampleData::Email)->id;
    AddRaceMail(state, player, now);
    for (const Mail& mail : OtherMail(now)) state.mails.Send(player, mail);

    const int neverReads = state.accounts.FindByEmail("rin@trovenna.example")->id;
    // One mail a day, from one day to 105 days old. They are sent newest first, so the order of
    // sending is not the order of their times.
    for (int day = 1; day <= 105; ++day) {
        const qint64 time = now - day * 24 * Hour;
        state.mails.Send(neverReads, {EmailType::SYSTEM, "Your stable's daily report",
                                      "All horses were fed and groomed on " + DateOf(time) + ".", time});
    }
}

}  // namespace server
