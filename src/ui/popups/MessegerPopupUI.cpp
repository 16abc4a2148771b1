/*
 * Fills a message popup from its properties and turns a press of either button into its answer.
 * Both buttons end in Answer, which closes the popup first and runs the chosen callback last.
 */
#include "ui/popups/MessegerPopupUI.h"

#include "content/UISoundManager.h"
#include "ui/FadeAnimation.h"
#include "ui/frame/UIFrame.h"

namespace Trovenna {

void MessegerPopupUI::AddListeners() {
    m_btnOk.clicked.AddListener(this, [this] { Answer(Properties().OnClickOK); });
    m_btnCancel.clicked.AddListener(this, [this] { Answer(Properties().OnClickCancel); });
}

void MessegerPopupUI::OnPropertiesSet() {
    const MessegerPopupProperties& message = Properties();
    m_txtTitle.SetText(message.Title.isEmpty() ? "Notification" : message.Title);
    m_txtContent.SetSprites(message.SpriteAssetOfTextContent);
    m_txtContent.SetAlignment(message.TextAlignmentOption);
    m_txtContent.SetText(message.Message);
    m_txtOKText.SetSprites(message.SpriteAssetOfTextContent);
    m_txtOKText.SetText(message.OKText);
    m_txtCancelText.SetText(message.CancelText);

    m_btnOk.SetShown(!message.HideButton);
    m_btnCancel.SetShown(message.ShowOption);
    // IsParting counts only together with a cancel button; alone it shows nothing.
    parting.SetShown(message.ShowOption && message.IsParting);
    // A width of 0 or below becomes -1, the same value that the height has here.
    const QSizeF size(message.CustomButtonWidth > 0 ? message.CustomButtonWidth : -1, -1);
    m_btnOk.SetSize(size);
    m_btnCancel.SetSize(size);

    // What must be answered can't lie beneath the cover of a request. That of a scene goes by itself.
    if (FadeAnimation* cover = FadeAnimation::Instance(); cover && cover->IsBusy()) cover->FadeOutThen({});
    if (UISoundManager* sounds = UISoundManager::Instance()) sounds->SoundClick("noti");
}

void MessegerPopupUI::Answer(Callback<> action) {
    // A TroubleProperties popup came unasked, so its answer mustn't close the message that it
    // happens to cover.
    const bool isUnasked = dynamic_cast<const TroubleProperties*>(&Properties());
    // The window beneath is looked up before this popup closes. The cast gives null for another
    // kind of window, which then stays open.
    auto* under = useType1 && !isUnasked ? dynamic_cast<MessegerPopupUI*>(WindowUnder()) : nullptr;
    if (under) under->UI_Close();
    UI_Close();
    action();
}

}  // namespace Trovenna
