#pragma once

#include "api/records/RaceRecords.h"
#include "core/Messages.h"

/// From the menu to a race that the player wants to watch.
namespace Trovenna::WayToCourse {

/// The race was cancelled, or it runs and would be over before its scene has loaded.
bool IsTooLate(const QString& status, qint64 endAt);
void TellTooLate(const Callback<>& onOK = {});

/// `backToList` leads back to the list by which the player comes, if there is one: see WaysBack.
void Enter(std::shared_ptr<RaceDetailData> race, std::function<void()> backToList = {});

}  // namespace Trovenna::WayToCourse
