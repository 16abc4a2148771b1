#pragma once

#include "api/records/RaceRecords.h"
#include "engine/data/ParameterTable.h"
#include "engine/objects/Component.h"
#include "kit/Reading.h"

namespace Trovenna {

/// A race whose creation got no answer. It may stand all the same, and created again it would be paid twice.
class DoubtfulRace {
public:
    using List = std::function<void(const ParameterTable&, const CallbackFor<RaceListResponse>&)>;

    explicit DoubtfulRace(Component* owner) : m_owner(owner), m_reading(owner) {}

    /// Looks for it in the lists of such races. Where the owner is in sight the screen is covered meanwhile.
    /// `since` is the server's time when the player wanted the race: an earlier one of the same name is
    /// another. Until the lists have been read, neither `stands` nor `missing` runs.
    void LookFor(const List& list, const QString& name, qint64 since, const std::function<void()>& stands,
                 const std::function<void()>& missing);

    /// Runs `create` for a race of this name: at once or, while one is in doubt, when that is missing.
    /// Whoever wants another race now is told first that it stands.
    void BeforeCreating(const QString& name, const std::function<void()>& create);

    void Forget();

private:
    void Look(const QString& status, const std::function<void()>& stands,
              const std::function<void()>& missing);

    Component* m_owner;
    Reading m_reading;
    QString m_name;  ///< none when there is no doubt
    List m_list;
    std::function<bool(const Record&)> m_isIt;
    std::function<void()> m_stands;
};

}  // namespace Trovenna
