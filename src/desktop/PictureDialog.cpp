/*
 * Opens a QML file dialog, made at the first request and reused afterwards, and passes the chosen
 * file's path to the waiting callback.
 */
#include "desktop/PictureDialog.h"

#include <QQmlComponent>
#include <QStandardPaths>

namespace desktop {

void PictureDialog::Open(std::function<void(const QString& path)> chosen) {
    m_chosen = std::move(chosen);
    if (!m_dialog) {
        QQmlComponent component(&m_views.Engine(), QUrl("qrc:/Trovenna/desktop/PictureDialog.qml"));
        // The caller still gets its answer, an empty path, and the next request tries to make the
        // dialog again.
        if (!component.isReady()) return Choose({});
        const QString pictures = QStandardPaths::writableLocation(QStandardPaths::PicturesLocation);
        m_dialog.reset(component.createWithInitialProperties({
            {"asker", QVariant::fromValue<QObject*>(this)},
            {"screen", QVariant::fromValue<QObject*>(m_views.Root())},
            {"currentFolder", QUrl::fromLocalFile(pictures)},
        }));
        m_dialog->setProperty("parentWindow", QVariant::fromValue<QWindow*>(&m_window));
    }
    QMetaObject::invokeMethod(m_dialog.get(), "open");
}

void PictureDialog::Choose(const QUrl& file) {
    // Taking the callback out first means it runs once at most.
    if (const auto chosen = std::exchange(m_chosen, nullptr)) chosen(file.toLocalFile());
}

}  // namespace desktop
