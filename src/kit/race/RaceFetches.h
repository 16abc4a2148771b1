#pragma once

#include <map>

#include "api/records/RaceRecords.h"
#include "kit/Reading.h"

namespace Trovenna {

/// Fetches the races that pushes have named, without a word when that fails. Of each race only the latest
/// answer counts.
class RaceFetches {
public:
    explicit RaceFetches(Referable* owner) : m_owner(owner) {}

    void Fetch(int raceId, std::function<void(RaceDetailData&)> got);
    void Drop(int raceId);
    void DropAll();

private:
    Referable* m_owner;
    std::map<int, Reading> m_readings;
};

}  // namespace Trovenna
