/*
 * Shows the controller's page of mails under a tab and a filter. Tabs, filter, page buttons and
 * refresh all end in Fetch, which locks the paging and asks MailBoxController; success goes to
 * InitContent and failure to OnUnreadable, and both unlock the paging through ShowPaging. `page`
 * and `m_shown` tell what is on screen, while `_currentType` and the drop-down tell what is
 * wanted, and the two differ while an answer is awaited.
 */
#include "messaging/mail/MailBoxWindow.h"

#include "kit/Questions.h"
#include "messaging/mail/MailBoxController.h"

namespace Trovenna {

void MailBoxWindow::AddListeners() {
    _btnBack.clicked.AddListener(this, &MailBoxWindow::OnClickBack);
    for (Button* button : {&_btnRefresh, &btnRetry})
        button->clicked.AddListener(this, &MailBoxWindow::Reload);
    _btnReadAll.clicked.AddListener(this, &MailBoxWindow::OnConfirmReadAll);
    paging.m_btnPre.clicked.AddListener(this, [this] { OnPageBtnClick(page - 1); });
    paging.m_btnNext.clicked.AddListener(this, [this] { OnPageBtnClick(page + 1); });
    sortDropDown.SetOptions(QStringList{"All", "Unread", "Read"});
    sortDropDown.changed.AddListener(this, &MailBoxWindow::OnValueSortChanged);
    for (Tab& tab : tabs) {
        tab.toggle.SetGroup(&m_oneTab);
        tab.toggle.changed.AddListener(this, [this, &tab](bool on) {
            // A change of tab also reaches the one that is switched off; without this test it
            // would load its own kind.
            if (!on) return;
            _currentType = tab.type;
            Reload();
        });
    }
    Signals::Get<OnInitContent>().AddListener(this, &MailBoxWindow::OnDeleted);
    Signals::Get<OnReceiveMails>().AddListener(this, &MailBoxWindow::OnShowUnread);
    Signals::Get<OnBtnPageClickSignal>().AddListener(this, [this](int idx) {
        if (IsOpen()) OnPageBtnClick(idx);  // every page bar of the game raises it
    });
    // Empty counts hide the badges until the first real ones arrive.
    OnShowUnread({});
}

void MailBoxWindow::OnPropertiesSet() {
    // Set silently, like the filter below, so that opening doesn't start a Reload of its own
    // beside the fetch at the end.
    tabs[0].toggle.SetOnSilently(true);
    _currentType = tabs[0].type;
    sortDropDown.SetValueSilently(All);
    page = 1;
    // The held page counts as the wanted one from the start, so if the first fetch fails,
    // OnUnreadable leaves its rows in place.
    m_shown = {_currentType, All};
    InitContent();
    MailBoxController::Instance()->GetNumberOfUnread();
    OnPageBtnClick(1);
}

// Pages

void MailBoxWindow::OnPageBtnClick(int idx) {
    // With 5 pages, 6 becomes 5 and 0 becomes 1. Before any page is known totalPage is 0, and the
    // inner max keeps the upper bound from falling below the lower one.
    Fetch(std::clamp(idx, 1, std::max(1, MailBoxController::Instance()->totalPage)));
}

void MailBoxWindow::OnValueSortChanged(int filter) {
    if (filter == All)
        Fetch(1);
    else
        Reload();
}

void MailBoxWindow::Reload() {
    // The second fetch is bounded by the totalPage that the first has brought. It carries no
    // `afterwards`, so the chain ends with it.
    Fetch(1, [this] { OnPageBtnClick(1); });
}

void MailBoxWindow::Fetch(int wantedPage, std::function<void()> afterwards) {
    ParameterTable query{{"page", wantedPage}, {"type", _currentType}};
    // The key is left out for All; otherwise it is true for read mails and false for unread ones.
    if (sortDropDown.Value() != All) query["seen"] = sortDropDown.Value() == OnlyRead;
    // Kind and filter are captured when asking, because the player may change them before the
    // answer comes.
    const auto show = [=, this, wanted = std::pair(_currentType, sortDropDown.Value())] {
        if (!IsOpen()) return;
        page = wantedPage;
        m_shown = wanted;
        InitContent();
        _scrollbar.ScrollTo(0);
        if (afterwards) afterwards();
    };
    paging.Pagging(wantedPage, MailBoxController::Instance()->totalPage);
    paging.SetPaggingIteractable(false);
    MailBoxController::Instance()->SendAPIGetEmail(query, {this, show}, {this, &MailBoxWindow::OnUnreadable});
}

/// Mails of another kind must not pass for those that were asked for.
void MailBoxWindow::OnUnreadable() {
    // Has to precede the lines below, as it shows the paging that they hide when the rows don't
    // match the wanted kind and filter.
    ShowPaging();
    if (m_shown == std::pair(_currentType, sortDropDown.Value())) return;
    _emailElements.Clear();
    paging.SetShown(false);
    btnRetry.SetShown(true);
}

void MailBoxWindow::InitContent() {
    btnRetry.SetShown(false);
    ShowPaging();
    _emailElements.Clear();
    for (const std::shared_ptr<Email>& mail : MailBoxController::Instance()->GetMails())
        _emailElements.Add().Init(mail);
}

void MailBoxWindow::OnDeleted() {
    // While the retry button is shown, the controller still holds mails of another kind or filter,
    // and InitContent would bring them back and hide the button.
    if (!IsOpen() || btnRetry.IsShown()) return;
    const auto ids = [this] {
        QList<int> ids;
        for (const EmailUiElement* row : _emailElements.All()) ids << row->CurrentEmailData().Id;
        return ids;
    };
    const QList<int> before = ids();
    InitContent();
    // What has moved up isn't what the next tap is meant for.
    for (int place = 0; const int id : ids()) {
        // If rows 4, 7, 9 lose 7, place 0 still holds 4 and keeps its touch, while place 1 now
        // holds 9 instead of 7 and drops it.
        if (before.value(place) != id)
            _emailElements.At(place)->Owner().GetPlacement().DropTouch(Placement::TimeToSee);
        ++place;
    }
    // An empty page must not pass for an empty mailbox.
    if (_emailElements.Count() == 0 && MailBoxController::Instance()->totalPage > 1)
        Fetch(std::min(page, MailBoxController::Instance()->totalPage - 1));
}

void MailBoxWindow::ShowPaging() {
    paging.SetShown(MailBoxController::Instance()->totalPage > 0);
    paging.Pagging(page, MailBoxController::Instance()->totalPage);
    paging.SetPaggingIteractable(true);
    // Set after the general unlock, so that the ends stay locked: on page 1 of 3 only the next
    // button works, on page 1 of 1 neither.
    paging.m_btnPre.SetInteractable(page > 1);
    paging.m_btnNext.SetInteractable(page < MailBoxController::Instance()->totalPage);
}

// Read and unread

void MailBoxWindow::OnConfirmReadAll() {
    Ask({"Confirm", "Mark all mail as read?"}, {this, &MailBoxWindow::OnReadAll});
}

void MailBoxWindow::OnReadAll() {
    const auto grey = [this, type = _currentType] {
        MailBoxController::Instance()->GetNumberOfUnread();  // also when the unread ones stood on other pages
        // After a change of tab the controller may hold mails of another kind, which this request
        // hasn't marked as read.
        if (!IsOpen() || type != _currentType) return;
        for (const std::shared_ptr<Email>& mail : MailBoxController::Instance()->GetMails()) mail->MarkRead();
        for (EmailUiElement* row : _emailElements.All()) row->ShowState();
        // Not the silent setter: a change from another filter reaches OnValueSortChanged, which
        // fetches page 1 of all mails.
        sortDropDown.SetValue(All);
    };
    MailBoxController::Instance()->SendAPIReadAllEmail(_currentType, {this, grey});
}

void MailBoxWindow::OnShowUnread(const MailBoxUnread& unread) {
    for (Tab& tab : tabs) {
        // The server names kinds by text, so they are matched by the enum's name. A kind it leaves
        // out counts as 0 and loses its badge; 99 is written out, 100 becomes "99+".
        const auto kind = std::ranges::find(unread.data, EnumName(tab.type), &Unread::notification_type);
        const int count = kind != unread.data.end() ? kind->unread_number : 0;
        tab.unread.SetShown(count > 0);
        tab.unread.SetText(count > 99 ? "99+" : QString::number(count));
    }
}

void MailBoxWindow::OnClickBack() {
    ReturnHome();
    Signals::Get<OnReceiveAllUnreadSignal>().Dispatch();
}

}  // namespace Trovenna
