#pragma once

#include "api/RequestCallback.h"

/// Requests of the start-up, all without the headers of a signed-in player.
namespace Trovenna::SplashApiHelper {

/// VersionResponse
void CheckVersion(const QString& platform, const QString& version, const RequestCallback& callback);
/// GetAssetBundleResponse
void GetAssetbundle(const QString& platform, const RequestCallback& callback);
/// The list of bundle versions; (false, "") at once where there is none.
void GetAssetBundleVersion(const Callback<bool, const QByteArray&>& callback);

}  // namespace Trovenna::SplashApiHelper
