#include "content/bundles/DLCManager.h"

#include <QCryptographicHash>

namespace Trovenna {

namespace {

constexpr int MAX_RETRY = 10;
constexpr double TIMEOUT = 30;

/// Named by what was asked for, never by what the server says.
QString FileOf(const QString& url, const QString& hash) {
    const QByteArray key = (url + u'\n' + hash).toUtf8();
    return "bundle_" + QCryptographicHash::hash(key, QCryptographicHash::Sha256).toHex();
}

Async<HttpAnswer> Get(const QString& url) {
    const Async<HttpAnswer> answer;
    HttpRequest request;
    request.address = url;
    request.timeout = TIMEOUT;
    Device().http->Send(request, [answer](const HttpAnswer& received) { answer.Complete(received); });
    return answer;
}

}  // namespace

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
    const auto kept = Device().files->Read(FileOf(url, hash));
    return kept ? AssetBundle::Open(*kept) : Bundle();
}

void DLCManager::ClearCache(const QString& url, const QString& hash) {
    Device().files->Delete(FileOf(url, hash));
}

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

Async<DLCManager::Bundle> DLCManager::DownloadAndCache(QString url, QString name, QString hash) {
    for (int attempt = 0; attempt < MAX_RETRY; ++attempt) {
        const HttpAnswer answer = co_await Get(url);
        if (answer.outcome != HttpAnswer::Success) continue;
        Bundle bundle = AssetBundle::Open(answer.body);
        if (!bundle) continue;
        if (Device().files->Write(FileOf(url, hash), answer.body)) SaveLocalHash(name, hash);
        co_return bundle;
    }
    co_return {};
}

}  // namespace Trovenna
