/*
 * Hands out the advert player's script and decides which advert it gets next. A first visit
 * creates a random id and ties it to the account last noticed; later requests are recognised by
 * that id in their cookie, which leads to the account and its count for the day. The ids, the turn
 * of the campaigns and the pending fate live in memory only, while the counts come from the game's
 * state.
 */
#include "server/messaging/AdvertPartner.h"

#include <QJsonDocument>
#include <QJsonObject>
#include <QRegularExpression>
#include <QUuid>

#include "server/messaging/PlayerScript.h"

namespace server {

namespace {

constexpr char PlayerPath[] = "/advert-partner/player.js";

struct Campaign {
    // Both picture paths are relative to "pictures/", which NextAdvert puts in front.
    const char *id, *title, *slogan, *backdrop, *hero;
    int duration = 6;  // in seconds
};
constexpr Campaign Campaigns[] = {
    {"oats", "Golden Oats", "The breakfast of champions.", "courses/TOKYO.jpg", "horses/horse_3.png"},
    {"nights", "Seoul by Night", "Racing under a thousand lights.", "courses/SEOUL_NIGHT.jpg",
     "horses/horse_7.png"},
    {"shoes", "Feather Shoes", "So light that hooves forget them.", "courses/SEOUL.jpg",
     "horses/horse_10.png"},
};
constexpr Campaign NoneLeft{"",
                            "All watched",
                            "There are no more ads today. Come back tomorrow!",
                            "courses/TOKYO_NIGHT.jpg",
                            "horses/horse_3.png",
                            0};

Answer Tell(const QJsonObject& fields) {
    return {200, QJsonDocument(fields).toJson(QJsonDocument::Compact)};
}

QString CookieOf(const Request& request) {
    // The name must stand at the start or after a semicolon, so "a=1; visitor=3f" gives "3f" while
    // "lastvisitor=3f" gives nothing. Without a match the result is empty, which PlayerOf turns
    // into 0.
    static const QRegularExpression visitor("(?:^|; *)visitor=([0-9a-f]+)");
    return visitor.match(QString::fromLatin1(request.headers.value("cookie"))).captured(1);
}

Answer ServePlayer(const Request&) {
    return {200, PlayerScript, "text/javascript; charset=utf-8"};
}

}  // namespace

void AdvertPartner::AddEndpoints(Router& rest) {
    rest.Add({
        {"GET", PlayerPath, ServePlayer, Access::Anyone},
        {"POST", "/advert-partner/visit", [this](const Request& request) { return Visit(request); },
         Access::Anyone},
        {"GET", "/advert-partner/counts", [this](const Request& request) { return Counts(request); },
         Access::Anyone},
        {"POST", "/advert-partner/next", [this](const Request& request) { return NextAdvert(request); },
         Access::Anyone},
    });
}

void AdvertPartner::Doom(const QString& fate) {
    if (!QStringList{"fail", "hang", "reject", "pending"}.contains(fate))
        throw Refusal{400, "There is no such fate."};
    // "hang" is never stored as a fate: it holds back the player script itself. The other three
    // wait in m_fate until NextAdvert passes one on, and a later order overwrites one still
    // waiting.
    if (fate == "hang")
        m_faults.Force({.path = PlayerPath, .delay = 10 * 60'000});
    else
        m_fate = fate;
}

int AdvertPartner::PlayerOf(const Request& request) const {
    return m_visitors.value(CookieOf(request));
}

Answer AdvertPartner::Visit(const Request& request) {
    QString visitor = CookieOf(request);
    // This holds for an unknown id and also for one tied to account 0. Somebody who came before
    // any player was noticed thus gets a fresh id, and perhaps an account, on the next visit.
    // Either way the id is in m_visitors when the answer looks it up.
    if (PlayerOf(request) == 0) {
        visitor = QUuid::createUuid().toString(QUuid::Id128);
        m_visitors.insert(visitor, m_lastPlayer);
    }
    return Tell({{"visitor", visitor}, {"hasUser", m_visitors[visitor] != 0}});
}

Answer AdvertPartner::Counts(const Request& request) {
    const int player = PlayerOf(request);
    // A stranger asks as account 0. With no row for it the day is empty, so the answer shows 0
    // viewed and 5 remaining.
    const int watched = m_game.state.adverts.DayOf(player, m_game.clock.Now()).paid;
    return Tell({{"loggedIn", player != 0},
                 {"dailyLimit", Adverts::DailyLimit},
                 {"adViewsToday", watched},
                 {"remainingViews", Adverts::DailyLimit - watched}});
}

/// After the last one that pays, adverts play only for players who can't go on without one.
bool AdvertPartner::HasNoneLeft(int player) const {
    Adverts& adverts = m_game.state.adverts;
    const qint64 now = m_game.clock.Now();
    // A stranger never runs out. A player with 5 paid adverts does, unless today's duty is still
    // open or the account has the claim duty, which no watching ends.
    return player != 0 && adverts.DayOf(player, now).paid >= Adverts::DailyLimit &&
           !adverts.Owes(player, now);
}

Answer AdvertPartner::NextAdvert(const Request& request) {
    const bool isLast = HasNoneLeft(PlayerOf(request));
    // The turn is shared by all visitors: plays 0, 1, 2 and 3 show oats, nights, shoes and oats
    // again. NoneLeft doesn't move it on. It doesn't use up the fate either, which stays for the
    // next real advert and is cleared once handed out.
    const Campaign& campaign = isLast ? NoneLeft : Campaigns[std::size_t(m_played++) % std::size(Campaigns)];
    return Tell({{"campaignId", campaign.id},
                 {"title", campaign.title},
                 {"slogan", campaign.slogan},
                 {"backdrop", m_game.files.AddressOf(QString("pictures/") + campaign.backdrop)},
                 {"hero", m_game.files.AddressOf(QString("pictures/") + campaign.hero)},
                 {"duration", campaign.duration},
                 {"fate", isLast ? QString() : std::exchange(m_fate, {})}});
}

}  // namespace server
