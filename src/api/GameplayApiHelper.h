#pragma once

#include "api/RequestCallback.h"

/// Requests of the race scene.
namespace Trovenna::GameplayApiHelper {

/// RaceProcess
void GetRaceProcessById(const QString& raceId, const RequestCallback& callback);
/// RaceProcess
void GetRaceSocketProcessDetailById(const QString& raceId, const RequestCallback& callback);
/// RaceProcess. For broadcasts, which have a key of their own in the installation's configuration folder.
void GetDataRaceLive(const QString& raceId, const RequestCallback& callback);
/// RacePrizeRes
void GetRacePrizeById(const QString& raceId, const RequestCallback& callback);
/// The steps of a race from the address that the server gave.
void GetRaceProcessByUrl(const QString& url, const Callback<bool, const QByteArray&>& callback);

}  // namespace Trovenna::GameplayApiHelper
