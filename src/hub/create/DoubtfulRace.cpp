#include "hub/create/DoubtfulRace.h"

#include "api/NetworkManager.h"
#include "base/RaceStatus.h"
#include "core/Messages.h"
#include "engine/controls/RichText.h"

namespace Trovenna {

namespace {

constexpr qint64 Minute = 60'000;  // an opening is picked by the minute

struct Search {
    Referable* owner;
    DoubtfulRace::List list;
    QString name;
    qint64 since;
    int player;
    std::function<void()> stands;
    std::shared_ptr<bool> isFound = std::make_shared<bool>();  ///< it is told once, however often it is read

    bool IsIt(const Record& race) const {
        return race.author.id == player && race.name.trimmed() == name && race.public_at >= since - Minute;
    }
    Truth Among(const QString& status) const {
        const ParameterTable query{{"limit", 50}, {"page", 1}, {"status", status}, {"search", name}};
        const auto take = [=, *this](const RaceListData& page) {
            const bool isThere = std::ranges::any_of(page.records, std::bind_front(&Search::IsIt, this));
            if (isThere && !std::exchange(*isFound, true)) stands();
            const bool mayBeFull = !isThere && status == RaceStatus::OPEN;
            return mayBeFull ? Among(RaceStatus::CLOSE) : Truth();
        };
        return Truth(owner, std::bind_front(list, query), take);
    }
};

}  // namespace

Truth DoubtfulRace::LookFor(Referable* owner, const List& list, const QString& name, qint64 since,
                            const std::function<void()>& stands) {
    const int player = NetworkManager::Instance()->UserInfo().user_id;
    return Search{owner, list, name.trimmed(), since, player, stands}.Among(RaceStatus::OPEN);
}

void DoubtfulRace::TellThatItStands(const QString& name) {
    ShowMessage("Information", "Your race " + RichText::Escape(name) + " has been created after all.");
}

}  // namespace Trovenna
