/*
 * Turns a server record into the mail that the mailbox shows, and keeps its read and claimed
 * marks. The text is cut to its greatest length first and gets its dates afterwards, so the
 * finished text can be longer than that limit.
 */
#include "messaging/mail/Email.h"

#include <QRegularExpression>

#include "base/DateTimeUtils.h"
#include "engine/Log.h"

namespace Trovenna {

namespace {

constexpr qsizetype LongestMail = 20'000;
constexpr qint64 LatestTime = 253'402'214'400;  // years have four digits until then, in every time zone

QString WithDates(const QString& text) {
    static const QRegularExpression placeholder(R"(\[\[([0-9]+)\]\])");
    QString dated;
    qsizetype done = 0;
    for (const QRegularExpressionMatch& match : placeholder.globalMatch(text)) {
        bool isNumber = false;
        const qint64 seconds = match.captured(1).toLongLong(&isNumber);
        // Digits too many for 64 bits make isNumber false. Since `done` stays where it was, a
        // skipped placeholder is copied unchanged with the next piece of text.
        if (!isNumber || seconds > LatestTime) continue;
        dated +=
            text.mid(done, match.capturedStart() - done) + DateTimeUtils::GetDateTime(UnixSeconds(seconds));
        done = match.capturedEnd();
    }
    return dated + text.mid(done);
}

}  // namespace

Email::Email(const EmailRecord& record)
    : Id(record.id),
      Title(record.title),
      Content(WithDates(record.content.left(LongestMail))),
      IsRead(record.seen),
      IsClaimReward(record.claimed),
      Items(record.items),
      CreateTime(DateTimeUtils::GetDateTime(record.created)) {}

Email::Email(int id, const QString& icon, const QString& title, const QString& content, bool isRead,
             bool isClaimReward)
    : Id(id), Icon(icon), Title(title), Content(content), IsRead(isRead), IsClaimReward(isClaimReward) {}

void Email::ClaimReward() {
    // The exchange returns the earlier mark, so claiming twice writes one line to the log.
    if (!std::exchange(IsClaimReward, true))
        engine::Log::Line(QString("Claimed the reward of mail %1").arg(Id));
}

}  // namespace Trovenna
