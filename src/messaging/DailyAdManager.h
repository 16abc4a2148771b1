#pragma once

#include "core/DSingleton.h"

namespace Trovenna {
using namespace engine;

/// The advert that everyone watches once a day.
class DailyAdManager : public DSingleton<DailyAdManager> {
public:
    void ResetOnLogout() {}
    /// The server insists: shows the advert at once.
    void ForceShowDailyAd() {}
};

}  // namespace Trovenna
