#pragma once

#include <map>

#include "base/DSingleton.h"
#include "engine/data/ParameterTable.h"
#include "kit/Action.h"
#include "kit/Reading.h"
#include "messaging/mail/Email.h"

namespace Trovenna {

/// The page has changed by itself, as when a mail is deleted: the rows are to be made anew.
struct OnInitContent : Signal<> {};
struct OnReceiveMails : Signal<const MailBoxUnread&> {};

/// The way to the player's mails, and the page of them that was fetched last. A request's callback runs only
/// when it has succeeded; a refusal changes nothing.
class MailBoxController : public DSingleton<MailBoxController> {
public:
    MailBoxController() { m_IsNeedDestroy = true; }

    int totalPage = 0;

    /// Only the answer to the latest of these counts. `param` keeps the "limit" that it is given.
    void SendAPIGetEmail(ParameterTable& param, const Callback<>& callback, const Callback<>& failed = {});
    void SendAPIChangeEmailpage(EmailType type, int page, const Callback<>& callback);

    void SendAPIReadEmail(int id, const Callback<>& callback);
    void SendAPIReadAllEmail(EmailType type, const Callback<>& callback);
    void GetNumberOfUnread(const Callback<>& callback = {});
    void SendAPIDeleteEmail(int id, const Callback<>& callback = {});
    void SendAPIClaimRewardEmail(int id, const Callback<>& callback);

    std::vector<std::shared_ptr<Email>> GetMails() const { return _allEmail; }
    std::shared_ptr<Email> GetMailById(int id) const;

private:
    void Init(const MailBoxData& data);
    Truth LookFor(int id, int page, const Callback<>& gone = {}, int pagesLeft = 10);
    RequestCallback OnSuccess(const QString& operation, const Callback<>& callback);
    Routine TellOfClaim();

    std::vector<std::shared_ptr<Email>> _allEmail;  ///< in the server's order
    ParameterTable m_query;                         ///< that the page answers
    Reading m_page{this};
    Reading m_unread{this};
    std::map<int, Action> m_claims, m_deletions;  ///< by mail
};

}  // namespace Trovenna
