/*
 * Builds the four preview scenes, each by a function that fills a root object with scenery, a
 * panel of buttons and the tools those buttons work. The Previews table joins each function to a
 * name, and DefinePreviewScenes registers them for loading. Tools reach the horses in two ways:
 * the coat pickers of "Model" ask GameController::Instance() for the race, while tools such as the
 * movers and TestVFXController are handed pointers here.
 */
#include "devscenes/PreviewScenes.h"

#include "app/GameScenes.h"
#include "content/EffectTemplate.h"
#include "core/GameApp.h"
#include "core/Screens.h"
#include "devscenes/HomeController.h"
#include "devscenes/HomeMainPanelUI.h"
#include "devscenes/PreviewPanel.h"
#include "devscenes/PreviewStage.h"
#include "devscenes/changescenes.h"
#include "devscenes/coats/ColorPickerController.h"
#include "devscenes/coats/MaterialPickerController.h"
#include "devscenes/coats/StandingField.h"
#include "devscenes/coats/materialcontroller.h"
#include "devscenes/movers/MouseCam.h"
#include "devscenes/movers/MoverChoice.h"
#include "devscenes/movers/Movers.h"
#include "devscenes/trials/SocketTrials.h"
#include "devscenes/trials/TestVFXController.h"
#include "race/horse/HorseLookData.h"
#include "race/horse/Paddock.h"
#include "stage/HorseFigure.h"
#include "stage/Prop.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

