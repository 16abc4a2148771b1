/*
 * Films the 3D side of the game: races from each viewpoint, camera intros, the finish, the
 * winner's stage, dressed horses, and all courses and several weathers. Staged does the common
 * work of loading bundles and a course with its horses, then runs a function that sets up the
 * moment; Running, Intro, Thumbnail and Poster build on it. The given seconds then pass before the
 * picture, so positions are chosen for where the horses will be and not where they are put.
 */
#include "gallery/Gallery.h"
#include "race/horse/Paddock.h"
#include "stage/HorseFigure.h"
#include "support/SampleBundles.h"

using namespace Trovenna;

namespace {

// Unscoped, because the values go straight into ChangeCamManualMode as they are; changing their
// order changes which camera is chosen.
enum Viewpoint { Front, Left, Right, Top, Automatic };

// Replaces spaces alone, so "TOKYO CITY" becomes "tokyo-city" but "STORMY_NIGHT" becomes
// "stormy_night". The results are parts of sample names.
QString Slug(const QString& name) {
    return name.toLower().replace(' ', '-');
}

// Shared by the staged races and the "armour" sample. It stands above stageRoom so that it is
// initialised first.
const HorseDetailData StormGuard =
    Wearing(4, {"STORM_GUARD_HEAD", "STORM_GUARD_BODY", "STORM_GUARD_LEG"}, "Storm Guard");

// The base of the race samples. The race is a local object, so `show` may use the reference only
// during its call. At least nine horses are needed, as the fifth gets armour and the ninth the
// arrow.
Sample Staged(const QString& name, const QString& course, const std::function<void(StagedRace&)>& show,
              double seconds = 1, const QString& surface = "TURF", const QString& weather = {}) {
    return {"stage-" + name,
            [=](TestGame& game) {
                LoadSampleBundles(game);
                StagedRace race(game);
                race.Load(course, surface, weather);
                race.horses[4]->LoadData(StormGuard, false);
                race.horses[8]->objectArrow.SetActive(true);
                // Lets the loaded horse and the arrow settle before `show` moves anything.
                game.Run(0.2);
                show(race);
            },
            seconds};
}

Sample Running(const QString& name, const QString& course, Viewpoint view, float z,
               const QString& surface = "TURF", const QString& weather = {}) {
    const auto show = [=](StagedRace& race) {
        // The horses cover about 34 in the 2 seconds that this sample runs, so starting them that
        // much earlier puts them at z in the picture.
        race.Gallop(z - 34);
        // Puts the distance sign at the nearest hundred, near the horses: 205 gives int(255) / 100
        // * 100 = 200, and 1260 gives 1300.
        race.environment.GetTrackPosition()->SetDistance(int(z + 50) / 100 * 100);
        race.cameras.ChangeCamManualMode(view);
        race.cameras.LoadCamUI(view == Automatic ? CamMode::AUTO : CamMode::manual);
    };
    return Staged(name, course, show, 2, surface, weather);
}

/// Where no camera of a race stands, so that the pictures that the game keeps don't change with those.
void FilmFrom(StagedRace& race, QVector3D from, QVector3D at, double fieldOfView) {
    race.environment.GetTrackPosition()->SetDistance(100);  // behind the camera
    Camera& camera = race.cameras.cameras.camDefault;
    // Replaces the default camera's own position, so this must come after the race has been
    // loaded.
    WayPoint::Looking(from, at).Put(camera.place);
    camera.optics.fieldOfView = fieldOfView;
}

/// What races there are known by in lists. assets/pictures/film_courses.py takes these pictures.
Sample Thumbnail(const QString& course, bool byNight) {
    const auto show = [](StagedRace& race) {
        // Staged has switched this arrow on, and a course's picture should not mark a horse.
        race.horses[8]->objectArrow.SetActive(false);
        race.Gallop(412);
        FilmFrom(race, {7.6f, 1.2f, 459}, {-1.9f, 1.75f, 446}, 20.8);  // where the leader is 2 s later
    };
    Sample sample = Staged("", course, show, 2, "TURF", byNight ? "CLEAR_NIGHT" : "CLEAR");
    // Overwrites the name from Staged, whose "stage-" prefix doesn't belong here. "TOKYO CITY" by
    // night becomes "thumbnail-TOKYO_CITY_NIGHT"; unlike Slug, this keeps the capitals.
    sample.name = "thumbnail-" + QString(course).replace(' ', '_') + (byNight ? "_NIGHT" : "");
    return sample;
}

/// One horse alone, in the upper half of the picture's middle: film_courses.py cuts that out.
Sample Poster(const QString& course) {
    const auto show = [](StagedRace& race) {
        race.Gallop(408);
        BaseHorseController& hero = *race.horses.front();
        for (BaseHorseController* horse : race.horses) horse->Owner().SetActive(horse == &hero);
        // Stops the horse from moving on, so that it stays before a camera that is placed by its
        // position. The position is read after Gallop for the same reason.
        hero.RunSpeed = 0;
        const QVector3D place = hero.Position();
        FilmFrom(race, place + QVector3D(5, 1, 7), place + QVector3D(-0.1f, 0.08f, 0), 30.5);
    };
    Sample sample = Staged("", course, show, 1.03);  // a long stride
    sample.name = "poster-" + QString(course).replace(' ', '_');
    return sample;
}

// The cameras are switched to intro mode first and then sent along the path; `seconds` decides how
// far along it the picture is taken.
Sample Intro(const QString& name, const QString& course, IntroPath path, double seconds) {
    const auto show = [path](StagedRace& race) {
        race.cameras.EnableCameraIntro(true);
        race.cameras.PlayIntroCamera(path);
    };
    return Staged("intro-" + name, course, show, seconds);
}

// The last horse alone at the origin, with start line and stalls out of the way, while the camera
// makes its presenting move.
void Present(StagedRace& race) {
    for (BaseHorseController* horse : race.horses) horse->Owner().SetActive(horse == race.horses.back());
    race.horses.back()->SetPosition({});
    race.horses.back()->PlayShow(false);
    race.environment.SetEnableStartLine(false);
    race.environment.SetEnableStalls(false);
    race.cameras.EnableCameraIntro(false);
    race.cameras.StartMoveCameShowUp();
}

// The state that Finish, EndReplay and Crown share: horses galloping from z, manual camera, the
// look of the last 300 metres, and the sign at 1600. Those three then change the camera, so this
// has to come first.
void LastStretch(StagedRace& race, float z) {
    race.Gallop(z);
    race.cameras.LoadCamUI(CamMode::manual);
    race.cameras.InitCamera300EndRace(false, 0);
    race.environment.PerformActionForLast300M();
    race.environment.GetTrackPosition()->SetDistance(1600);
    for (BaseHorseController* horse : race.horses) horse->LoadMaterial(false);
}

void Finish(StagedRace& race) {
    // At about 17 a second, 1583 brings the horses to 1600, the sign's distance, when the default
    // second is over.
    LastStretch(race, 1583);
    race.cameras.LoadCamFinish();
}

void EndReplay(StagedRace& race) {
    // Starts just before 1600, which is passed after about 0.2 seconds; the sample is taken at
    // 0.4.
    LastStretch(race, 1597);
    race.cameras.LoadCamReplay();
}

// Leaves the first horse alone on the winner's stage. It is stopped before it begins to celebrate,
// as LastStretch has set it galloping.
void Crown(StagedRace& race) {
    LastStretch(race, 1597);
    BaseHorseController& winner = *race.horses.front();
    for (BaseHorseController* horse : race.horses) horse->Owner().SetActive(horse == &winner);
    winner.ForceStop();
    winner.Win();
    winner.LoadMaterial(true);
    winner.SetPosition(race.stage.transWin.WorldPosition());
    race.cameras.ShowCameraWin();
    race.environment.PerformActionForRaceFinished();
    // Uses the z that the winner has just been moved to, so it must follow SetPosition.
    race.environment.SetWinnerStagePosition(0, 0, winner.Position().z());
}

// A horse in the paddock, without a race or a course, to show its equipment from close by.
Sample Dressed(const QString& name, const HorseDetailData& detail) {
    return {"stage-horse-" + name, [detail](TestGame& game) {
                LoadSampleBundles(game);
                Paddock::Build(game.world.scenes.Active().Add("Profile")).horse.LoadData(detail, false);
            }};
}

}  // namespace

