/*
 * Builds ready-made Truths: apart from OfBalances, which asks nothing, each puts one question to
 * MainMenuApiHelper on behalf of GameApp and spreads the answer by signal.
 */
#include "kit/deeds/Truths.h"

#include "api/MainMenuApiHelper.h"
#include "core/GameApp.h"
#include "routes/HubSignals.h"
#include "routes/ProfileRoutes.h"

namespace Trovenna {

Truth Truths::OfBalances() {
    return {};
}

Truth Truths::OfHorse(int id) {
    return Truth(GameApp::Instance(), std::bind_front(MainMenuApiHelper::GetHorseById, id),
                 [](const HorseDetailData& horse) { Signals::Get<OnHorseRead>().Dispatch(horse); });
}

// `gone` runs on a 400, 403 or 404; another failure, such as a 500, runs neither callback.
Truth Truths::OfRace(int id, const Callback<>& gone) {
    return Truth(
        GameApp::Instance(), std::bind_front(MainMenuApiHelper::GetRaceById, id),
        [](const RaceDetailData& race) { Signals::Get<OnRaceRead>().Dispatch(race); }, gone);
}

Truth Truths::OfPlayer() {
    const auto ask = [](const auto& answer) { MainMenuApiHelper::GetUserInfo(answer, false); };
    const auto keep = [](const UserInfomation& player) {
        // Stored before the dispatch, so that whoever reloads on the signal already reads the new
        // player.
        GameApp::Instance()->UserInfomation = player;
        Signals::Get<ReloadTopBar>().Dispatch();
    };
    return Truth(GameApp::Instance(), ask, keep);
}

}  // namespace Trovenna
