/*
 * Shows one mail as a row that opens and closes, and passes the player's taps on to
 * MailBoxController. Init binds the row to a mail and has to run before any tap or ShowState,
 * since they use `_email` unchecked. The read and claimed marks change only in the callbacks of
 * successful requests, after which ShowState draws them again. The mail is shared with the
 * controller, so the marks outlast the row.
 */
#include "messaging/mail/EmailUiElement.h"

#include "kit/Questions.h"
#include "messaging/mail/MailBoxController.h"

namespace Trovenna {

EmailUiElement::EmailUiElement() {
    _btnDelete.clicked.AddListener(this, &EmailUiElement::OnClickDelete);
    _btnClickToCheck.clicked.AddListener(this, &EmailUiElement::OnClickExpandEmail);
    _btnClickToCollapse.clicked.AddListener(this, [this] { SetExpanded(false); });
    _btnClaim.clicked.AddListener(this, &EmailUiElement::OnClickClaimReward);
    QObject::connect(&_txtContent, &Text::linkPressed, [this](const QString& id) { OpenLink(id); });
}

void EmailUiElement::Init(const std::shared_ptr<Email>& email) {
    _email = email;
    const LinkedText content(email->Content);
    // Replaced together with the text, because the ids in its links are keys of this very table;
    // OpenLink ignores an id that isn't in it.
    _links = content.addresses;
    _txtTitle.SetText(email->Title);
    _txtContent.SetText(content.text);
    _txtTime.SetText(email->CreateTime);
    _rewardEmail.InitData(email->Items, email->IsClaimReward);
    SetExpanded(false);
    ShowState();
}

void EmailUiElement::ShowState() {
    unreadMark.SetShown(!_email->IsRead);
    giftMark.SetShown(_email->HasReward() && !_email->IsClaimReward);
    _btnClaim.SetInteractable(!_email->IsClaimReward);
}

void EmailUiElement::SetExpanded(bool expanded) {
    _btnClickToCheck.SetShown(!expanded);
    _btnClickToCollapse.SetShown(expanded);
    _rewardEmail.SetShown(expanded && _email->HasReward());
    // Follows the reward panel, so a closed row or a mail without rewards offers nothing to claim.
    // Whether the button can be pressed is decided in ShowState.
    _btnClaim.SetShown(_rewardEmail.IsShown());
}

void EmailUiElement::SetEmailRead() {
    _email->MarkRead();
    ShowState();
    MailBoxController::Instance()->GetNumberOfUnread();
}

void EmailUiElement::OnClickExpandEmail() {
    SetExpanded(true);
    // Sent at every opening, also for a mail already read. The row opens at once, but its unread
    // mark waits for the server's success.
    MailBoxController::Instance()->SendAPIReadEmail(_email->Id, {this, &EmailUiElement::SetEmailRead});
}

void EmailUiElement::OnClickDelete() {
    // The rows may be made anew while the player thinks.
    const auto remove = [id = _email->Id, read = Callback<>(this, &EmailUiElement::SetEmailRead)] {
        MailBoxController::Instance()->SendAPIReadEmail(id, read);
        MailBoxController::Instance()->SendAPIDeleteEmail(id);
    };
    // The answer belongs to the controller and not to this row, and `remove` carries a copy of the
    // id, so the deletion still goes out when the row is gone.
    Ask(Parting({"Information", "Are you sure you want to delete this email?"}),
        {MailBoxController::Instance(), remove});
}

void EmailUiElement::OnClickClaimReward() {
    const auto claimed = [this] {
        _email->ClaimReward();
        ShowState();
    };
    MailBoxController::Instance()->SendAPIClaimRewardEmail(_email->Id, {this, claimed});
}

void EmailUiElement::OpenLink(const QString& id) {
    if (_links.contains(id)) Device().phone->OpenAddress(_links[id]);
}

}  // namespace Trovenna
