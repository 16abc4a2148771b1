// A field of twelve puts on what a bundle holds, with bundles as small as the samples and as large as real
// ones.
#include <QGuiApplication>
#include <QTemporaryDir>
#include <QtEndian>

#include "Goal.h"
#include "engine/device/qt/QtFiles.h"
#include "support/SampleBundles.h"

using namespace Trovenna;

namespace {

/// A sample with so many bytes more that nobody on the field wears.
QByteArray Bundle(const QString& name, int ballast) {
    constexpr int EndSize = 6;
    QFile file(QString(TROVENNA_ASSETS "/bundles/%1.bundle").arg(name));
    QByteArray bundle = file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
    QByteArray lengths(EndSize, 0);
    qToLittleEndian(quint16(7), lengths.data());
    qToLittleEndian(quint32(ballast), lengths.data() + 2);
    return bundle.insert(bundle.size() - EndSize, lengths + "ballast" + QByteArray(ballast, 'x'));
}

/// The seconds of the frame in which all twelve are dressed at once.
double DressField(int ballast) {
    const QTemporaryDir folder;
    TestGame game;
    game.world.device.files = std::make_unique<QtFiles>(folder.path(), folder.path());
    auto& bundles = game.Add<AssetBundleManager>();
    for (const QString name : {"storm_guard", "ember_dragon"}) {
        game.http->Always(name + ".bundle", 200, Bundle(name, ballast));
        bundles.LoadAssetBundle({name, "http://server/" + name + ".bundle", 1});
    }
    StagedRace race(game);
    game.Run(1);
    return bench::Seconds([&] {
        for (int slot = 0; slot < std::ssize(race.horses); ++slot)
            race.horses[slot]->LoadData(
                Wearing(slot,
                        {"STORM_GUARD_HEAD", "STORM_GUARD_BODY", "STORM_GUARD_LEG", "EMBER_DRAGON_SKIN"},
                        "Storm Guard"),
                true);
        game.Frame();
    });
}

}  // namespace

int main(int argc, char** argv) {
    constexpr double ScreenFrame = 1.0 / 60;
    constexpr int Ballast = 10 << 20;
    qputenv("QT_QPA_PLATFORM", "offscreen");
    const QGuiApplication application(argc, argv);
    const auto [large, small] =
        bench::Medians([] { return DressField(Ballast); }, [] { return DressField(0); }, 9);
    bench::Tell("dressing a field of 12 from bundles of 10 MB", bench::Duration(large),
                "from the samples " + bench::Duration(small), "at most 16.7 ms more",
                large <= small + ScreenFrame);
}
