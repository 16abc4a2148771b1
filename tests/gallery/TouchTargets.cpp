#include "gallery/TouchTargets.h"

#include <QMap>

#include "engine/View.h"
#include "engine/controls/Selectable.h"
#include "engine/objects/Object.h"
#include "engine/view/ControlLink.h"
#include "engine/view/TapArea.h"

using namespace engine;

namespace {

constexpr double Fingertip = 90;  // units of a screen that is 1920 wide

/// A gate's row is one fingertip high: the horse has its upper part, and its owner the lower one.
const QStringList SharedRows{"runner.m_btnShowUserInfo"};

const Selectable* ControlShownBy(const QQuickItem* item) {
    for (; item; item = item->parentItem())
        for (const QObject* child : item->children())
            if (const auto* link = qobject_cast<const ControlLink*>(child); link && link->GetControl())
                return qobject_cast<Selectable*>(link->GetControl());
    return nullptr;
}

/// Several areas may press the same control: the largest counts.
void Measure(const QQuickItem& item, QMap<const Selectable*, QSizeF>& sizes) {
    if (!item.isVisible() || !item.isEnabled()) return;
    if (qobject_cast<const TapArea*>(&item))
        if (const Selectable* control = ControlShownBy(&item)) {
            const double fingertip = item.property("fingertip").toDouble();
            const QSizeF size = item.size().expandedTo(
                {fingertip, fingertip});  // what makes room for a form is drawn smaller as a whole
            QSizeF& largest = sizes[control];
            if (std::min(size.width(), size.height()) > std::min(largest.width(), largest.height()))
                largest = size;
        }
    for (const QQuickItem* child : item.childItems()) Measure(*child, sizes);
}

}  // namespace

QStringList SmallTargets(const QQuickItem& screen) {
    QMap<const Selectable*, QSizeF> sizes;
    Measure(screen, sizes);
    QStringList small;
    for (const auto& [control, size] : sizes.asKeyValueRange()) {
        if (std::min(size.width(), size.height()) > Fingertip - 0.5 || SharedRows.contains(control->Name()))
            continue;
        const View* view = control->GetObject()->GetInParents<View>();
        small << QString("%1 shows %2 only %3 x %4 large")
                     .arg(view ? view->Looks() : "Nothing", control->Name())
                     .arg(qRound(size.width()))
                     .arg(qRound(size.height()));
    }
    small.removeDuplicates();
    return small;
}
