#include <QCommandLineParser>
#include <QDir>
#include <QGuiApplication>
#include <QQmlProperty>
#include <QTextStream>

#include "engine/controls/DropDown.h"
#include "engine/view/GameWindow.h"
#include "gallery/Gallery.h"
#include "gallery/Longest.h"
#include "gallery/TimedViews.h"
#include "gallery/TouchTargets.h"

using namespace engine;

namespace {

/// Names a control that has no looks, and such parts of it. One that is hidden now, like a list behind a tab,
/// needs looks as well; only what it is made of may get them when it is first seen.
void CollectForgotten(const Control& control, const QString& looks, QStringList& forgotten) {
    const auto* choice = qobject_cast<const DropDown*>(&control);
    if (!control.IsOptional()) {
        if (!control.HasView()) forgotten << looks + " doesn't show " + control.Name();
        if (choice && !choice->IsHidden() && choice->IsInteractable() && choice->Options().empty())
            forgotten << looks + " offers no " + control.Name();
    }
    if (control.IsHidden() && !control.HasView()) return;
    for (const QVariant& part : control.Parts()) CollectForgotten(*part.value<Control*>(), looks, forgotten);
}

/// The same for all controls of an object, and of the rows below it, which have no looks of their own.
void CollectForgotten(const Object& object, const QString& looks, QStringList& forgotten) {
    for (Component* component : object.Components())
        for (Control* control : component->Controls())
            if (!control->Name().contains(u'.')) CollectForgotten(*control, looks, forgotten);
    for (const Object* child : object.Children())
        if (child->IsActive() && !child->Get<View>()) CollectForgotten(*child, looks, forgotten);
}

/// Controls that a screen shows and its looks forgot.
QStringList ForgottenControls(World& world) {
    QStringList forgotten;
    for (View* view : world.FindAll<View>())
        if (view->IsActive()) CollectForgotten(view->Owner(), view->Looks(), forgotten);
    forgotten.removeDuplicates();
    return forgotten;
}

/// Pictures are loaded on a thread of their own.
bool IsLoading(const QQuickItem& item) {
    constexpr int Loading = 2;
    if (item.property("source").isValid() && item.property("status").toInt() == Loading) return true;
    const auto children = item.childItems();
    return std::any_of(children.begin(), children.end(),
                       [](const QQuickItem* child) { return IsLoading(*child); });
}

void AwaitPictures(const QQuickItem& root) {
    do QCoreApplication::processEvents();
    while (IsLoading(root));
}

/// A property that glides to a new value gets it at once.
void FinishChange(QObject& behavior) {
    const QVariant goal = behavior.property("targetValue");
    behavior.setProperty("enabled", false);
    if (goal.isValid()) behavior.property("targetProperty").value<QQmlProperty>().write(goal);
}

/// The looks' own animations run by the wall clock, which a sample outruns: short ones are brought to their
/// end.
void FinishEntrances(QQuickItem& item) {
    constexpr int LongestEntrance = 600;  // ms
    for (QObject* child : item.children()) {
        const bool isEntrance = child->inherits("QQuickPropertyAnimation") && child->property("loops") == 1 &&
                                child->property("duration").toInt() <= LongestEntrance;
        if (isEntrance) QMetaObject::invokeMethod(child, "complete");
        if (child->inherits("QQuickBehavior")) FinishChange(*child);
    }
    for (QQuickItem* child : item.childItems()) FinishEntrances(*child);
}

/// Skins and particles of 3D scenes settle in their first frames.
void LetItDraw(QQuickWindow& window) {
    int frames = 0;
    QObject counter;
    QObject::connect(&window, &QQuickWindow::frameSwapped, &counter, [&] { ++frames; });
    while (frames < 3) {
        window.update();
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    }
}

/// Renders one sample; what is wrong with it comes back.
QStringList Render(const Sample& sample, const QDir& folder, QSize size, bool longest) {
    TestGame game;
    if (longest) game.http->altered = AtItsLongest;
    QuickViewHost views(game.world);
    QQuickWindow window;
    window.setColor(QColor(0x0B, 0x12, 0x20));
    window.resize(size);
    views.Root()->setParentItem(window.contentItem());
    views.FitInto(window.size());
    window.show();

    sample.show(game);
    for (double passed = 0; passed < sample.seconds; passed += 1.0 / 60) game.Frame();
    AwaitPictures(*views.Root());
    game.Frame();
    FinishEntrances(*views.Root());
    AwaitPictures(*views.Root());
    LetItDraw(window);
    const QImage picture = window.grabWindow();
    const QStringList faults = views.Warnings() + ForgottenControls(game.world) + SmallTargets(*views.Root());
    views.Close();
    if (!picture.save(folder.filePath(sample.name + ".png")))
        return faults + QStringList("no picture came of it");
    return faults;
}

/// Plays one sample without drawing it, and notes how long its looks took to make.
void Time(const Sample& sample, TimedViews::Times& times) {
    TestGame game;
    TimedViews views(game.world, times);
    sample.show(game);
    game.Run(sample.seconds);
}

void TellSlowest(const TimedViews::Times& times, QTextStream& out) {
    QStringList looks = times.keys();
    std::ranges::sort(looks, std::greater(), [&](const QString& file) { return times[file]; });
    for (const QString& file : looks.mid(0, 5)) out << times[file] << " ms: " << file << Qt::endl;
}

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication application(argc, argv);
    QCommandLineParser options;
    options.addHelpOption();
    options.addOption({"out", "Folder for the pictures.", "folder", "pictures"});
    options.addOption({"size", "Of the window.", "pixels", "1920x1080"});
    options.addOption({"longest", "With the longest names and the largest amounts from the server."});
    options.addOption({"share", "Only every nth sample, from the kth on.", "k/n", "1/1"});
    options.addOption(
        {"slowest", "No pictures: name the five windows that take longest to open for the first time."});
    options.addPositionalArgument("names", "Only samples whose names hold one of these words.", "[names...]");
    options.process(application);
    const QDir folder(options.value("out"));
    folder.mkpath(".");
    const QStringList sides = options.value("size").split(u'x');
    const QSize size(sides.value(0).toInt(), sides.value(1).toInt());

    QTextStream out(stdout);
    const QStringList share = options.value("share").split(u'/');
    int passed = 0, failed = 0, number = 0;
    TimedViews::Times times;
    for (const auto samples : Gallery::rooms) {
        for (const Sample& sample : samples()) {
            const QStringList words = options.positionalArguments();
            const auto named = [&](const QString& word) {
                return sample.name.contains(word, Qt::CaseInsensitive);
            };
            if (!words.isEmpty() && std::none_of(words.begin(), words.end(), named)) continue;
            if (number++ % std::max(1, share.value(1).toInt()) != share.value(0).toInt() - 1) continue;
            if (options.isSet("slowest")) {
                Time(sample, times);
                continue;
            }
            const QStringList faults = Render(sample, folder, size, options.isSet("longest"));
            (faults.isEmpty() ? passed : failed)++;
            for (const QString& fault : faults) out << sample.name << ": " << fault << '\n';
        }
    }
    if (options.isSet("slowest"))
        TellSlowest(times, out);
    else
        out << passed << " passed, " << failed << " failed" << Qt::endl;
    return failed == 0 ? 0 : 1;
}
