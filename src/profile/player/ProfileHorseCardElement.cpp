/*
 * Shows one horse and, on a tap, fetches it again and moves to its profile. ViewHorseDetail sends
 * the request; EnterProfile takes the answer, leaves the horse in GameApp and loads the scene,
 * which is told the id once it has loaded. The tap counter is shared by all cards, so a slow
 * answer to an earlier tap cannot win over a later one.
 */
#include "profile/player/ProfileHorseCardElement.h"

#include "api/MainMenuApiHelper.h"
#include "api/WebRequestManager.h"
#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "engine/data/Record.h"
#include "kit/Texts.h"
#include "profile/Connection.h"
#include "profile/horse/ProfileController.h"
#include "routes/ProfileRoutes.h"
#include "ui/FadeAnimation.h"
#include "ui/frame/ScreenMoves.h"

namespace Trovenna {

namespace {

int s_taps = 0;  ///< on all cards: the player sees the horse of the latest

/// The overlay stays until the scene shows the horse.
void EnterProfile(bool, int code, const QByteArray& body) {
    const HorseDetailData horse = ReadRecord<HorseDetailResponse>(body).data;
    // No scene follows in this case, so the overlay has to be faded here.
    if (code != 200 || horse.id == 0) return FadeAnimation::Instance()->WaitingFadeOut();

    GameApp& app = *GameApp::Instance();
    // Stored before the load begins, so that it is there when the scene starts.
    app.PreloadedHorseDetail = std::make_shared<HorseDetailData>(horse);
    app.UnloadGameStream();
    World::Current().scenes.Load("Profile")->completed = {
        &app, [id = horse.id] {
            if (ProfileController::Instance) ProfileController::Instance->ShowHorseDetail(id);
        }};
}

}  // namespace

void ProfileHorseCardElement::OnCreated() {
    card.button.clicked.AddListener(this, &ProfileHorseCardElement::ViewHorseDetail);
}

void ProfileHorseCardElement::Init(const HorseDetailData& horse) {
    const Career& career = horse.career;
    m_horseId = horse.id;
    card.Init(horse);
    card.txtName.SetText(Texts::Name(StringUtils::GetStringName(horse.name, 27)));
    // Copied because replace changes the string itself; IN_GUILD is shown as IN GUILD.
    card.txtStatus.SetText(QString(horse.own_status).replace(u'_', u' '));
    card.txtCareer.SetText(Texts::Career(career, "#e8a106"));
    card.txtWinRate.SetText(Texts::Rates(career.first_count, career.win_count, career.total_number_of_races));
    // Must come before the avatar is asked for: if the callback ran at once, the sign would
    // otherwise be shown after it and stay.
    objLoading.SetShown(true);
    card.avatar.SetAvatar(horse, {this, [this] { objLoading.SetShown(false); }});
}

void ProfileHorseCardElement::ViewHorseDetail() {
    if (!RequireConnection()) return;
    Signals::Get<OnResetUIStatus>().Dispatch();
    RequestCallback callback(this, EnterProfile);
    // If card A is tap 1 and card B tap 2, the answer for A compares 1 with 2 and no longer
    // counts.
    callback.While([tap = ++s_taps, isHere = ScreenMoves::Watch()] { return tap == s_taps && isHere(); });
    MainMenuApiHelper::GetHorseById(m_horseId, WebRequestManager::Instance()->rules->CoverScreen(callback));
}

}  // namespace Trovenna
