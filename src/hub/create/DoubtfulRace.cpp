/*
 * Searches the server's race lists for a race whose creation went unanswered. LookFor fixes the
 * name, the player and the earliest opening at the time of the press. Search turns them into a
 * Truth that reads the open races first and, if the race isn't among them, the closed ones.
 */
#include "hub/create/DoubtfulRace.h"

#include "api/NetworkManager.h"
#include "base/RaceStatus.h"
#include "core/GameServerTime.h"
#include "core/Messages.h"
#include "engine/controls/RichText.h"

namespace Trovenna {

namespace {

constexpr qint64 Minute = 60'000;  // an opening is picked by the minute

struct Search {
    Referable* owner;
    DoubtfulRace::List list;
    QString name;
    qint64 earliest;  ///< that it opens, in the server's time: as wanted, but not before the press
    int player;
    std::function<void()> stands;
    std::shared_ptr<bool> isFound = std::make_shared<bool>();  ///< it is told once, however often it is read

    bool IsIt(const Record& race) const {
        // The upper bound moves with each read. With no opening picked, a press at 12:00:30 and a
        // read at 12:05:00, openings from 11:59:30 to 12:06:00 match; for one picked at 18:00 it
        // is 17:59 to 18:01.
        const qint64 latest = std::max(earliest, GameServerTime::Instance()->Milliseconds());
        return race.author.id == player && race.name.trimmed() == name &&
               race.public_at >= earliest - Minute && race.public_at <= latest + Minute;
    }
    Truth Among(const QString& status) const {
        const ParameterTable query{{"limit", 50}, {"page", 1}, {"status", status}, {"search", name}};
        // The Search made in LookFor is a temporary, so the lambda takes a copy of it. The copies
        // still share isFound through its pointer.
        const auto take = [=, *this](const RaceListData& page) {
            const bool isThere = std::ranges::any_of(page.records, std::bind_front(&Search::IsIt, this));
            if (isThere && !std::exchange(*isFound, true)) stands();
            // A race may have filled up and closed before it is looked for. The read of the closed
            // races has no further step, which ends the chain.
            const bool mayBeFull = !isThere && status == RaceStatus::OPEN;
            return mayBeFull ? Among(RaceStatus::CLOSE) : Truth();
        };
        return Truth(owner, std::bind_front(list, query), take);
    }
};

}  // namespace

Truth DoubtfulRace::LookFor(Referable* owner, const List& list, const CreateRaceSettings& race,
                            const std::function<void()>& stands) {
    const QDateTime opening = QDateTime::fromString(race.race_open_at.value_or(""), Qt::ISODateWithMs);
    const qint64 now = GameServerTime::Instance()->Milliseconds();
    // A picked moment that has passed counts as now: picked 11:50 and pressed 12:00 gives 12:00.
    // So does an empty text, which makes an invalid date.
    const qint64 earliest = opening.isValid() ? std::max(now, opening.toMSecsSinceEpoch()) : now;
    const int player = NetworkManager::Instance()->UserInfo().user_id;
    return Search{owner, list, race.name->trimmed(), earliest, player, stands}.Among(RaceStatus::OPEN);
}

void DoubtfulRace::TellThatItStands(const QString& name) {
    ShowFinding("Your race " + RichText::Escape(name) + " has been created after all.");
}

}  // namespace Trovenna