static Samples StageSamples() {
    // The samples that need their own setting are listed by hand; the loops below add those that
    // repeat one view for many courses or weathers.
    Samples samples{
        Running("camera-right", "SEOUL", Right, 905, "DIRT"),
        Running("camera-top", "TOKYO CITY", Top, 500),
        Running("camera-automatic", "LIGHT CITY", Automatic, 1260, "DIRT"),
        Intro("opening", "TOKYO", FromAbove, 1),
        Intro("gates", "SEOUL", AlongTheGates, 4),
        Intro("start", "LIGHT CITY", BeforeTheStart, 3),
        Intro("sky", "GALAXY ROAD", UnderTheSky, 3),
        Staged("intro-horse", "TOKYO CITY", Present, 1.8),
        Staged("end-last-300m", "TOKYO", [](StagedRace& race) { LastStretch(race, 1400); }),
        Staged(
            "end-last-300m-rain", "SEOUL", [](StagedRace& race) { LastStretch(race, 1400); }, 1, "TURF",
            "RAINY_NIGHT"),
        Staged("end-last-300m-neon", "LIGHT CITY", [](StagedRace& race) { LastStretch(race, 1400); }),
        Staged("end-finish", "TOKYO", Finish),
        Staged("end-replay", "TOKYO", EndReplay, 0.4),
        Staged("end-winner", "TOKYO", Crown, 2),
        Staged("end-winner-galaxy", "GALAXY ROAD", Crown, 5),
        Staged("end-winner-neon", "LIGHT CITY", Crown, 5),
        Staged("end-winner-night", "SEOUL", Crown, 5, "TURF", "CLEAR_NIGHT"),
        Dressed("plain", StagedHorse(0)),
        Dressed("armour", StormGuard),
        Dressed("dragon", Wearing(3, {"EMBER_DRAGON_SKIN", "EMBER_DRAGON_HEAD", "EMBER_DRAGON_BODY"})),
        Dressed("flag", Wearing(2, {"JAPAN_FLAG_RED", "CS_ARMOR_LEG"})),
    };
    // The loop variable is a QString, so each plain text is converted once and then serves both as
    // course name and, through Slug, in the sample's name, such as
    // "stage-course-light-city-front".
    for (const QString course : {"TOKYO", "TOKYO CITY", "SEOUL", "LIGHT CITY", "GALAXY ROAD"}) {
        samples.push_back(Running("course-" + Slug(course) + "-left", course, Left, 205));
        samples.push_back(Running("course-" + Slug(course) + "-front", course, Front, 420));
        samples.push_back(Thumbnail(course, false));
    }
    for (const QString course : {"TOKYO", "SEOUL"}) samples.push_back(Poster(course));
    // Night pictures are made for three of the five courses.
    for (const QString course : {"TOKYO", "TOKYO CITY", "SEOUL"}) samples.push_back(Thumbnail(course, true));
    // Course, viewpoint and place stay the same, so these pictures differ by their weather alone.
    for (const QString weather : {"CLOUDY", "RAINY", "STORMY_NIGHT", "SNOWY", "FOGGY", "WINDY_NIGHT"})
        samples.push_back(Running("weather-" + Slug(weather), "TOKYO", Left, 420, "TURF", weather));
    return samples;
}

static const Gallery::Room stageRoom(StageSamples);
