/*
 * Gets a bundle from the device's files or, failing that, from its address. LoadAssetBundleAsync
 * needs an address from AddDicCachedUrl first and gives none without it. The hash in the
 * preferences vouches for the file: it is written last and cleared when the file proves unusable.
 * Failures are counted by name in s_sources, in memory only.
 */
#include "content/bundles/DLCManager.h"

#include <QCryptographicHash>

namespace Trovenna {

namespace {

// Limits both the requests of one download and the useless answers for a name over the whole run.
constexpr int MAX_RETRY = 10;
constexpr double TIMEOUT = 30;               // seconds without a byte; a slow one may take its time
constexpr qint64 LargestBundle = 512 << 20;  // bytes

/// Named by what was asked for, never by what the server says.
QString FileOf(const QString& url, const QString& hash) {
    // The line break keeps address and hash apart, so "ab" with "c" and "a" with "bc" give
    // different names.
    const QByteArray key = (url + u'\n' + hash).toUtf8();
    return "bundle_" + QCryptographicHash::hash(key, QCryptographicHash::Sha256).toHex();
}

Async<HttpAnswer> Get(const QString& url) {
    const Async<HttpAnswer> answer;
    HttpRequest request;
    request.address = url;
    request.longestSilence = TIMEOUT;
    request.maxSize = LargestBundle;
    // The copy of the answer in the callback completes the one that the caller awaits.
    Device().http->Send(request, [answer](const HttpAnswer& received) { answer.Complete(received); });
    return answer;
}

}  // namespace

bool DLCManager::IsGivenUp(const QString& name) {
    // An unknown name has no failures. AddDicCachedUrl replaces the whole entry and so starts the
    // count afresh.
    return s_sources.value(name).failures >= MAX_RETRY;
}

QString DLCManager::VersionToHash(int version) {
    return QCryptographicHash::hash(QByteArray::number(version), QCryptographicHash::Md5).toHex();
}

QString DLCManager::GetLocalHash(const QString& name) {
    return Device().preferences->GetText(GetVersionKey(name));
}

void DLCManager::SaveLocalHash(const QString& name, const QString& hash) {
    Device().preferences->Set(GetVersionKey(name), hash);
}

void DLCManager::ClearLocalHash(const QString& name) {
    Device().preferences->Delete(GetVersionKey(name));
}

DLCManager::Bundle DLCManager::LoadFromCache(const QString& url, const QString& hash) {
    return AssetBundle::Open(Device().files->Open(FileOf(url, hash)));
}

void DLCManager::ClearCache(const QString& url, const QString& hash) {
    Device().files->Delete(FileOf(url, hash));
}

// Takes its texts by value, since the coroutine may still run when the caller's are gone.
Async<DLCManager::Bundle> DLCManager::LoadAssetBundleAsync(QString name, QString hash) {
    const QString url = GetUrl(name);
    if (url.isEmpty()) co_return {};
    if (GetLocalHash(name) == hash) {
        if (Bundle kept = LoadFromCache(url, hash)) co_return kept;
        ClearLocalHash(name);
    }
    ClearCache(url, hash);
    co_return co_await DownloadAndCache(url, name, hash);
}

/// The version before it has had its day. Wherever the game is killed in here, no file stays behind.
void DLCManager::Keep(const QByteArray& bundle, const QString& url, const QString& name,
                      const QString& hash) {
    const QString key = "ab_file_" + name, file = FileOf(url, hash);
    // Where no file name was noted, it is worked out from the hash recorded last.
    const QString before = Device().preferences->GetText(key, FileOf(url, GetLocalHash(name)));
    // On a failed write the earlier file and the preferences stay untouched, and the caller still
    // gets the bundle from memory.
    if (!Device().files->Write(file, bundle)) return;
    // For an equal name the deletion would hit the file just written.
    if (before != file) {
        // Deleted before the key changes, since the key is what remembers the old name.
        Device().files->Delete(before);
        Device().preferences->Set(key, file);
    }
    SaveLocalHash(name, hash);
}

Async<DLCManager::Bundle> DLCManager::DownloadAndCache(QString url, QString name, QString hash) {
    for (int attempt = 0; attempt < MAX_RETRY && !IsGivenUp(name); ++attempt) {
        const HttpAnswer answer = co_await Get(url);
        // A failed request uses up one of this call's attempts but doesn't count against the name.
        // With 8 useless answers from before, two more end the loop.
        if (answer.outcome != HttpAnswer::Success) continue;
        if (Bundle bundle = AssetBundle::Open(answer.body)) {
            Keep(answer.body, url, name, hash);
            co_return bundle;
        }
        ++s_sources[name].failures;
    }
    co_return {};
}

}  // namespace Trovenna
