#pragma once

#include <memory>

#include "engine/Signals.h"
#include "ui/frame/WindowProperties.h"

namespace Trovenna {
using namespace engine;

/// Asks the main menu for the window that takes this kind of record.
template <class Record>
struct ShowSignal : Signal<std::shared_ptr<Record>> {
    using Properties = Record;
};

///     Show<OnShowBalanceWindow>();
///     Show<OnShowMainMenuRaceDetailWindow>({race, false, true});
template <class WindowSignal>
void Show(typename WindowSignal::Properties properties = {}) {
    Signals::Get<WindowSignal>().Dispatch(
        std::make_shared<typename WindowSignal::Properties>(std::move(properties)));
}

}  // namespace Trovenna
