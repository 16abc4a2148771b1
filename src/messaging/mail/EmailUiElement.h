#pragma once

#include "engine/controls/Button.h"
#include "engine/objects/Component.h"
#include "messaging/mail/Email.h"
#include "messaging/mail/LinkedText.h"
#include "messaging/mail/RewardEmailElement.h"

namespace Trovenna {

/// One mail in the mailbox. Opened, it shows its whole text and its rewards, and counts as read.
class EmailUiElement : public Component {
public:
    EmailUiElement();

    void Init(const std::shared_ptr<Email>& email);
    const Email& CurrentEmailData() const { return *_email; }
    void ShowState();  ///< whether it is read, and claimed

    Text _txtTitle{this, "_txtTitle"};
    Text _txtContent{this, "_txtContent"};
    Text _txtTime{this, "_txtTime"};
    Button _btnDelete{this, "_btnDelete"};
    Button _btnClickToCheck{this, "_btnClickToCheck"};
    Button _btnClickToCollapse{this, "_btnClickToCollapse"};
    Button _btnClaim{this, "_btnClaim"};
    Control unreadMark{this, "unreadMark"};  ///< without it the row is grey
    Control giftMark{this, "giftMark"};      ///< there is something to claim
    RewardEmailElement _rewardEmail{this, "_rewardEmail"};

private:
    void SetEmailRead();
    void OnClickDelete();
    void OnClickExpandEmail();
    void OnClickClaimReward();
    void OpenLink(const QString& id);
    void SetExpanded(bool expanded);

    std::shared_ptr<Email> _email;
    QHash<QString, QString> _links;
};

}  // namespace Trovenna
