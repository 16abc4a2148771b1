#pragma once

#include "content/bundles/AssetBundle.h"
#include "engine/time/Async.h"

namespace Trovenna {
using namespace engine;

/// Fetches bundles by name. Each version is downloaded once and then comes from the device's own files, but
/// only while the preferences say that this very version arrived whole; any other copy is thrown away and
/// fetched again. What the server sends in vain ten times isn't asked for again before the next start.
class DLCManager {
public:
    using Bundle = std::optional<AssetBundle>;

    static void AddDicCachedUrl(const QString& name, const QString& url) { s_sources[name] = {url}; }
    static QString GetUrl(const QString& name) { return s_sources.value(name).url; }
    static bool IsGivenUp(const QString& name);

    /// The bundle in the version with this hash; none when it can't be had.
    static Async<Bundle> LoadAssetBundleAsync(QString name, QString hash);

    static QString VersionToHash(int version);
    static QString GetVersionKey(const QString& name) { return "ab_version_" + name; }
    static QString GetLocalHash(const QString& name);  ///< empty when no version is recorded
    static void SaveLocalHash(const QString& name, const QString& hash);
    static void ClearLocalHash(const QString& name);

    // One version of what an address holds, in the device's files.
    static Bundle LoadFromCache(const QString& url, const QString& hash);  ///< none unless it is there, whole
    static void ClearCache(const QString& url, const QString& hash);
    static Async<Bundle> DownloadAndCache(QString url, QString name, QString hash);

private:
    static void Keep(const QByteArray& bundle, const QString& url, const QString& name, const QString& hash);

    struct Source {
        QString url;
        int failures = 0;  ///< answers that were no bundle
    };
    static inline QHash<QString, Source> s_sources;  ///< by bundle name
};

}  // namespace Trovenna
