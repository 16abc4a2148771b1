/*
 * Sends the advert requests, which take nothing from the caller but the callback, so only the
 * method and the path tell them apart.
 */
#include "api/LumacastApiHelper.h"

#include "api/ServerRequest.h"

namespace Trovenna::LumacastApiHelper {

void GetTrackView(const CallbackFor<DailyTrackViewWrappedResponse>& callback) {
    // A POST in spite of its name, unlike GetRewardBoosters, which is a GET.
    ServerRequest(METHODE::POST, API::ApiLumacastTrackView).Send(callback);
}

void IncrementView(const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiLumacastIncrementView).Send(callback);
}

void GetRewardBoosters(const CallbackFor<RewardBoosterDataWrapper>& callback) {
    ServerRequest(METHODE::GET, API::ApiLumacastRewardBoosters).Send(callback);
}

void UpdateAdRequired(const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiLumacastUpdateAdRequired).Send(callback);
}

}  // namespace Trovenna::LumacastApiHelper
