#pragma once

#include "api/RequestCallback.h"
#include "api/records/RaceProcessRecords.h"

/// Requests of the race scene.
namespace Trovenna::GameplayApiHelper {

void GetRaceProcessById(const QString& raceId, const CallbackFor<RaceProcess>& callback);
void GetRaceSocketProcessDetailById(const QString& raceId, const CallbackFor<RaceProcess>& callback);
/// For broadcasts, which have a key of their own in the installation's configuration folder.
void GetDataRaceLive(const QString& raceId, const CallbackFor<RaceProcess>& callback);
void GetRacePrizeById(const QString& raceId, const CallbackFor<RacePrizeRes>& callback);
/// The steps of a race from the address that the server gave.
void GetRaceProcessByUrl(const QString& url, const Callback<bool, const QByteArray&>& callback);

}  // namespace Trovenna::GameplayApiHelper
