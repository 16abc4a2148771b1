/*
 * Fetches the player's mails a page at a time, holds the latest page and sends what is done to
 * single mails. SendAPIGetEmail fills `_allEmail` through Init and remembers the query that it
 * answers; claims later start their search from that query's page. Claiming and deleting run
 * through one Action for each mail, which is given LookFor as its way to learn how the mail stands
 * on the server. Signals tell the window when its rows or the unread counts are out of date.
 */
#include "messaging/mail/MailBoxController.h"

#include "api/MainMenuApiHelper.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "engine/Log.h"
#include "ui/Uncovered.h"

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
    const auto take = [this, callback, query = param](const MailBoxData& data) {
        // Stored only with the answer, so that it describes the mails held now. A page that was
        // asked for but failed must not change where LookFor searches.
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

/// Among all mails from this page on, one page a second: one that has been read is no longer on a page of
/// unread ones, but stays in sight. `gone` runs when the last page has come without it.
Truth MailBoxController::LookFor(int id, int page, const Callback<>& gone, int pagesLeft) {
    // With the default of 10 pagesLeft, a search from page 3 reads page 12 at the latest. If it
    // stops there with more pages to come, `gone` doesn't run, because the mail may be on one of
    // those.
    const auto take = [=, this](const MailBoxData& data) -> Truth {
        const std::shared_ptr<Email> mail = GetMailById(id);
        if (!mail) return {};  // the player has left the page
        const auto fresh = std::ranges::find(data.records, id, &EmailRecord::id);
        if (fresh != data.records.end()) {
            *mail = Email(*fresh);
            Signals::Get<OnInitContent>().Dispatch();
        } else if (data.records.isEmpty() || page >= data.total_page) {
            gone();
        } else if (pagesLeft > 1) {
            return LookFor(id, page + 1, gone, pagesLeft - 1).After(1);
        }
        return {};
    };
    const ParameterTable query{{"limit", MailsOnAPage}, {"page", page}, {"type", m_query.Value("type")}};
    return Truth(this, std::bind_front(MainMenuApiHelper::GetUserEmail, query), take);
}

void MailBoxController::Init(const MailBoxData& data) {
    totalPage = data.total_page;
    _allEmail.clear();
    for (const EmailRecord& record : data.records.first(std::min(data.records.size(), MostMails))) {
        // An id sent twice keeps its first place but takes the later record: 5, 7, 5 gives two
        // mails, 5 and 7, with 5 from the third record.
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
    MainMenuApiHelper::ReceiveMails(m_unread.Into(Reading::Silent, tell));
}

void MailBoxController::SendAPIDeleteEmail(int id, const Callback<>& callback) {
    const std::shared_ptr<Email> mail = GetMailById(id);
    // A mail that isn't on the held page is left alone: nothing is sent and the callback doesn't
    // run.
    if (!mail) return;
    if (mail->HasReward() && !mail->IsClaimReward)
        return ShowMessage("Information", "Please claim reward before delete");

    // Shared by the direct success and by LookFor's `gone`. The mail has to leave the list before
    // the signal, as the listener builds its rows from that list. Erasing an id that is already
    // gone does no harm.
    const auto forget = [=, this] {
        std::erase_if(_allEmail, HasId(id));
        Signals::Get<OnInitContent>().Dispatch();
        GetNumberOfUnread();
        callback();
    };
    // try_emplace returns the Action already kept for this id, or makes one, so repeated taps on a
    // mail meet the same Action.
    m_deletions.try_emplace(id, this).first->second.Run(
        {.deed = {"delete mail", id, LookFor(id, 1, {this, forget})},
         .send = std::bind_front(MainMenuApiHelper::DeleteEmail, id),
         .waiting = Action::Nothing,
         .done = [forget](const QByteArray&) { forget(); },
         .refused = [](const QByteArray&) {}});
}

void MailBoxController::SendAPIClaimRewardEmail(int id, const Callback<>& callback) {
    const auto tell = [this, callback](const QByteArray&) {
        StartRoutine(TellOfClaim());
        GameApp::Instance()->LoadUserResource(false);  // its own toast would take the place of this one
        callback();
    };
    m_claims.try_emplace(id, this).first->second.Run(
        {.deed = {"claim gift", id, LookFor(id, m_query.Value("page").ToInt())},
         .send = std::bind_front(MainMenuApiHelper::ClaimRewardInEmail, id),
         .waiting = Action::Nothing,
         .done = tell,
         .refused = [](const QByteArray&) {}});
}

Routine MailBoxController::TellOfClaim() {
    // The toast waits until nothing covers the screen; the caller's callback doesn't wait with it.
    co_await Wait::Until(IsScreenUncovered);
    ShowToast("Claim reward successful!");
}

RequestCallback MailBoxController::OnSuccess(const QString& operation, const Callback<>& callback) {
    return {this, [=](bool, int code, const QByteArray&) {
                // Only 200 runs the callback. Other codes are logged, and the mails keep their
                // marks.
                if (code == 200) return callback();
                Log::Warn(QString("[MailBox] %1 was refused with %2").arg(operation).arg(code));
            }};
}

}  // namespace Trovenna
