/*
 * Takes a horse's renaming through its steps, each started by the outcome of the one before: the
 * fee opens the popup, its OK button sends the name to be validated, and a valid name leads to the
 * question and the paid request. The typed name arrives apart from this chain, by OnEditName, and
 * waits in valueToChange.
 */
#include "profile/care/HorseRenaming.h"

#include "api/MainMenuApiHelper.h"
#include "base/FunctionUtils.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "engine/data/NumberText.h"
#include "kit/deeds/Truths.h"
#include "profile/care/ChangeHorseNamePopUp.h"
#include "routes/HubRoutes.h"
#include "ui/ScreenIds.h"
#include "ui/UIFrameManager.h"
#include "ui/popups/InputPopupProperties.h"

namespace Trovenna {

HorseRenaming::HorseRenaming(Callback<> renamed) : m_renamed(std::move(renamed)) {
    // The popup sends its starting name as well, so no value stays from an earlier horse.
    Signals::Get<OnEditName>().AddListener(this, [this](const QString& name) { valueToChange = name; });
}

void HorseRenaming::OnEditHorseName(int horseId, const QString& name) {
    const auto offer = [=, this](const HorseFeeDetail& answer) {
        const QString fee = NumberText(answer.fee);
        auto popup = std::make_shared<ChangeHorseNameProperties>();
        popup->Message = name;
        popup->OKText = fee + FunctionUtils::GetIconCurrency("ORVA_NEW");
        popup->ShowOption = true;
        popup->IsEnough = answer.enough;
        // The fee goes along as text, so the question names the same amount as the button.
        popup->OnClickOK = {this, [=, this] { ValidateName(horseId, fee); }};
        OpenPopup(ScreenIds::ChangeHorseNamePopUp, popup);
    };
    MainMenuApiHelper::GetFeeToChangeHorseName(
        horseId, m_feeReading.Into(Reading::Told, offer).Holding(ShowBusyPopup()));
}

void HorseRenaming::ValidateName(int horseId, const QString& fee) {
    // A copy, so the name that is validated is the one that is paid for, even if the field changes
    // meanwhile.
    const QString name = valueToChange;
    if (name.isEmpty()) return;
    m_validation.Run({.deed = Deed::Asking("validate name"),
                      .ask =
                          [=](const RequestCallback& answer) {
                              MainMenuApiHelper::ValidateHorseName(horseId, {{"name", name}}, answer);
                          },
                      .done = [=, this](const QByteArray&) { ChangeHorseName(horseId, name, fee); },
                      .refused =
                          [](const QByteArray& body) {
                              // Reaches the popup as its warning; the player has not been asked to
                              // pay yet.
                              Signals::Get<WarningInputSignal>().Dispatch(ServerMessage(body));
                          }});
}

void HorseRenaming::ChangeHorseName(int horseId, const QString& name, const QString& fee) {
    const auto done = [this](const QByteArray&) {
        m_renamed();
        // The fee has changed the balance.
        GameApp::Instance()->LoadUserResource(false);
    };
    m_change.Run({.deed = Deed("rename horse", horseId, Truths::OfHorse(horseId)).CostingEachTime(),
                  .question = Question{"CONFIRM", "You need to pay " + fee + " ORVA to continue.\n OK?"},
                  .send =
                      [=](const auto& answer) {
                          MainMenuApiHelper::ChangeHorseName(horseId, {{"name", name}}, answer);
                      },
                  .toast = "Change horse name successfully!",
                  .done = done});
}

}  // namespace Trovenna
