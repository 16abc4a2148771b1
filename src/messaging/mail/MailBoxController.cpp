#include "messaging/mail/MailBoxController.h"

#include "api/MainMenuApiHelper.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "engine/Log.h"
#include "messaging/Uncovered.h"

namespace Trovenna {

namespace {

constexpr int MailsOnAPage = 10;
constexpr qsizetype MostMails =
    10 * MailsOnAPage;  // that are shown when a server sends more than it was asked

auto HasId(int id) {
    return [id](const std::shared_ptr<Email>& mail) { return mail->Id == id; };
}

}  // namespace

void MailBoxController::SendAPIGetEmail(ParameterTable& param, const Callback<>& callback,
                                        const Callback<>& failed) {
    param["limit"] = MailsOnAPage;
    m_renewal.Drop();
    const auto take = [this, callback, query = param](const MailBoxData& data) {
        m_query = query;
        Init(data);
        callback();
    };
    const auto fail = [failed] {
        Log::Warn("[MailBox] The page could not be read");
        failed();
    };
    MainMenuApiHelper::GetUserEmail(param, m_page.Into(Reading::Quiet, take, fail));
}

void MailBoxController::SendAPIChangeEmailpage(EmailType type, int page, const Callback<>& callback) {
    ParameterTable query{{"limit", MailsOnAPage}, {"page", page}, {"type", type}};
    SendAPIGetEmail(query, callback);
}

void MailBoxController::ReadPageAgain() {
    if (m_page.IsRunning()) return;
    const auto take = [this](const MailBoxData& data) {
        Init(data);
        Signals::Get<OnInitContent>().Dispatch();
    };
    MainMenuApiHelper::GetUserEmail(m_query, m_renewal.Into(Reading::Quiet, take));
}

void MailBoxController::Init(const MailBoxData& data) {
    totalPage = data.total_page;
    _allEmail.clear();
    for (const EmailRecord& record : data.records.first(std::min(data.records.size(), MostMails))) {
        const auto same = std::ranges::find_if(_allEmail, HasId(record.id));
        (same != _allEmail.end() ? *same : _allEmail.emplace_back()) = std::make_shared<Email>(record);
    }
}

std::shared_ptr<Email> MailBoxController::GetMailById(int id) const {
    if (const auto mail = std::ranges::find_if(_allEmail, HasId(id)); mail != _allEmail.end()) return *mail;
    Log::Line("Can't find mailId: " + QString::number(id));
    return nullptr;
}

void MailBoxController::SendAPIReadEmail(int id, const Callback<>& callback) {
    MainMenuApiHelper::ReadEmail(id, OnSuccess("Read", callback));
}

void MailBoxController::SendAPIReadAllEmail(EmailType type, const Callback<>& callback) {
    MainMenuApiHelper::ReadAllEmail({{"type", type}}, OnSuccess("Read all", callback));
}

void MailBoxController::GetNumberOfUnread(const Callback<>& callback) {
    const auto tell = [callback](const QList<Unread>& counts) {
        Signals::Get<OnReceiveMails>().Dispatch({200, counts});
        callback();
    };
    MainMenuApiHelper::ReceiveMails(m_unread.Into(Reading::Quiet, tell));
}

void MailBoxController::SendAPIDeleteEmail(int id, const Callback<>& callback) {
    const std::shared_ptr<Email> mail = GetMailById(id);
    if (!mail) return;
    if (mail->HasReward() && !mail->IsClaimReward)
        return ShowMessage("Information", "Please claim reward before delete");

    const auto forget = [=, this] {
        std::erase_if(_allEmail, HasId(id));
        Signals::Get<OnInitContent>().Dispatch();
        GetNumberOfUnread();
        callback();
    };
    MainMenuApiHelper::DeleteEmail(id, OnSuccess("Delete", {this, forget}));
}

void MailBoxController::SendAPIClaimRewardEmail(int id, const Callback<>& callback) {
    if (m_claiming.contains(id)) return;
    m_claiming.insert(id);
    const auto tell = [this, callback] {
        StartRoutine(TellOfClaim());
        GameApp::Instance()->LoadUserResource(false);  // its own toast would take the place of this one
        callback();
    };
    // The answer to an earlier claim may have been lost: the page says whether the reward has been paid.
    const auto refuse = [this] { ReadPageAgain(); };
    const auto release = [this, id, refuse](RequestEnd end) {
        m_claiming.remove(id);
        if (end != RequestEnd::Answered) refuse();
    };
    MainMenuApiHelper::ClaimRewardInEmail(
        id, OnSuccess("Claim", {this, tell}, {this, refuse}).WhenEnded(release));
}

Routine MailBoxController::TellOfClaim() {
    co_await Wait::Until(IsScreenUncovered);
    ShowToast("Claim reward successful!");
}

RequestCallback MailBoxController::OnSuccess(const QString& operation, const Callback<>& callback,
                                             const Callback<>& refused) {
    return {this, [=](bool, int code, const QByteArray&) {
                if (code == 200) return callback();
                Log::Warn(QString("[MailBox] %1 was refused with %2").arg(operation).arg(code));
                refused();
            }};
}

}  // namespace Trovenna
