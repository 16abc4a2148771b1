/*
 * Shows a horse's experience against its next level and sells the level. OnPropertiesSet draws
 * everything from the properties, so an answer that changes them, be it a horse or a fee, calls it
 * again while the popup is open. AskToLevelUp runs the purchase: a question with the price, the
 * request, then a fresh balance and a reload of the horse.
 */
#include "profile/care/ExpPopup.h"

#include "api/MainMenuApiHelper.h"
#include "base/FunctionUtils.h"
#include "core/GameApp.h"
#include "economy/items/HorseScreenSignals.h"
#include "engine/data/NumberText.h"
#include "kit/GameConstant.h"
#include "routes/ProfileRoutes.h"

namespace Trovenna {

void ExpPopup::AddListeners() {
    m_btnCancel.clicked.AddListener(this, &ExpPopup::UI_Close);
    m_btnLevelUp.clicked.AddListener(this, &ExpPopup::AskToLevelUp);
    Signals::Get<OnHorseRead>().AddListener(this, [this](const HorseDetailData& horse) {
        // The signal may bring a horse other than the one offered here. The properties of a closed
        // popup are updated but not drawn.
        if (horse.id != Properties().HorseId) return;
        Properties().Take(horse.level);
        if (IsOpen()) OnPropertiesSet();
    });
}

void ExpPopup::OnPropertiesSet() {
    const ExpPopupProperties& offer = Properties();
    const int missing = offer.ExpNeedToLevelUp - offer.CurrentExp;
    m_textLevel.SetText(QString::number(offer.Level));
    m_textNextLevel.SetText(QString::number(offer.Level + 1));
    m_textCurrentExp.SetText(QString("%1/%2").arg(offer.CurrentExp).arg(offer.ExpNeedToLevelUp));
    // 80 of 100 fills 0.8 and leaves 20 missing; a goal of zero shows a full bar instead of
    // dividing by it.
    m_imageFill.SetFill(offer.ExpNeedToLevelUp > 0 ? double(offer.CurrentExp) / offer.ExpNeedToLevelUp : 1);
    m_textNote.SetText(missing > 0
                           ? QString("To increase level %1, you need more <color=#27D217>%2</color> Exp")
                                 .arg(offer.Level + 1)
                                 .arg(missing)
                           : "You already have enough Exp to level up");

    const double balance = GameApp::Instance()->GetResourcesAmount("ORVA_NEW");
    m_txtEHtcCost.SetText(NumberText(offer.LevelUpCost));
    // Needs both the experience and the balance; a balance equal to the cost is enough.
    m_btnLevelUp.SetInteractable(missing <= 0 && !FunctionUtils::IsGreaterThan(offer.LevelUpCost, balance));
}

void ExpPopup::AskToLevelUp() {
    const int id = Properties().HorseId;
    const auto takeFee = [this, id](const HorseFeeDetail& fee) {
        // The popup may have been given another horse before the answer came.
        if (id != Properties().HorseId) return;
        Properties().LevelUpCost = fee.fee;
        if (IsOpen()) OnPropertiesSet();
    };
    const Truth price(this, std::bind_front(MainMenuApiHelper::GetFeeToUpHorseLevel, id), takeFee);
    const auto celebrate = [id](const QByteArray&) {
        GameApp::Instance()->LoadUserResource(false);
        Signals::Get<ReloadHoreDataSignal>().Dispatch(id);
    };
    // Passes the horse to the signal's listeners, this popup among them, and hands on the fee as
    // the next thing to read.
    const auto takeHorse = [price](const HorseDetailData& horse) {
        Signals::Get<OnHorseRead>().Dispatch(horse);
        return price;  // of the level that it has by now
    };
    m_levelUp.Run({.deed = Deed("level up", id,
                                Truth(this, std::bind_front(MainMenuApiHelper::GetHorseById, id), takeHorse))
                               .CostingEachTime(),
                   .question = Question{"LEVEL UP", QString("You need to pay %1 ORVA to upgrade.\nOK?")
                                                        .arg(m_txtEHtcCost.GetText())},
                   .send = [id](const auto& answer) { MainMenuApiHelper::LevelUpHorse(id, answer); },
                   .toast = "Level up succesful!",
                   .done = celebrate,
                   .refused = [](const QByteArray&) {}});
}

}  // namespace Trovenna
