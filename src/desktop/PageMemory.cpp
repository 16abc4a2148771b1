/*
 * Finds the web pages in the application's windows and measures, ten times a second, how much
 * memory has been added since each was first seen. A page over the limit is reported to its
 * WebPage control as failed.
 */
#include "desktop/PageMemory.h"

#include <malloc.h>
#include <unistd.h>

#include <QFile>
#include <QGuiApplication>
#include <QQuickItem>
#include <QQuickWindow>

#include "engine/Log.h"
#include "engine/controls/WebPage.h"

namespace desktop {

namespace {

constexpr qint64 MostForAPage = 512 << 20;  // bytes; an advert with a film takes half of it

qint64 MemoryOf(qint64 process) {
    QFile pages(QString("/proc/%1/statm").arg(process));
    if (process <= 0 || !pages.open(QFile::ReadOnly)) return 0;
    // The second field of statm is the resident memory, counted in pages of the system's page
    // size.
    return pages.readAll().split(' ').value(1).toLongLong() * sysconf(_SC_PAGESIZE);
}

void AddPagesIn(QQuickItem* item, QList<QQuickItem*>& pages) {
    if (item->inherits("QQuickWebEngineView")) pages << item;
    for (QQuickItem* child : item->childItems()) AddPagesIn(child, pages);
}

}  // namespace

QList<QQuickItem*> FindPages() {
    QList<QQuickItem*> pages;
    for (QWindow* window : QGuiApplication::allWindows())
        if (const auto* quick = qobject_cast<QQuickWindow*>(window)) AddPagesIn(quick->contentItem(), pages);
    return pages;
}

PageMemory::PageMemory(QObject* parent) : QTimer(parent) {
    setInterval(100);
    callOnTimeout([this] { Look(); });
}

void PageMemory::Look() {
    constexpr char Before[] = "memoryBefore";
    const qint64 game = MemoryOf(getpid());
    const QList<QQuickItem*> pages = FindPages();
    for (QQuickItem* page : pages) {
        if (!page->property(Before).isValid()) page->setProperty(Before, game);
        const qint64 script = MemoryOf(page->property("renderProcessPid").toLongLong());
        // Growth of the game and the page's own process count together. From 300 MiB at first
        // sight to 500 now, with 350 in the page's process, makes 550, which is over 512.
        if (game + script - page->property(Before).toLongLong() < MostForAPage) continue;
        engine::Log::Warn("A web page that filled the memory was closed");
        if (auto* control = qobject_cast<engine::WebPage*>(page->property("page").value<QObject*>()))
            control->TellFailed(page->property("turn").toInt());
    }
    // The timer keeps running until a first page appears, and stops at the first look that finds
    // none after that.
    const bool hadPage = std::exchange(m_hasSeenPage, !pages.isEmpty());
    if (!hadPage || !pages.isEmpty()) return;
    stop();
    malloc_trim(0);  // what the last page took goes back to the system
}

}  // namespace desktop
