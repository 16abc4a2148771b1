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

constexpr double WideText = 2500;

template <class T>
void AddUnderCap(std::deque<T>& queue, const T& notice, std::size_t cap) {
    if (queue.size() > cap) queue.pop_front();
    queue.push_back(notice);
}

template <class T>
T Take(std::deque<T>& queue) {
    T notice = std::move(queue.front());
    queue.pop_front();
    return notice;
}

// Players choose the names of horses, races and themselves.
QString TextOf(const NewRecordNofData& notice) {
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

bool IsForPlayer(const GuildNofData& notice) {
    const GameApp* app = GameApp::Instance();
    return app && app->UserInfomation.id != 0 && app->UserInfomation.guild_id == notice.guildId;
}

bool IsAvailableToShowMessage() {
    const QString scene = World::Current().scenes.Active().Name();
    return scene == "GameStreaming" || scene == "Game" || scene == "Profile" || scene == "MainMenu";
}

void Show(MessageNotificationPanel& banner, const QString& text, double width) {
    banner.SetEnablePanel(true);
    banner.Setup(text, World::Current().scenes.IsLoaded("GameStreaming"), true, width);
}

}  // namespace

void Notifications::HandleTopicEvent_NewRecordNotification(const QByteArray& body) {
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
    AddUnderCap(_newRecordNotificationQueue, notice, MAX_NEW_RECORD_NOF_QUEUE_LENGTH);
}

void Notifications::UpdateJackpotNotificationQueue(const JackpotRaceRewardNofData& notice) {
    AddUnderCap(_jackpotNotificationQueue, notice, MAX_JACPOT_NOF_QUEUE_LENGTH);
}

void Notifications::UpdateGuildQueue(const GuildNofData& notice) {
    AddUnderCap(_guildNotificationQueue, notice, MAX_COMMON_QUEUE_LENGTH);
}

bool Notifications::IsEmpty() const {
    return _newRecordNotificationQueue.empty() && _jackpotNotificationQueue.empty() &&
           _guildNotificationQueue.empty();
}

void Notifications::ShowNext(MessageNotificationPanel& banner) {
    if (!banner.CanShow()) return;
    if (IsEmpty() || !IsAvailableToShowMessage())
        banner.SetEnablePanel(false);
    else if (!_newRecordNotificationQueue.empty())
        CheckAndShowNewRecordMessage(banner);
    else if (!_jackpotNotificationQueue.empty())
        CheckAndShowJackpotMessage(banner);
    else
        CheckAndShowGuildMessage(banner);
}

void Notifications::CheckAndShowNewRecordMessage(MessageNotificationPanel& banner) {
    Show(banner, TextOf(Take(_newRecordNotificationQueue)), WideText);
}

void Notifications::CheckAndShowJackpotMessage(MessageNotificationPanel& banner) {
    Show(banner, TextOf(Take(_jackpotNotificationQueue)),
         MessageNotificationPanel::DEFAULT_WIDTH_FOR_TEXT_NOTICATION);
}

void Notifications::CheckAndShowGuildMessage(MessageNotificationPanel& banner) {
    if (const GuildNofData notice = Take(_guildNotificationQueue); IsForPlayer(notice))
        Show(banner, notice.body, WideText);
}

}  // namespace Trovenna
