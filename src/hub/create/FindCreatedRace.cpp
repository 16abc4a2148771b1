/*
 * Looks once through the first page of open races, up to 50, for one of this player that bears the
 * name and doesn't open too early, and hands the outcome to known. A read that fails is reported
 * as false too, so false doesn't prove that there is no such race.
 */
#include "hub/create/FindCreatedRace.h"

#include "api/NetworkManager.h"
#include "base/RaceStatus.h"
#include "kit/Reading.h"

namespace Trovenna {

void FindCreatedRace(
    Component* owner,
    const std::function<void(const ParameterTable&, const CallbackFor<RaceListResponse>&)>& list,
    const QString& name, qint64 since, const std::function<void(bool stands)>& known) {
    constexpr qint64 Minute = 60'000;  // an opening is picked by the minute
    const auto isIt = [=, player = NetworkManager::Instance()->UserInfo().user_id](const Record& race) {
        // With since at 12:00:40, an opening at 12:00:00 still counts, and one at 11:59:30
        // doesn't.
        return race.author.id == player && race.name == name.trimmed() && race.public_at >= since - Minute;
    };
    const auto look = [=](const RaceListData& page) { known(std::ranges::any_of(page.records, isIt)); };
    list({{"limit", 50}, {"page", 1}, {"status", RaceStatus::OPEN}, {"search", name.trimmed()}},
         Read(owner, owner->IsActive() ? Reading::Covered : Reading::Quiet, look, [known] { known(false); }));
}

}  // namespace Trovenna
