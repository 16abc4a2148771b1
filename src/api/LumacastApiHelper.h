#pragma once

#include "api/RequestCallback.h"
#include "api/records/AdvertRecords.h"

/// Requests about the adverts of the partner.
namespace Trovenna::LumacastApiHelper {

void GetTrackView(const CallbackFor<DailyTrackViewWrappedResponse>& callback);
void IncrementView(const RequestCallback& callback);
void GetRewardBoosters(const CallbackFor<RewardBoosterDataWrapper>& callback);
void UpdateAdRequired(const RequestCallback& callback);

}  // namespace Trovenna::LumacastApiHelper
