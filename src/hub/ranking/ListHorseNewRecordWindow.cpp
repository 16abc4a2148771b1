/*
 * Gathers course records page by page and shows them once the last page is in. A change of region
 * or filter updates m_cachedFilter and starts again at page 1, while the view keeps its former
 * rows. LoadPage sends the query, and Gather appends the answer and either asks for the next page
 * or shows the list.
 */
#include "hub/ranking/ListHorseNewRecordWindow.h"

#include "api/MainMenuApiHelper.h"
#include "content/UISoundManager.h"
#include "core/Messages.h"
#include "kit/Navigation.h"

namespace Trovenna {

namespace {

const QStringList rClasses{"Class 1", "Class 2", "Class 3", "Class 4",
                           "Class 5", "Class 6", "Class 7", "FreeStyle"};
const QStringList rDistances{"1000", "1200", "1400", "1600", "1800", "2000",
                             "2200", "2400", "2600", "2800", "3000", "3200"};

}  // namespace

void ListHorseNewRecordWindow::AddListeners() {
    _btnBack.clicked.AddListener(this, [] {
        ReturnHome();
        UISoundManager::Instance()->SwichMusic("Menu");
    });
    btnRetry.clicked.AddListener(this, [this] { LoadPage(1); });
    region.changed.AddListener(this, [this](int) {
        m_cachedFilter["region"] = region.Chosen();
        LoadPage(1);
    });
    FilterBy(_dropdownClass, "raceClass", "All classes", rClasses);
    FilterBy(_dropdownFieldType, "fieldType", "All fields", {"DIRT", "TURF"});
    FilterBy(_dropdownDistance, "distance", "All distances", rDistances);
    m_reading.complaint = "Can't Load";
}

void ListHorseNewRecordWindow::FilterBy(DropDown& choice, const QString& key, const QString& all,
                                        const QStringList& values) {
    choice.SetOptions(QStringList{all} + values);
    choice.changed.AddListener(this, [=, this](int position) {
        // Position 0 is the entry for all and drops the key from the query; the others are shifted
        // by one, so position 2 of the distances gives 1200.
        if (position > 0)
            m_cachedFilter[key] = values.value(position - 1);
        else
            m_cachedFilter.Remove(key);
        LoadPage(1);
    });
}

void ListHorseNewRecordWindow::OnPropertiesSet() {
    // The choices are set silently, so that the window loads once, at the end. The region must be
    // set before the query reads it.
    region.SetValueSilently(0);
    m_cachedFilter = {
        {"page", 1}, {"limit", 100}, {"region", region.Chosen()}, {"raceClass", rClasses.first()}};
    // Position 0 is all classes, so 1 is the first class, as in the query above.
    _dropdownClass.SetValueSilently(1);
    _dropdownFieldType.SetValueSilently(0);
    _dropdownDistance.SetValueSilently(0);
    _goNoData.SetShown(false);
    _horseNewRecordScrollView.UpdateData({});
    LoadPage(1);
}

void ListHorseNewRecordWindow::LoadPage(int page) {
    if (page == 1) mCachedListHorseNewRecordItems.clear();
    m_cachedFilter["page"] = page;
    btnRetry.SetShown(false);
    const auto gather = [this](const ListHorseNewRecordsInfo& answer) { Gather(answer); };
    const auto fail = [this] { OnUnreadable(); };
    MainMenuApiHelper::GetListHorseNewRecords(
        m_cachedFilter, m_reading.Into(Reading::Told, gather, fail).Holding(ShowBusyPopup()));
}

/// What is shown stays.
void ListHorseNewRecordWindow::OnUnreadable() {
    // The retry is offered only when nothing is shown; it begins at page 1, even if a later page
    // failed.
    if (_horseNewRecordScrollView.Count() > 0) return;
    _goNoData.SetShown(false);
    btnRetry.SetShown(true);
}

void ListHorseNewRecordWindow::Gather(const ListHorseNewRecordsInfo& page) {
    auto& rows = mCachedListHorseNewRecordItems;
    // The index runs on across pages: after 100 rows the next holder gets 100.
    for (const HorseNewRecordInfo& holder : page.records)
        rows.push_back(
            std::make_shared<HorseNewRecordItemData>(HorseNewRecordItemData{int(rows.size()), holder}));

    const int asked = m_cachedFilter.Value("page").ToInt();
    // With a total_page of 3, pages 1 and 2 lead on and page 3 shows the list. An empty page ends
    // the run too, whatever the total says.
    if (asked < page.total_page && !page.records.isEmpty()) return LoadPage(asked + 1);
    _goNoData.SetShown(rows.empty());
    _horseNewRecordScrollView.UpdateItems(rows, {.toStart = true, .isAsked = true});
}

}  // namespace Trovenna
