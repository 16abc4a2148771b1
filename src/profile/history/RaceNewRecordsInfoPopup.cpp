/*
 * Lists the records of the horse named in the properties, ten to a page, asking for each page as
 * the list needs it.
 */
#include "profile/history/RaceNewRecordsInfoPopup.h"

#include "api/MainMenuApiHelper.h"

namespace Trovenna {

void RaceNewRecordsInfoPopup::AddListeners() {
    btnClose.clicked.AddListener(this, &RaceNewRecordsInfoPopup::UI_Close);
    records.manner = Reading::Quiet;
    records.From(
        [this](const ParameterTable& query, const CallbackFor<HorseNewRecordHolderResponse>& answer) {
            MainMenuApiHelper::GetHorseNewRecordDetail(query, Properties().horseId, answer);
        });
    // The page bar is of use only from two pages on, so it is decided anew after each load.
    records.loaded.AddListener(this, [this] { records.bar.SetShown(records.PageCount() > 1); });
}

void RaceNewRecordsInfoPopup::OnPropertiesSet() {
    if (!IsBack()) records.Start({{"limit", 10}, {"page", 1}});
}

}  // namespace Trovenna
