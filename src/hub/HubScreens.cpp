#include "hub/HubScreens.h"

namespace Trovenna {

Screens HubScreens() {
    Screens screens;
    return screens;
}

}  // namespace Trovenna
