/*
 * Answers a starting client without sign-in: the app version, the server's time and the asset
 * bundles. Both bundle endpoints build their list through Bundles, which numbers each bundle by
 * its content, so they agree on the versions. The handlers keep a reference to `game`, which must
 * outlive the routers.
 */
#include "server/start/StartEndpoints.h"

#include <QCryptographicHash>
#include <QFileInfo>
#include <QtEndian>

#include "api/records/AccountRecords.h"

namespace server {

namespace {

/// A number that changes with the file.
int VersionOf(const Answer& file) {
    const QByteArray hash = QCryptographicHash::hash(file.body, QCryptographicHash::Sha256);
    // The shift drops one bit, so that the number fits an int and is never negative: the bytes 80
    // 00 00 02 give 0x40000001.
    return int(qFromBigEndian<quint32>(hash.constData()) >> 1);
}

// Hashes the content of each bundle at each call. Folder and last suffix leave the name:
// bundles/a.b.c becomes a.b.
QList<Trovenna::AssetBundleRes> Bundles(const Files& files) {
    QList<Trovenna::AssetBundleRes> bundles;
    for (const QString& name : files.NamesIn("bundles"))
        bundles.append(
            {QFileInfo(name).completeBaseName(), files.AddressOf(name), VersionOf(*files.Read(name))});
    return bundles;
}

}  // namespace

void AddStartEndpoints(Router& api, Router& rest, Game& game) {
    api.Add({
        {"GET", "/app-version",
         [&game](const Request& request) {
             return Accept(Trovenna::VersionResponse{
                 200, {game.storePage, request.Query("version"), game.hasNewVersion}});
         },
         Access::Anyone},

        // The only answer without an envelope.
        {"GET", "/currentTime",
         [&game](const Request&) {
             return Answer{200, "{\"current_time\":" + QByteArray::number(game.clock.Now()) + "}"};
         },
         Access::Anyone},

        {"GET", "/client/assetbundles-for-nft-item",
         [&game](const Request&) {
             return Accept(Trovenna::GetAssetBundleResponse{200, Bundles(game.files)});
         },
         Access::Anyone},
    });

    rest.Add({{"GET", "/bundle-versions",
               [&game](const Request&) {
                   QList<Trovenna::AssetBundleVersion> versions;
                   for (const auto& bundle : Bundles(game.files))
                       versions.append({bundle.file_name, bundle.version});
                   return Accept(versions);
               },
               Access::Anyone}});
}

}  // namespace server
