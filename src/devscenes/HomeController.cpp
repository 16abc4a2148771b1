/*
 * Slows the scene's clock to a fifth and sends one horse running with data drawn at random from a
 * list; NextScene leads on to the game.
 */
#include "devscenes/HomeController.h"

#include <QRandomGenerator>

#include "core/PanelLoading.h"
#include "kit/GameConstant.h"
#include "stage/HorseFigure.h"

namespace Trovenna {

void HomeController::OnStarted() {
    GetScene().Clock().SetScale(0.2);
    if (!Horse || HorseDatas.isEmpty()) return;
    // bounded(n) gives 0 to n - 1, so the list must not be empty here.
    const HorseData& chosen = HorseDatas[QRandomGenerator::global()->bounded(HorseDatas.size())];
    Horse->HorseView().SetActive(true);
    Horse->Init(0, std::make_shared<HorseData>(chosen));
    Horse->Run();
    Horse->figure.rig.Settle(Horse->figure.anim);  // or it would take seconds to get into its stride
}

void HomeController::NextScene() {
    PanelLoading::LoadScene(GameConstant::GameScene::GAME);
}

}  // namespace Trovenna
