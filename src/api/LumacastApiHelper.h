#pragma once

#include "api/RequestCallback.h"

/// Requests about the adverts of the partner.
namespace Trovenna::LumacastApiHelper {

void GetTrackView(const RequestCallback& callback);
void IncrementView(const RequestCallback& callback);
void GetRewardBoosters(const RequestCallback& callback);
void UpdateAdRequired(const RequestCallback& callback);

}  // namespace Trovenna::LumacastApiHelper
