#pragma once

#include "base/DSingleton.h"
#include "spare/requests/HttpImageGetterController.h"
#include "spare/requests/IRESTController.h"

namespace Trovenna {

/// The request layer that came before WebRequestManager, put together. No scene of the game holds it.
class GameRESTController : public DSingleton<GameRESTController> {
public:
    GameRESTController() { UserRESTController.Init(httpRESTController, *this); }

    HttpRESTController httpRESTController;
    HttpImageGetterController ImageGetter{*this};
    Trovenna::UserRESTController UserRESTController;

    static QString& TOKEN() { return HttpRESTController::TOKEN; }
    static QString& REFESH_TOKEN() { return HttpRESTController::REFESH_TOKEN; }
};

}  // namespace Trovenna
