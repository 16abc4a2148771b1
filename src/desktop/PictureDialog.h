#pragma once

#include <QObject>
#include <QQuickWindow>
#include <functional>
#include <memory>

#include "engine/view/QuickViewHost.h"

namespace desktop {

/// Lets the player choose a picture from the files of this machine, as a phone does from its gallery.
class PictureDialog : public QObject {
    Q_OBJECT

public:
    PictureDialog(QQuickWindow& window, engine::QuickViewHost& views) : m_window(window), m_views(views) {}

    /// The path is empty when the player chose none.
    void Open(std::function<void(const QString& path)> chosen);

    Q_INVOKABLE void Choose(const QUrl& file);  ///< what the dialog tells

private:
    QQuickWindow& m_window;
    engine::QuickViewHost& m_views;
    std::unique_ptr<QObject> m_dialog;
    std::function<void(const QString& path)> m_chosen;
};

}  // namespace desktop