namespace {

// "Model"

void AddMaterialPicker(Object& tools, PreviewPanel& panel) {
    using Picker = MaterialPickerController;
    const HorseLookData& looks = HorseLookData::instance();
    Picker& picker = tools.Add<Picker>();
    // The picker gets lists of its own, so the emission set below stays out of the shared
    // HorseLookData.
    picker.mats = looks.Bodies;
    for (Material& coat : picker.mats) coat.emission = QColor("#F5BC4B");  // once a pattern maps it
    picker.txts = looks.BodyTextures;
    picker.matFurs = looks.Hairs;
    picker.colorCodes = looks.ColorCodes;
    picker.colorCodesShoe = looks.ColorCodesShoes;

    panel.BindSteps("Texture", picker, &Picker::ChangeTexture);
    panel.BindSteps("Mat", picker, &Picker::ChangeMat);
    panel.BindSteps("Fur", picker, &Picker::ChangeFur);
    panel.BindSteps("Feets", picker, &Picker::ChangeFeets);
    panel.BindSteps("FeetColor", picker, &Picker::ChangeFeetColor);
    panel.BindSteps("IntensityShoe", picker, &Picker::ChangeIntensityShoe);
    panel.BindSteps("Glass", picker, &Picker::ChangeGlass);
    panel.BindSteps("GlassColor", picker, &Picker::ChangeGlassColor);
    panel.BindSteps("IntensityGlass", picker, &Picker::ChangeIntensityGlass);
    panel.Bind("btnBody", picker, &Picker::ChangeBody);
    panel.Bind("btnCapture", picker, &Picker::ChangeCapture);
}

// Gives the single picker the first pattern and the list picker the last, so with two or more
// patterns the result shows which of them dyed the horses. There must be at least one, as first()
// and last() need an element.
void AddColorPickers(Object& tools, PreviewPanel& panel) {
    const QList<Sprite>& patterns = HorseLookData::instance().BodyTextures;
    auto& single = tools.Add<ColorPickerController>();
    single.BodyColor = QColor("#F5BC4B");
    single.BodyTexture = single.HairTexture = patterns.first();
    panel.Bind("btnOneColor", single, &ColorPickerController::ChangeColor);

    auto& list = tools.Add<ColorPickerConotrller2>();
    list.BodyColor = {QColor("#F0625D"), QColor("#35C08A"), QColor("#58B6F5"), QColor("#B88CF7")};
    list.BodyTexture = list.HairTexture = patterns.last();
    panel.Bind("btnPreColor", list, &ColorPickerConotrller2::PreColor);
    panel.Bind("btnNextColor", list, &ColorPickerConotrller2::NextColor);
    panel.Bind("btnListColor", list, &ColorPickerConotrller2::ChangeColor);
}

void BuildModel(Object& root) {
    PreviewStage& stage = PreviewStage::Build(root, {7.5f, 3.4f, 9}, {0.8f, 0.5f, 0});
    // MouseCam turns from its own rotationY, not from the camera's pitch, so the two are matched
    // here: the view from (7.5, 3.4, 9) to (0.8, 0.5, 0) points about 14.5 degrees down, which
    // makes rotationY about -14.5. Left at its default of -60, the first drag would make the view
    // jump.
    stage.camera.Owner().Add<MouseCam>().rotationY = -stage.camera.place.GetEuler().x();
    root.AddChild("GameController").Add<StandingField>(stage.Owner());

    PreviewPanel& panel = PreviewPanel::AddTo(root, "devscenes/ModelScene.qml");
    Object& tools = root.AddChild("Tools");
    AddMaterialPicker(tools, panel);
    AddColorPickers(tools, panel);
    panel.Bind("btnTest", tools.Add<materialcontroller>(), &materialcontroller::changeScenes);
}

// "Test"

void AddMovers(MoverChoice& choice, Transform& middle, Camera& camera) {
    auto& follower = camera.Owner().Add<MouseCam2>();
    follower.target = &middle;
    auto& swing = camera.Owner().Add<testCamera>();
    swing.cameraObj = &camera;
    swing.myGameObj = &middle;
    auto& turner = middle.Owner().Add<rotateobject>();
    turner.cam = &camera;
    // Hung beside the middle, not under it, so that turning the middle does not carry the marker
    // along. With the middle at height 1.2, the marker circles it at a radius of 1.3.
    Prop& marker = Prop::AddTo(*middle.Owner().Parent(), "marker", {0, 2.5f, 0});
    marker.place.SetEuler({0, 180, 0});
    auto& orbit = marker.Owner().Add<Example>();
    orbit.target = &middle;

    // Offer records where each mover's object stands, so everything must be in its place before
    // this. The first entry is the one that works at the start.
    choice.Offer("testCamera", {&swing});
    choice.Offer("MouseCam2", {&follower});
    choice.Offer("rotateobject", {&turner});
    choice.Offer("Example", {&orbit});
    // The follower is in two entries, here to keep the camera with the horse as it runs off.
    choice.Offer("horse", {&middle.Owner().Add<horse>(), &follower});
}

void BuildTest(Object& root) {
    const QVector3D height(0, 1.2f, 0);
    PreviewStage& stage = PreviewStage::Build(root, {6, 2.6f, 3}, height);
    Object& middle = stage.Owner().AddChild("Middle");  // the horse turns about it
    middle.Add<View>("stage/Placed.qml");
    Transform& place = middle.Add<Transform>(height);
    BaseHorseController& model = BaseHorseController::AddTo(middle);
    // Lowers the model by as much as its parent was raised, 1.2 - 1.2 = 0, so it stands at the
    // stage's ground height yet turns about a point 1.2 above its origin.
    model.SetPosition(-height);
    model.ShowDefaultLook();
    model.Run();
    model.Owner().Add<TestCompression>();
    root.Add<EditorComponent>();

    auto& materials = model.Owner().Add<materialcontroller>();
    materials.renderer = &model.figure._body;
    materials.horserMaterial = HorseLookData::instance().Bodies;
    PreviewPanel& panel = PreviewPanel::AddTo(root, "devscenes/TestScene.qml");
    panel.Bind("btnMaterial", materials, &materialcontroller::ChangeMaterial);
    panel.Bind("btnModel", root.Add<changescenes>(), &changescenes::change);
    AddMovers(panel.Owner().Add<MoverChoice>(), place, stage.camera);
}

// "Showcase"

void BuildShowcase(Object& root) {
    auto& home = root.Add<HomeController>();
    Paddock& paddock = Paddock::Build(root);
    paddock.orbit._distanceFromTarget = 6.8f;
    paddock.orbit.KeepUp();
    home.Horse = &paddock.horse;
    // HomeController draws from this list in OnStarted, so it is filled while the scene is built.
    // The entries differ only in colour.
    for (const Material& coat : HorseLookData::instance().Bodies)
        home.HorseDatas.append({.color = coat.colour});
    PreviewPanel::AddTo(root, "devscenes/ShowcaseScene.qml")
        .Bind("btnNext", home, &HomeController::NextScene);
    root.AddChild(ScreenIds::MainHomePanel).Add<HomeMainPanelUI>();
}

// "Trials"

void BuildTrials(Object& root) {
    PreviewStage& stage = PreviewStage::Build(root, {-7, 2.2f, 1.5f}, {0, 1.1f, -0.8f});
    BaseHorseController& runner = BaseHorseController::AddTo(stage.Owner());
    stage.camera.Owner().SetParent(&runner.Owner());
    Object& effects = runner.Owner().AddChild("Effects");
    for (const char* name : {"Spurt", "MaxSpeed", "NormalRun", "Confetti"})
        NamedEffect(name).Instantiate(&effects);

    PreviewPanel& panel = PreviewPanel::AddTo(root, "devscenes/TrialsScene.qml");
    auto& trial = panel.Owner().Add<TestVFXController>();
    trial.IsLoadModel = true;
    trial.horseDetailTxt = R"({"id": 1, "name": "Blue Comet", "owner": {"id": 1}, "body_pattern": "BODY_2",
        "bloodline": {"code": "bl_04", "color_code": "#1F2A3A"}, "hair_color": "WHITE",
        "characteristic": "char_02", "run_type_code": "rt_03"})";
    trial.Horse = &runner;
    trial.HorseObject = &runner.transform;
    trial.vfxTarget = &effects;
    panel.BindSteps("Effect", trial, &TestVFXController::ChangeEffect);
    panel.Bind("btnAnim", trial, &TestVFXController::ChangeAnim);

    root.AddChild("SocketIOTrialManager").Add<SocketIOTrialManager>();
    root.AddChild("TestSocketController").Add<TestSocketController>();
}

// The first entry is the one main starts in by default. "Model" and "Test" are also the names by
// which changescenes and materialcontroller load them, so a new name must be changed there too.
const Template Previews[] = {
    {"Model", BuildModel}, {"Test", BuildTest}, {"Showcase", BuildShowcase}, {"Trials", BuildTrials}};

}  // namespace

QStringList PreviewSceneNames() {
    QStringList names;
    for (const Template& preview : Previews) names << preview.name;
    return names;
}

void DefinePreviewScenes(Scenes& scenes) {
    // The lambda keeps a reference to the table entry, which stays valid because Previews lives as
    // long as the program.
    for (const Template& preview : Previews)
        scenes.Define(preview.name, [&preview](Scene& scene) {
            // Managers come with a scene only while there is no GameApp, so going from "Model" to
            // "Test" with one present adds no second set.
            if (!GameApp::Instance()) AllScreens().AddManagersTo(scene);
            scene.Add(preview.name, preview.build);
        });
}

}  // namespace Trovenna
