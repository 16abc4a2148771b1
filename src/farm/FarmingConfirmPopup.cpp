#include "farm/FarmingConfirmPopup.h"

#include "kit/Navigation.h"

namespace Trovenna {

void FarmingConfirmPopup::AddListeners() {
    btnYes.clicked.AddListener(this, &FarmingConfirmPopup::OnClickYes);
    btnNo.clicked.AddListener(this, &FarmingConfirmPopup::OnClickNo);
}

void FarmingConfirmPopup::OnPropertiesSet() {
    txtTitle.SetText(Properties().Title);
    txtContent.SetText(Properties().Content);
}

void FarmingConfirmPopup::OnClickYes() {
    const Callback<> agreed = Properties().ActionYes;
    UI_Close();
    agreed();
}

void ConfirmFarming(const QString& title, const QString& content, const Callback<>& agreed) {
    auto terms = std::make_shared<FarmingConfirmProperties>();
    terms->Title = title;
    terms->Content = content;
    terms->ActionYes = agreed;
    OpenPopup(ScreenIds::FarmingConfirmPopup, terms);
}

}  // namespace Trovenna
