#pragma once

#include "api/RequestCallback.h"
#include "api/records/AccountRecords.h"

/// Requests of the start-up, all without the headers of a signed-in player.
namespace Trovenna::SplashApiHelper {

void CheckVersion(const QString& platform, const QString& version,
                  const CallbackFor<VersionResponse>& callback);
void GetAssetbundle(const QString& platform, const CallbackFor<GetAssetBundleResponse>& callback);
/// The list of bundle versions; (false, "") at once where there is none.
void GetAssetBundleVersion(const Callback<bool, const QByteArray&>& callback);

}  // namespace Trovenna::SplashApiHelper
