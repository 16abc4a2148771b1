#pragma once

#include <QElapsedTimer>

#include "engine/view/QuickViewHost.h"
#include "ui/frame/AWindowController.h"

/// Notes how long it takes to load and make the looks of a window, with the rows that it opens with.
class TimedViews : public engine::QuickViewHost {
public:
    using Times = QMap<QString, qint64>;  ///< the longest, in milliseconds, by the file of the looks

    TimedViews(engine::World& world, Times& times) : QuickViewHost(world), m_times(times) {}

    void Show(engine::View& view) override {
        if (view.Owner().Get<Trovenna::IWindowController>()) m_opening = &view;
        QuickViewHost::Show(view);
    }

    void Draw() override {
        QElapsedTimer timer;
        timer.start();
        QuickViewHost::Draw();
        const engine::Ref<engine::View> window = std::exchange(m_opening, {});
        // The first frame also starts QML and loads the shared controls, which the game does on its splash
        // screen.
        if (window && m_isWarm)
            m_times[window->Looks()] = std::max(m_times[window->Looks()], timer.elapsed());
        m_isWarm |= !Root()->childItems().isEmpty();
    }

private:
    Times& m_times;
    engine::Ref<engine::View> m_opening;
    bool m_isWarm = false;
};
