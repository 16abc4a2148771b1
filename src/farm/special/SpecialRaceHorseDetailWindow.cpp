/*
 * Shows one horse as a read-only sheet and lets its owner withdraw it. New properties set the
 * title and pass the horse to Init, which decides whether the withdraw button is shown, while
 * SetInteractable decides whether it can be pressed. A finished withdrawal leaves by the same path
 * as the back button.
 */
#include "farm/special/SpecialRaceHorseDetailWindow.h"

#include "base/StringUtils.h"
#include "engine/data/EnumNames.h"
#include "kit/Texts.h"
#include "routes/BalanceSignals.h"

namespace Trovenna {

void SpecialRaceHorseDetailWindow::AddListeners() {
    btnBack.clicked.AddListener(this, &SpecialRaceHorseDetailWindow::OnClickBack);
    btnWithdraw.clicked.AddListener(this, &SpecialRaceHorseDetailWindow::OnClickWithdraw);
    Signals::Get<OnSetInteractable>().AddListener(this, &SpecialRaceHorseDetailWindow::SetInteractable);
}

void SpecialRaceHorseDetailWindow::OnPropertiesSet() {
    const SpecialRaceScreen screen = Properties().Screen;
    txtTitle.SetText(screen == SpecialRaceScreen::FARM ? EnumName(GameApp::Instance()->SpecialRaceModeScreen)
                                                       : EnumName(screen));
    Init(Properties().Data.horse);
}

void SpecialRaceHorseDetailWindow::Init(const HorseDetailData& horse) {
    sheet.Init(horse, HorseSheet::ReadOnly);
    sheet.SetOwner(horse.user.id, {}, {});
    sheet.txtOwner.SetText("Owner: " +
                           Texts::Name(StringUtils::GetStringName(horse.user.name), horse.owner.guild_tag));
    txtTokenId.SetText(QString::number(horse.token_id));

    // Two ids of 0 would also compare equal, so a horse without an owner's id is ruled out first.
    const bool isOwn = horse.user.id > 0 && horse.user.id == GameApp::Instance()->UserInfomation.id;
    btnWithdraw.SetShown(isOwn && !SpecialRaceState::IsPastEventOpen());
    // m_transfer belongs to the window, not to the horse, so a withdrawal still running keeps the
    // button off for the next horse too.
    SetInteractable(!m_transfer.IsRunning());
}

void SpecialRaceHorseDetailWindow::SetInteractable(bool isInteractable) {
    const bool isUnlocked =
        SpecialRaceState::IsHistory() || Properties().TournamentStatus == TournamentStatus::POOL_OPEN;
    btnWithdraw.SetInteractable(isInteractable && isUnlocked &&
                                Properties().Screen == SpecialRaceScreen::FARM);
}

void SpecialRaceHorseDetailWindow::OnClickWithdraw() {
    // Copied, since the window may show another horse or be closed when the answer comes; then it
    // is left alone.
    const int horseId = Properties().Data.horse.id;
    m_transfer.Withdraw(horseId, {this, [this, horseId] {
                                      if (IsOpen() && Properties().Data.horse.id == horseId) OnClickBack();
                                  }});
}

}  // namespace Trovenna
