/*
 * Queues notices from the server by kind and feeds them to the banner one at a time. The topic
 * handlers read the message body and add to a queue; ShowNext, when the banner is free and the
 * scene allows it, lets the first queue that isn't empty take out its oldest notice and show it.
 * Notices that arrive in other scenes wait in their queues.
 */
#include "realtime/Notifications.h"

#include <ranges>

#include "base/UIExtension.h"
#include "core/GameApp.h"
#include "engine/controls/RichText.h"
#include "engine/data/DescribeRecords.h"
#include "engine/data/Record.h"
#include "realtime/MessageNotificationPanel.h"

using namespace Trovenna;
DESCRIBE_RECORDS(JackpotRaceRewardNofData, NewRecordNofData, GuildNofData)

namespace Trovenna {

namespace {

// The width is also the distance of the scroll on each side, so this text covers 5000 in the time
// that the default width covers 3220, and runs faster.
constexpr double WideText = 2500;

// Players choose the names of horses, races and themselves.
QString TextOf(const NewRecordNofData& notice) {
    // All values go into a single arg call, which replaces the markers in one pass: a horse named
    // "%2" keeps its name. Escape keeps markup in a name from being read as tags.
    return QString(
               "<color=red>%1</color>, owned by <color=#00D2FF>%2</color>, set a new record in the \"<color=#FFAA00>%3</color>\" race. Race type: <b>%4</b> - <b>%5</b> - <b>%6m</b>. Record time: %7")
        .arg(RichText::Escape(notice.horseName), RichText::Escape(notice.ownerName),
             RichText::Escape(notice.raceName), RichText::Escape(notice.raceClass.toUpper()),
             RichText::Escape(notice.raceField.toUpper()), QString::number(notice.raceDistance),
             UIExtension::MilisecondToTimeText(notice.recordTime));
}

QString TextOf(const JackpotRaceRewardNofData& notice) {
    return QString(
               "<color=red>%1</color> of <color=#00D2FF>%2</color> has got jackpot prize in \"<color=#FFAA00>%3</color>\" race")
        .arg(RichText::Escape(notice.horseName), RichText::Escape(notice.ownerName),
             RichText::Escape(notice.raceName));
}

// False without an app or a logged-in player, so a guild id that merely matches an empty profile
// doesn't count.
bool IsForPlayer(const GuildNofData& notice) {
    const GameApp* app = GameApp::Instance();
    return app && app->UserInfomation.id != 0 && app->UserInfomation.guild_id == notice.guildId;
}

bool IsAvailableToShowMessage() {
    const QString scene = World::Current().scenes.Active().Name();
    return scene == "GameStreaming" || scene == "Game" || scene == "Profile" || scene == "MainMenu";
}

void Show(MessageNotificationPanel& banner, const QString& text, double width) {
    // Switched on before Setup, because Setup switches the banner off again during the cooldown;
    // the other way round it would stay up with nothing new to run.
    banner.SetEnablePanel(true);
    banner.Setup(text, World::Current().scenes.IsLoaded("GameStreaming"), true, width);
}

}  // namespace

template <class T>
void Notifications::Add(const T& notice) {
    // Bound by position, so the names here depend on the order of the members of Queue.
    auto& [cap, show, waiting] = std::get<Queue<T>>(m_queues);
    if (waiting.size() > cap) waiting.pop_front();
    waiting.push_back(notice);
}

// The queue must not be empty, since front() has no check of its own. ShowNext makes sure of that
// before it calls a show method.
template <class T>
T Notifications::Take() {
    std::deque<T>& waiting = std::get<Queue<T>>(m_queues).waiting;
    T notice = std::move(waiting.front());
    waiting.pop_front();
    return notice;
}

void Notifications::HandleTopicEvent_NewRecordNotification(const QByteArray& body) {
    // Read from the back, so the last notice of a list is shown first: A, B, C are queued as C, B,
    // A.
    for (const auto& notice : ReadRecord<QList<NewRecordNofData>>(body) | std::views::reverse)
        UpdateNewRecordNotificationQueue(notice);
}

void Notifications::HandleTopicEvent_JackpotNotification(const QByteArray& body) {
    for (const auto& notice : ReadRecord<QList<JackpotRaceRewardNofData>>(body) | std::views::reverse)
        UpdateJackpotNotificationQueue(notice);
}

void Notifications::HandleTopicEvent_GuildNotification(const QByteArray& body) {
    UpdateGuildQueue(ReadRecord<GuildNofData>(body));
}

void Notifications::UpdateNewRecordNotificationQueue(const NewRecordNofData& notice) {
    Add(notice);
}

void Notifications::UpdateJackpotNotificationQueue(const JackpotRaceRewardNofData& notice) {
    Add(notice);
}

void Notifications::UpdateGuildQueue(const GuildNofData& notice) {
    Add(notice);
}

void Notifications::ShowNext(MessageNotificationPanel& banner) {
    // Leaves a running message alone, even if the scene has changed meanwhile.
    if (!banner.CanShow()) return;
    const auto showFrom = [&](const auto& queue) {
        // True means that the queue had a notice, even if its show method then put nothing on the
        // banner.
        if (queue.waiting.empty()) return false;
        (this->*queue.show)(banner);
        return true;
    };
    // The fold stops at the first queue that returns true, so one call takes at most one notice,
    // and earlier queues in m_queues go before later ones.
    const auto showFirst = [&](const auto&... queues) { return (showFrom(queues) || ...); };
    if (!IsAvailableToShowMessage() || !std::apply(showFirst, m_queues)) banner.SetEnablePanel(false);
}

void Notifications::CheckAndShowNewRecordMessage(MessageNotificationPanel& banner) {
    // The notice leaves its queue before the banner is asked, so one that falls into the cooldown
    // isn't shown later.
    Show(banner, TextOf(Take<NewRecordNofData>()), WideText);
}

void Notifications::CheckAndShowJackpotMessage(MessageNotificationPanel& banner) {
    Show(banner, TextOf(Take<JackpotRaceRewardNofData>()),
         MessageNotificationPanel::DEFAULT_WIDTH_FOR_TEXT_NOTICATION);
}

void Notifications::CheckAndShowGuildMessage(MessageNotificationPanel& banner) {
    // Taken out before the check, so a notice for another guild is dropped and the next call moves
    // on.
    if (const GuildNofData notice = Take<GuildNofData>(); IsForPlayer(notice))
        Show(banner, notice.body, WideText);
}

}  // namespace Trovenna
