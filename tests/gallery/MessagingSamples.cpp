// The mailbox, push messages and adverts.
#include "engine/controls/WebPage.h"
#include "engine/data/Record.h"
#include "gallery/SignIn.h"
#include "kit/Navigation.h"
#include "messaging/adverts/RewardCollectionPopupUI.h"
#include "messaging/mail/EmailUiElement.h"
#include "messaging/push/PushNotificationPopup.h"
#include "routes/MessagingRoutes.h"
#include "support/PopupButton.h"

using namespace Trovenna;

namespace {

// The number in double brackets is a time in Unix seconds. Other samples cut the text at 21, just
// after the t of "the", and put a T in front to get "The night courses". Changing the opening
// words means changing that number too.
const QString LongText =
    "From [[1700086400]] the night courses of Tokyo and Seoul are lit with a thousand lanterns. Every finish counts towards the festival's ranking, and the ten best stables are invited to the final.\n"
    "The programme: https://trovenna.example/festival";

void Tap(TestGame& game, const QString& button) {
    Player::Press(button);
    game.Run(1);
}

// Mails differ by id: odd ones have the long text, 0 and 1 carry rewards, those above 2 are seen,
// and 3 has a title of 121 letters. Each is 30000 seconds older than the one before.
void OpenMailbox(TestGame& game, int count) {
    QList<EmailRecord> mails;
    for (int id = 0; id < count; ++id)
        mails << EmailRecord{.content = id % 2 ? LongText : "Blue Comet came in at place 1 of 12.",
                             .id = id,
                             .items = id < 2 ? QList<Reward>{{120, "ORVA"}, {40, "TALIN"}} : QList<Reward>(),
                             .seen = id > 2,
                             .title = id == 3  ? "T" + LongText.mid(21, 120)
                                      : id % 2 ? "The Lantern Festival"
                                               : "Result: Maple Stakes",
                             .created = UnixSeconds(1700000000 - id * 30000)};
    Gallery::SignIn(game);
    // For ten mails count / 3 is 3, which matches the unseen ones, ids 0 to 2.
    game.http->Always("/user/notifications", 200,
                      WriteRecord(MailBoxResponse{200, {mails, 10, 1, 0, count / 3}}));
    game.http->Always("/read", 200, "{}");
    // An empty mailbox sets no unread numbers here. The 150 tries a badge with three digits.
    if (count > 0)
        game.http->Always("/user/notifications/unread", 200,
                          WriteRecord(MailBoxUnread{200, {{3, "RACE"}, {150, "SYSTEM"}}}));
    Tap(game, "m_btnEmail");
}

void Notify(TestGame& game) {
    Gallery::SignIn(game);
    OpenPopup(ScreenIds::PushNotificationPopup, std::make_shared<PushNotificationPopupProperties>(
                                                    "The Lantern Festival begins", "T" + LongText.mid(21)));
}

void OpenAdvert(TestGame& game) {
    Gallery::SignIn(game);
    OpenPopup(ScreenIds::LumacastAdPopup, std::make_shared<LumacastAdPopupProperties>());
    game.Run(1);
}

// Opens the page of rewards without watching anything; Watch goes on from here.
void Preview(TestGame& game) {
    Gallery::SignIn(game);
    // The last booster gives only its first value and leaves the rest at their defaults, to show
    // an entry without name or picture.
    const RewardBoosterDataWrapper boosters{
        {{3, "", {"Plain Carrot", PictureAddress("items/CARROT.png")}},
         {1, "", {"Plain Speed Tonic", PictureAddress("items/SPEED_TONIC.png")}},
         {12}}};
    game.http->Always("/lumacast/reward-boosters", 200, WriteRecord(boosters));
    Tap(game, "m_btnWatchAndEarn");
}

// Plays the part of the advert's web page: it opens the page and posts the messages that the page
// would send.
void Watch(TestGame& game, const QString& event) {
    Preview(game);
    Tap(game, "_btnCollect");
    // Refuses to count the view, and must be set before the events are posted. "adCompleted" then
    // shows the refusal.
    game.http->Always("/lumacast/increment-view", 400, "{}");
    auto& page = Player::On<WebPage>("_webView");
    // The remaining views are posted before the event, so that the event meets a player who is
    // logged in and below the daily limit.
    page.Post(R"({"event":"remainingViews","data":{"loggedIn":true,"dailyLimit":5,"adViewsToday":1}})");
    page.Post(R"({"event":")" + event + R"("})");
}

Samples MessagingSamples() {
    return {
        {"messaging-mailbox",
         [](TestGame& game) {
             OpenMailbox(game, 10);
             // Index 1 is the mail with id 1, which has the long text, a reward and no seen mark.
             Player::On<Rows<EmailUiElement>>("_emailElements").At(1)->_btnClickToCheck.Press();
         }},
        {"messaging-mailbox-empty", [](TestGame& game) { OpenMailbox(game, 0); }},
        {"messaging-push", Notify},
        {"messaging-push-open", [](TestGame& game) { Notify(game), Tap(game, "btnClick"); }},
        {"messaging-advert-loading", OpenAdvert},
        {"messaging-advert-leave",
         [](TestGame& game) {
             // The advert has to be open before its close button can be found.
             OpenAdvert(game), PopupButton(ScreenIds::LumacastAdPopup, "_btnClose").Press();
         }},
        {"messaging-earn-preview", Preview},
        {"messaging-earn-failed", [](TestGame& game) { Watch(game, "adError"); }},
        {"messaging-earn-refused", [](TestGame& game) { Watch(game, "adCompleted"); }},
    };
}

const Gallery::Room messagingRoom(MessagingSamples);

}  // namespace
