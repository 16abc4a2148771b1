/*
 * Declares a window that keeps one query and one list of rows while it fetches page after page.
 * FilterBy and the region choice change the query, LoadPage sends it, and Gather or OnUnreadable
 * takes the outcome.
 */
#pragma once

#include "engine/controls/DropDown.h"
#include "engine/data/ParameterTable.h"
#include "hub/ranking/HorseNewRecordElement.h"
#include "kit/Reading.h"
#include "kit/RegionChoice.h"
#include "routes/HubRoutes.h"
#include "ui/frame/AWindowController.h"
#include "ui/widgets/lists/DataScrollView.h"

namespace Trovenna {

using HorseNewRecordScrollView = DataScrollView<HorseNewRecordElement>;

/// The course records of one region. All of the server's pages are fetched, and shown as one list.
class ListHorseNewRecordWindow : public AWindowController<ListHorseNewRecordWindowProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    // Gather asks for further pages by itself, so a run may still be under way when the window is
    // disabled.
    void OnDisabled() override { m_reading.Drop(); }

    void FilterBy(DropDown& choice, const QString& key, const QString& all, const QStringList& values);
    void LoadPage(int page);
    void Gather(const ListHorseNewRecordsInfo& page);
    void OnUnreadable();

    Button _btnBack{this, "_btnBack"};
    RegionChoice region{this, "region", RegionChoice::One};
    DropDown _dropdownClass{this, "_dropdownClass"};
    DropDown _dropdownFieldType{this, "_dropdownFieldType"};
    DropDown _dropdownDistance{this, "_dropdownDistance"};
    HorseNewRecordScrollView _horseNewRecordScrollView{this, "records", {.cellSize = 118, .spacing = 10}};
    Control _goNoData{this, "_goNoData"};
    Button btnRetry{this, "btnRetry"};

    // The query of the next request; a choice of all leaves its key out.
    ParameterTable m_cachedFilter;
    HorseNewRecordScrollView::Items mCachedListHorseNewRecordItems;  ///< of the pages that have come so far
    Reading m_reading{this};
};

}  // namespace Trovenna
