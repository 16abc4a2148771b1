#pragma once

#include <QVector3D>

#include "engine/objects/Component.h"
#include "engine/time/Routine.h"

namespace Trovenna {
using namespace engine;

enum class ShopMenu;
struct HorseDetailData;
class BaseHorseController;
class MainMenuUserProfileWindow;

/// Runs the "Profile" scene: one horse in 3D, which the player turns by dragging, under its window. Whoever
/// loads the scene calls ShowHorseDetail at once; otherwise it goes back to the main menu.
class ProfileController : public Component {
public:
    static inline Ref<ProfileController> Instance;
    static constexpr QVector3D Middle{0, 1, 0.3f};  ///< of the horse, from nose to tail: it turns about this

    ProfileController(MainMenuUserProfileWindow& window, BaseHorseController& model)
        : userProfileWindow(window), horse(model) {}

    MainMenuUserProfileWindow& UserProfileWindow() const { return userProfileWindow; }
    BaseHorseController& Horse() const { return horse; }

    void ShowHorseDetail(int horseId);
    void LoadHorse(const HorseDetailData& detail);
    void OpenShop(ShopMenu menu);

    void OnCreated() override;
    void OnStarted() override { StartRoutine(EnsureHorseDetailOrGoHome()); }

private:
    void Turn(QPointF to, QPointF by);
    Routine EnsureHorseDetailOrGoHome();

    MainMenuUserProfileWindow& userProfileWindow;
    BaseHorseController& horse;
    bool _horseDetailShown = false;
};

}  // namespace Trovenna
