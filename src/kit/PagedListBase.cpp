/*
 * Drives a list that is fetched page by page. A change of the query goes through Load to the
 * subclass's Send, and the answer comes back through Take or Fail. m_shownQuery holds the query
 * that the present rows answer; its difference from the current query tells a new wish of the
 * player from a repeat. SetState brings the buttons and the page bar into line with each change of
 * state. Listen connects to the rows, so they have to exist before it runs.
 */
#include "kit/PagedListBase.h"

#include "engine/World.h"
#include "kit/Navigation.h"
#include "ui/popups/SearchPopupProperties.h"

namespace Trovenna {

namespace {
constexpr int RowsAhead = 3;  // the next page is asked for when no more than these are out of sight
constexpr double PauseAfterFailure = 1;  // seconds
}  // namespace

void PagedListBase::Listen() {
    // The button is captured by reference, so its index is read at the click and not when the
    // listener is added.
    for (RaceListPagging& page : bar.pageObj)
        page.m_pgBtn.clicked.AddListener(this, [this, &page] { GoTo(page.index); });
    bar.m_btnPre.clicked.AddListener(this, [this] { GoTo(Page() - 1); });
    bar.m_btnNext.clicked.AddListener(this, [this] { GoTo(Page() + 1); });
    btnRetry.clicked.AddListener(this, [this] { Load(); });
    btnShowAll.clicked.AddListener(this, &PagedListBase::ShowAll);
    connect(&Rows(), &ListBase::offsetChanged, this, &PagedListBase::OnScrolled);
    connect(&Rows(), &ListBase::rangeChanged, this, &PagedListBase::stateChanged);
    connect(&Rows(), &ListBase::rangeChanged, this, &PagedListBase::OnScrolled);  // all of it may be in sight
    SetState(Idle);
}

// Asking

void PagedListBase::Start(const ParameterTable& firstQuery) {
    Clear();
    query = firstQuery;
    Load();
}

void PagedListBase::GoTo(int page) {
    query["page"] = page;
    Load();
}

void PagedListBase::Reload() {
    // A scrolling list at page 3 would only append page 3 again, so it begins anew at page 1.
    if (IsAppending())
        StartOver();
    else
        Load(true);
}

/// At the first page, which isn't the one that the player has asked for.
void PagedListBase::StartOver() {
    // Read before the page changes, because that change alone would make the two queries differ.
    const bool isAsked = IsAsked();
    query["page"] = 1;
    if (!isAsked) m_shownQuery = query;
    Load();
}

bool PagedListBase::IsAsked() const {
    // Values are compared as text, so a different type with the same text is no difference.
    const auto text = [](const ParameterTable::Entry& entry) {
        return std::pair(entry.first, entry.second.ToText());
    };
    return !std::ranges::equal(query, m_shownQuery, {}, text, text);
}

void PagedListBase::LoadMore() {
    // Page() advances only when an answer is taken. Without the loading check, each scroll event
    // would request the same next page again.
    if (!IsLoading() && Page() < PageCount()) GoTo(Page() + 1);
}

void PagedListBase::Clear() {
    m_reading.Drop();
    // This means page 1 of 0, so scrolling caused by the removal of the rows finds no next page to
    // ask for.
    m_page = {};
    m_shownQuery = {};
    // Idle is set before the rows go, so that IsEmpty stays false while they are removed.
    SetState(Idle);
    RemoveRows();
}

void PagedListBase::Load(bool isReloading) {
    if (m_isHeld) return;
    m_isReloading = isReloading;
    // Comes before Send, so that it can't overwrite the state set by an answer that arrives at
    // once.
    SetState(Loading);
    Send();
}

void PagedListBase::OnScrolled() {
    if (m_paging != Paging::Scroll) return;
    // A failed first page isn't asked for again by scrolling. A further page is, after the pause:
    // having failed at second 20, it can be requested from second 21.
    if (HasFailed() && (!IsAppending() || Device().time->SinceStart() < m_failedAt + PauseAfterFailure))
        return;
    const ListBase& rows = Rows();
    // With 2000 of content, cells of 120 and spacing of 12, the limit is 3 * 132 = 396. At
    // progress 0.75, 500 is unseen and nothing happens; at 0.85 it is 300 and the next page is
    // requested.
    const double unseen = (1 - rows.Progress()) * rows.ContentLength();
    if (unseen <= RowsAhead * (rows.CellSize() + rows.Spacing())) LoadMore();
}

// Filters

void PagedListBase::Filter(const ParameterTable& choices, int firstPage) {
    for (const auto& [key, value] : choices)
        if (value.ToText().isEmpty())
            query.Remove(key);
        else
            query[key] = value;
    // SamePage means the page on show, even if another one has been asked for.
    GoTo(firstPage == SamePage ? Page() : firstPage);
}

void PagedListBase::Filter(const QString& key, const ParameterValue& value, int firstPage) {
    Filter({{key, value}}, firstPage);
}

void PagedListBase::FilterBy(DropDown& choice, const QString& key, const QList<ParameterValue>& values,
                             int firstPage) {
    choice.changed.AddListener(this, [=, this](int index) { Filter(key, values.value(index), firstPage); });
    // The list of values must not be empty, since first() needs an element.
    if (values.first().ToText().isEmpty()) Narrow(choice);  // else it only sorts
}

void PagedListBase::FilterByRegion(RegionChoice& choice, int firstPage) {
    FilterBy(choice, "region", choice.Values(), firstPage);
}

void PagedListBase::Narrow(DropDown& choice) {
    // These functions outlive the call and refer to the control itself, so it must live as long as
    // the list may call them. Option 0 counts as no filter.
    NarrowedWhile([&] { return choice.Value() > 0; }, [&] { choice.SetValue(0); });
}

void PagedListBase::Narrow(Toggle& toggle) {
    NarrowedWhile([&] { return toggle.IsOn(); }, [&] { toggle.SetOn(false); });
}

void PagedListBase::Narrow(InputField& search) {
    NarrowedWhile([&] { return !search.GetText().isEmpty(); },
                  [&] {
                      search.SetText({});
                      search.Submit();
                  });
}

bool PagedListBase::IsNarrowed() const {
    return !query.Value("search").ToText().isEmpty() ||
           std::ranges::any_of(m_filters, [](const FilterInUse& filter) { return filter.isOn(); });
}

/// One request for all filters that end.
void PagedListBase::ShowAll() {
    // While this is set, a listener that calls Filter still edits the query, but Load returns
    // before sending.
    m_isHeld = true;
    for (const FilterInUse& filter : m_filters)
        if (filter.isOn()) filter.end();
    m_isHeld = false;
    query.Remove("search");
    if (query.Contains("page")) query["page"] = 1;
    Load();
}

void PagedListBase::AskForSearch(const QString& title, const QString& placeholder, QString* lastSearch) {
    auto search = std::make_shared<SearchPopupProperties>();
    search->Title = title;
    search->Placeholder = placeholder;
    search->CurrentSearchName = query.Value("search").ToText();
    if (lastSearch) search->LastSearchName = *lastSearch;
    // The popup calls this later, so the string behind lastSearch must still exist then.
    const auto find = [this, lastSearch](const QString& text) {
        if (lastSearch) *lastSearch = text;
        Filter("search", text);
    };
    search->OnSearch = {this, find};
    OpenPopup(ScreenIds::SearchPopup, search);
}

// Showing

void PagedListBase::Take(int pageCount, int total, bool hasRecords, const std::function<void(bool)>& show) {
    const bool append = IsAppending();
    if (!hasRecords && !append && AskedPage() > 1) return StartOver();  // the list has shrunk meanwhile
    // An empty answer sets the page count to 0, which hides the bar and keeps LoadMore from asking
    // further.
    m_page = {AskedPage(), hasRecords ? pageCount : 0, total};
    m_state = Loading;  // moving the rows asks for nothing
    show(append);
    // Updated only after show, which still needs IsAsked and IsReloading to decide how the rows
    // are replaced.
    m_shownQuery = query;
    m_isReloading = false;
    SetState(Shown);
    loaded.Dispatch();
    // Scrolling was ignored while loading, so the position is checked again now. Short pages thus
    // follow one another until enough rows are out of sight.
    OnScrolled();
}

void PagedListBase::SetState(State state) {
    m_state = state;
    if (HasFailed()) m_failedAt = Device().time->SinceStart();
    btnRetry.SetShown(HasFailed());
    ShowBar();
    Q_EMIT stateChanged();
}

void PagedListBase::ShowBar() {
    bar.SetShown(m_paging == Paging::Bar && PageCount() > 0);
    // While page 4 loads over page 2 the bar marks 4; if that fails, it marks 2 again.
    bar.Pagging(IsLoading() ? AskedPage() : Page(), PageCount());
    bar.SetPaggingIteractable(!IsLoading());
    bar.m_btnPre.SetInteractable(!IsLoading() && Page() > 1);
    bar.m_btnNext.SetInteractable(!IsLoading() && Page() < PageCount());
}

}  // namespace Trovenna
