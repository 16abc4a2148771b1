/*
 * Makes samples of content that is loaded while the game runs: item sets from bundles, weather
 * effects and courses. Show, Weather and Course return a Sample whose closure adds a "sheet"
 * object to the active scene, with its View first and the content after it. Bundles and courses
 * are requested earlier in the closure, and the game runs for a moment before the sheet is made.
 * BundleSamples gathers the list, and the static Room at the end hands that function to the
 * gallery.
 */
#include <QFile>

#include "content/AddressableManager.h"
#include "content/AssetBundleManager.h"
#include "content/WeatherData.h"
#include "engine/View.h"
#include "engine/stage/MeshRenderer.h"
#include "gallery/Gallery.h"

using namespace Trovenna;

namespace {

/// A horse that wears an item set, with the set's effects of one level.
struct StageSheet : Component {
    StageSheet(const QString& set, int level) : m_set(set), m_level(level) {}

    MeshRenderer head{this, "head"}, body{this, "body"}, leg{this, "leg"};

    void OnCreated() override { StartRoutine(Dress()); }

private:
    // Loads the pieces one after another, giving control back to the game at each co_await. A
    // piece without a model is passed over, so the others are still dressed. For the set
    // "storm_guard", a piece named "head" asks for "STORM_GUARD_HEAD".
    Routine Dress() {
        const AssetBundleManager& bundles = *AssetBundleManager::Instance();
        for (MeshRenderer* piece : {&head, &body, &leg}) {
            const auto model =
                co_await bundles.GetModelAssetAsync(m_set.toUpper() + "_" + piece->Name().toUpper());
            if (!model) continue;
            QList<Material> materials;
            for (const MaterialRef& material : model->Materials) materials << *material;
            piece->Show(model->Mesh, materials);
        }
        // Effects go by the set's name without underscores, "stormguard" for "storm_guard".
        // QString::remove changes the string it is called on, so a copy is used and m_set stays
        // whole.
        const auto effects = co_await bundles.GetVFXAsync(QString(m_set).remove('_'));
        if (effects) effects->at(m_level).Instantiate(&Owner());
    }

    QString m_set;
    int m_level;
};

Sample Show(const QString& set, int level) {
    return {"bundle-" + set, [=](TestGame& game) {
                auto& bundles = game.Add<AssetBundleManager>();
                for (const QString each : {"storm_guard", "ember_dragon"}) {
                    QFile file(QString(TROVENNA_ASSETS "/bundles/%1.bundle").arg(each));
                    // The answer has to be in place before LoadAssetBundle asks for that address.
                    game.http->Always(each + ".bundle", 200,
                                      file.open(QFile::ReadOnly) ? file.readAll() : QByteArray());
                    bundles.LoadAssetBundle({each, "http://server/" + each + ".bundle", 1});
                }
                game.Run(0.5);
                game.world.scenes.Active().Add("sheet", [&](Object& object) {
                    object.Add<View>("gallery/StageSheet.qml");
                    object.Add<StageSheet>(set, level);
                });
            }};
}

Sample Weather(const QString& name) {
    return {"weather-" + name.toLower(), [=](TestGame& game) {
                game.world.scenes.Active().Add("sheet", [&](Object& object) {
                    object.Add<View>("gallery/WeatherSheet.qml");
                    WeatherData::Instance().GetWeatherVFX(name).Instantiate(&object);
                });
            }};
}

Sample Course(const QString& key) {
    // The key is copied before it is changed, so "LIGHT CITY" names the picture
    // "course-light-city" while the load below still gets the key as written.
    return {"course-" + QString(key).toLower().replace(' ', '-'), [=](TestGame& game) {
                const auto course = AddressableManager::LoadTemplateAsync(key);
                game.Run(0.1);
                game.world.scenes.Active().Add("sheet", [&](Object& object) {
                    object.Add<View>("gallery/WeatherSheet.qml");
                    course.Result().Instantiate(&object);
                });
            }};
}

}  // namespace

static Samples BundleSamples() {
    Samples samples{Show("storm_guard", 2), Show("ember_dragon", 0)};
    for (const char* name : {"CLEAR", "CLOUDY", "RAINY", "STORMY", "SNOWY", "FOGGY", "WINDY"})
        samples.push_back(Weather(name));
    for (const char* key : {"TOKYO", "LIGHT CITY"}) samples.push_back(Course(key));
    return samples;
}

// Gallery::rooms is an inline variable of an included header, so it is constructed before this
// object adds to it.
static const Gallery::Room room(BundleSamples);
