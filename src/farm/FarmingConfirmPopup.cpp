/*
 * Fills a yes-or-no popup from its properties and runs the caller's callback on yes, while no just
 * closes it. ConfirmFarming packs a question and its callback into those properties and opens the
 * popup.
 */
#include "farm/FarmingConfirmPopup.h"

namespace Trovenna {

void FarmingConfirmPopup::AddListeners() {
    btnYes.clicked.AddListener(this, &FarmingConfirmPopup::OnClickYes);
    btnNo.clicked.AddListener(this, &FarmingConfirmPopup::OnClickNo);
}

void FarmingConfirmPopup::OnPropertiesSet() {
    txtTitle.SetText(Properties().Title);
    txtContent.SetText(Properties().Content);
    parting.SetShown(Properties().IsParting);
}

void FarmingConfirmPopup::OnClickYes() {
    // Copied before the close, so that the call doesn't depend on the properties of a popup that
    // has been closed.
    const Callback<> agreed = Properties().ActionYes;
    UI_Close();
    agreed();
}

void ConfirmFarming(const Question& question, const Callback<>& agreed) {
    auto terms = std::make_shared<FarmingConfirmProperties>();
    terms->Title = question.title;
    terms->Content = question.message;
    terms->IsParting = question.isParting;
    terms->ActionYes = agreed;
    OpenPopup(ScreenIds::FarmingConfirmPopup, terms);
}

}  // namespace Trovenna
