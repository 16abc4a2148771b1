#include "engine/view/QuickViewHost.h"

#include <QQuickImageProvider>
#include <QQuickWindow>
#include <QRunnable>
#include <QSemaphore>
#include <QtQuick3D/QQuick3DObject>
#include <clocale>

#include "engine/Log.h"
#include "engine/controls/Control.h"
#include "engine/controls/Shades.h"
#include "engine/controls/Sprite.h"
#include "engine/objects/Object.h"
#include "engine/view/ClearColour.h"
#include "engine/view/ControlLink.h"
#include "engine/view/HitTest.h"
#include "engine/view/MarkingArea.h"
#include "engine/view/MeshGeometry.h"
#include "engine/view/Shield.h"
#include "engine/view/SpriteTexture.h"
#include "engine/view/TapArea.h"
#include "engine/view/TextLink.h"

namespace engine {
namespace {

constexpr QSizeF Units(1920, 1080);

/// Downloaded pictures, by the address that Sprite gives them.
class SpriteProvider : public QQuickImageProvider {
public:
    SpriteProvider() : QQuickImageProvider(Image) {}
    QImage requestImage(const QString& id, QSize* size, const QSize&) override {
        const QImage image = Sprite::Find(id);
        *size = image.size();
        return image;
    }
};

/// Qt 6.4 frees what a 3D view draws together with the view, even while the drawing thread is at work on it.
void AwaitDrawing(QQuickWindow* window) {
    struct Mark : QRunnable {
        explicit Mark(QSemaphore& passed) : release(passed) {}
        void run() override {}
        QSemaphoreReleaser release;  // also where a window that isn't shown drops the job
    };
    if (!window) return;
    QSemaphore passed;
    window->scheduleRenderJob(new Mark(passed), QQuickWindow::NoStage);
    passed.acquire();
}

/// Qt takes the system's locale with the application, and 6.4 writes the numbers in its shaders by it: a
/// decimal sign of several bytes would break them.
void WriteNumbersPlainly() {
    setlocale(LC_NUMERIC, "C");
}
Q_COREAPP_STARTUP_FUNCTION(WriteNumbersPlainly)

}  // namespace

QuickViewHost::QuickViewHost(World& world) : m_world(world), m_root(std::make_unique<QQuickItem>()) {
    m_root->setObjectName(RootName);
    m_root->setTransformOrigin(QQuickItem::TopLeft);
    FitInto(Units);
    m_world.views = this;
    m_world.input.isInterfaceAt = [this](QPointF point) { return IsInterfaceAt(*m_root, point); };
}

QuickViewHost::~QuickViewHost() {
    Close();
}

QQmlEngine& QuickViewHost::Engine() {
    if (m_engine) return *m_engine;
    qmlRegisterType<ControlLink>("Trovenna.view", 1, 0, "ControlLink");
    qmlRegisterType<TextLink>("Trovenna.view", 1, 0, "TextLink");
    qmlRegisterType<TapArea>("Trovenna.view", 1, 0, "TapArea");
    qmlRegisterType<MarkingArea>("Trovenna.view", 1, 0, "MarkingArea");
    qmlRegisterType<Shield>("Trovenna.view", 1, 0, "Shield");
    qmlRegisterType<MeshGeometry>("Trovenna.view", 1, 0, "MeshGeometry");
    qmlRegisterType<SpriteTexture>("Trovenna.view", 1, 0, "SpriteTexture");
    qmlRegisterSingletonType<Shades>("Trovenna.view", 1, 0, "Shades",
                                     [](QQmlEngine*, QJSEngine*) -> QObject* { return new Shades; });
    qmlRegisterSingletonType<ClearColour>(
        "Trovenna.view", 1, 0, "ClearColour",
        [](QQmlEngine*, QJSEngine*) -> QObject* { return new ClearColour; });
    m_engine = std::make_unique<QQmlEngine>();
    m_engine->addImportPath("qrc:/");
    m_engine->addImageProvider("sprites", new SpriteProvider);
    connect(m_engine.get(), &QQmlEngine::warnings, this, [this](const QList<QQmlError>& errors) {
        for (const QQmlError& error : errors) m_warnings << error.toString();
    });
    return *m_engine;
}

void QuickViewHost::Close() {
    m_world.views = nullptr;
    m_world.input.isInterfaceAt = nullptr;
    m_objects.clear();
    AwaitDrawing(m_root->window());
    qDeleteAll(std::exchange(m_pictures, {}));
}

void QuickViewHost::FitInto(QSizeF window) {
    const double scale = qMin(window.width() / Units.width(), window.height() / Units.height());
    m_root->setScale(scale);
    m_root->setSize(window / scale);
    m_world.input.screen = m_root->size();
}

void QuickViewHost::Show(View& view) {
    // Many a window is made only to wait for its turn: it gets its picture when it is still there at the
    // frame's end.
    if (QObject* picture = m_pictures.value(&view.Owner()))
        picture->setProperty("visible", true);
    else
        m_new.push_back(&view);
}

void QuickViewHost::Hide(View& view) {
    if (QObject* picture = m_pictures.value(&view.Owner())) picture->setProperty("visible", false);
}

void QuickViewHost::Prepare(View& view) {
    if (m_pictures.contains(&view.Owner())) return;
    Create(view);
    if (!view.IsActive()) Hide(view);
    // A view that is never shown isn't told of its end. Its placement goes first, while the controls are
    // there.
    connect(&view.Owner().GetPlacement(), &QObject::destroyed, this, [this, &view] { Remove(view); });
}

void QuickViewHost::Remove(View& view) {
    QObject* const picture = m_pictures.take(&view.Owner());
    m_objects.remove(picture);
    if (picture && picture->property("stage").isValid()) AwaitDrawing(m_root->window());
    delete picture;  // at once: its bindings must not see the controls go
}

void QuickViewHost::Reorder(Object& object) {
    if (QObject* picture = m_pictures.value(&object)) return Place(object, picture);  // with all it holds
    for (Object* child : object.Children()) Reorder(*child);
}

void QuickViewHost::Refresh(Object& object) {
    // Not at once: a new control is still being constructed.
    const bool isShown = m_pictures.contains(&object) || object.controlsChanged.HasListeners();
    if (isShown && std::ranges::count(m_outdated, Ref(&object)) == 0) m_outdated.push_back(&object);
}

void QuickViewHost::ShowControls(Object& object) {
    if (QObject* picture = m_pictures.value(&object)) picture->setProperty("screen", object.ControlsByName());
    object.controlsChanged.Dispatch();
    for (Component* component : object.Components())
        for (Control* control : component->Controls()) Q_EMIT control->partsChanged();
}

QQmlComponent& QuickViewHost::Compiled(const QString& looks) {
    return m_compiled.try_emplace(looks, &Engine(), QUrl("qrc:/Trovenna/" + looks)).first->second;
}

void QuickViewHost::Create(View& view) {
    Object& object = view.Owner();
    QQmlComponent& component = Compiled(view.Looks());
    Placement& placement = object.GetPlacement();
    QObject* picture = nullptr;
    if (component.isReady())
        picture = component.createWithInitialProperties({
            {"screen", object.ControlsByName()},
            {"placement", QVariant::fromValue<QObject*>(&placement)},
        });
    for (const QQmlError& error : component.errors()) {
        m_warnings << error.toString();
        Log::Error(error.toString());
    }
    if (!picture) return;
    QQmlEngine::setObjectOwnership(picture, QQmlEngine::CppOwnership);
    connect(&placement, &Placement::orderChanged, picture, [=, this] { SortLater(picture); });
    m_pictures.insert(&object, picture);
    m_objects.insert(picture, &object);
    Place(object, picture);
    for (Object* child : object.Children())
        Reorder(*child);  // what stands below it may have got its picture first
}

QObject* QuickViewHost::PictureAbove(const Object& object) const {
    for (const Object* above = object.Parent(); above; above = above->Parent())
        if (QObject* picture = m_pictures.value(above)) return picture;
    return nullptr;
}

void QuickViewHost::Place(Object& object, QObject* picture) {
    QObject* const above = PictureAbove(object);
    if (auto* item = qobject_cast<QQuickItem*>(picture)) {
        // A picture that keeps others in a special place names it "content".
        auto* content = above ? above->property("content").value<QQuickItem*>() : nullptr;
        if (!content) content = qobject_cast<QQuickItem*>(above);
        item->setParentItem(content ? content : m_root.get());
        SortLater(item);
    } else if (auto* model = qobject_cast<QQuick3DObject*>(picture)) {
        auto* stage = above ? above->property("stage").value<QQuick3DObject*>() : nullptr;
        model->setParentItem(stage ? stage : qobject_cast<QQuick3DObject*>(above));
    }
}

void QuickViewHost::Draw() {
    for (const Ref<Object>& object : std::exchange(m_outdated, {}))
        if (object) ShowControls(*object);
    while (!m_new.empty())  // making one may bring more: lists make their cells
        for (const Ref<View>& view : std::exchange(m_new, {}))
            if (view && view->IsActive() && !m_pictures.contains(&view->Owner())) Create(*view);
    for (const QPointer<QQuickItem>& holder : std::exchange(m_unsorted, {}))
        if (holder) Sort(*holder);
}

void QuickViewHost::SortLater(QObject* picture) {
    const auto* item = qobject_cast<QQuickItem*>(picture);
    if (item && !m_unsorted.contains(item->parentItem())) m_unsorted << item->parentItem();
}

void QuickViewHost::Sort(const QQuickItem& holder) {
    const std::vector<Scene*> scenes = m_world.scenes.All();
    std::map<std::pair<std::ptrdiff_t, std::vector<quint64>>, QQuickItem*> inOrder;
    for (QQuickItem* item : holder.childItems())
        if (const Object* object = m_objects.value(item))
            inOrder[{std::ranges::find(scenes, &object->GetScene()) - scenes.begin(), object->TreeOrder()}] =
                item;

    int place = 1000;  // above what the holder's own looks draw
    for (const auto& [order, item] : inOrder)
        item->setZ(m_objects[item]->GetPlacement().Order() * 100000.0 + place++);
}

}  // namespace engine
