#include "hub/create/DoubtfulRace.h"

#include "api/NetworkManager.h"
#include "base/RaceStatus.h"
#include "core/Messages.h"
#include "engine/controls/RichText.h"

namespace Trovenna {

void DoubtfulRace::LookFor(const List& list, const QString& name, qint64 since,
                           const std::function<void()>& stands, const std::function<void()>& missing) {
    constexpr qint64 Minute = 60'000;  // an opening is picked by the minute
    m_name = name.trimmed();
    m_list = list;
    m_isIt = [=, name = m_name, player = NetworkManager::Instance()->UserInfo().user_id](const Record& race) {
        return race.author.id == player && race.name.trimmed() == name && race.public_at >= since - Minute;
    };
    m_stands = stands;
    Look(RaceStatus::OPEN, stands, missing);
}

void DoubtfulRace::BeforeCreating(const QString& name, const std::function<void()>& create) {
    if (m_name.isEmpty()) return create();
    const auto tell = [=, this, old = m_name] {
        ShowMessage("Information", "Your race " + RichText::Escape(old) + " has been created after all.",
                    {m_owner, create});
    };
    Look(RaceStatus::OPEN, m_name == name.trimmed() ? m_stands : tell, create);
}

void DoubtfulRace::Forget() {
    m_reading.Drop();
    m_name.clear();
}

void DoubtfulRace::Look(const QString& status, const std::function<void()>& stands,
                        const std::function<void()>& missing) {
    const auto take = [=, this](const RaceListData& page) {
        const bool isThere = std::ranges::any_of(page.records, m_isIt);
        if (!isThere && status == RaceStatus::OPEN)
            return Look(RaceStatus::CLOSE, stands, missing);  // it may be full
        m_name.clear();
        isThere ? stands() : missing();
    };
    m_list({{"limit", 50}, {"page", 1}, {"status", status}, {"search", m_name}},
           m_reading.Into(m_owner->IsActive() ? Reading::Covered : Reading::Quiet, take));
}

}  // namespace Trovenna
