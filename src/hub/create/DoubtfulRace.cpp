#include "hub/create/DoubtfulRace.h"

#include "api/NetworkManager.h"
#include "base/RaceStatus.h"
#include "kit/Reading.h"

namespace Trovenna {

void DoubtfulRace::LookFor(Component* owner, const List& list, const QString& name, qint64 since,
                           const std::function<void(bool stands)>& known) {
    constexpr qint64 Minute = 60'000;  // an opening is picked by the minute
    const auto isIt = [=, player = NetworkManager::Instance()->UserInfo().user_id](const Record& race) {
        return race.author.id == player && race.name == name.trimmed() && race.public_at >= since - Minute;
    };
    const auto take = [=, this](const RaceListData& page) {
        m_look = {};
        known(std::ranges::any_of(page.records, isIt));
    };
    m_look = [=] {
        list({{"limit", 50}, {"page", 1}, {"status", RaceStatus::OPEN}, {"search", name.trimmed()}},
             Read(owner, owner->IsActive() ? Reading::Covered : Reading::Quiet, take));
    };
    LookAgain();
}

bool DoubtfulRace::LookAgain() {
    if (const auto look = m_look) look();
    return bool(m_look);
}

}  // namespace Trovenna
