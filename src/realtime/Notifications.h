#pragma once

#include <QString>
#include <deque>
#include <tuple>

namespace Trovenna {

class MessageNotificationPanel;

/// A horse has won a race's jackpot.
struct JackpotRaceRewardNofData {
    QString horseName;
    QString ownerName;
    QString raceName;
};

/// A horse was faster than any before on this course.
struct NewRecordNofData {
    QString horseName;
    QString ownerName;
    QString raceName;
    QString raceClass;
    QString raceField;
    int raceDistance = 0;  // metres
    float recordTime = 0;  // milliseconds
};

/// News for the members of one guild.
struct GuildNofData {
    int guildId = 0;
    QString nameLevel;
    QString title;
    QString body;
};

/// Notices on their way to the banner. It shows one at a time: new records first, then jackpots, then guild
/// news.
class Notifications {
public:
    static constexpr std::size_t MAX_NEW_RECORD_NOF_QUEUE_LENGTH = 1000;
    static constexpr std::size_t MAX_JACPOT_NOF_QUEUE_LENGTH = 1000000;
    static constexpr std::size_t MAX_COMMON_QUEUE_LENGTH = 1000;

    // Each queues what a message of its topic tells, the last notice first.
    void HandleTopicEvent_NewRecordNotification(const QByteArray& body);
    void HandleTopicEvent_JackpotNotification(const QByteArray& body);
    void HandleTopicEvent_GuildNotification(const QByteArray& body);

    void UpdateNewRecordNotificationQueue(const NewRecordNofData& notice);
    void UpdateJackpotNotificationQueue(const JackpotRaceRewardNofData& notice);
    void UpdateGuildQueue(const GuildNofData& notice);

    /// Once a frame: shows the next notice when the banner is free and the scene has room for it.
    void ShowNext(MessageNotificationPanel& banner);

private:
    /// The notices of one kind that wait.
    template <class T>
    struct Queue {
        Queue(std::size_t cap, void (Notifications::*show)(MessageNotificationPanel&))
            : cap(cap), show(show) {}

        std::size_t cap;
        void (Notifications::*show)(MessageNotificationPanel&);  // takes the oldest
        std::deque<T> waiting;
    };

    template <class T>
    void Add(const T& notice);
    template <class T>
    T Take();

    void CheckAndShowNewRecordMessage(MessageNotificationPanel& banner);
    void CheckAndShowJackpotMessage(MessageNotificationPanel& banner);
    void CheckAndShowGuildMessage(MessageNotificationPanel& banner);

    // Every kind, in the order in which they are shown.
    std::tuple<Queue<NewRecordNofData>, Queue<JackpotRaceRewardNofData>, Queue<GuildNofData>> m_queues{
        {MAX_NEW_RECORD_NOF_QUEUE_LENGTH, &Notifications::CheckAndShowNewRecordMessage},
        {MAX_JACPOT_NOF_QUEUE_LENGTH, &Notifications::CheckAndShowJackpotMessage},
        {MAX_COMMON_QUEUE_LENGTH, &Notifications::CheckAndShowGuildMessage}};
};

}  // namespace Trovenna
