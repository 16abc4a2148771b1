/*
 * Sends the requests of the race scene. Most go to a fixed endpoint through ServerRequest, with
 * the race's id as the path's segment. GetDataRaceLive needs a key from a file first, and
 * GetRaceProcessByUrl goes straight to WebRequestManager with a complete address.
 */
#include "api/GameplayApiHelper.h"

#include "api/ServerRequest.h"
#include "api/WebRequestManager.h"
#include "engine/Log.h"
#include "engine/World.h"

namespace Trovenna::GameplayApiHelper {

void GetRaceProcessById(const QString& raceId, const CallbackFor<RaceProcess>& callback) {
    ServerRequest(METHODE::GET, API::ApiRaceResultByID, {raceId}).Send(callback);
}

void GetRaceSocketProcessDetailById(const QString& raceId, const CallbackFor<RaceProcess>& callback) {
    ServerRequest(METHODE::GET, API::ApiRaceLiveByID, {raceId}).Send(callback);
}

void GetDataRaceLive(const QString& raceId, const CallbackFor<RaceProcess>& callback) {
    // The file is read at each call, so a changed key counts from the next request on.
    const auto key = Device().files->ReadConfiguration("api_key.txt");
    if (!key) {
        Log::Error("GetDataRaceLive: api_key.txt is missing");
        // Nothing is sent without a key, so the callback has to be ended here.
        return callback.End(RequestEnd::Unnoticed);
    }
    ServerRequest(METHODE::GET, API::ApiGetDataRaceLive, {raceId})
        .ApiKey(QString::fromUtf8(*key).remove(u'\r').remove(u'\n'))
        .Send(callback);
}

void GetRacePrizeById(const QString& raceId, const CallbackFor<RacePrizeRes>& callback) {
    ServerRequest(METHODE::GET, API::ApiRacePrizeByID, {raceId}).Send(callback);
}

// The callback gets the raw bytes and not a RaceProcess, so the caller has to read them.
void GetRaceProcessByUrl(const QString& url, const Callback<bool, const QByteArray&>& callback) {
    Log::Line("GetRaceProcessByUrl " + url);
    WebRequestManager::Instance()->GetText(url, callback);
}

}  // namespace Trovenna::GameplayApiHelper
