/*
 * Sets the picker from the record and hands the result to the record's callbacks. OK and Cancel
 * both pass the picked moment, while clearing passes none; each callback runs before the popup
 * closes.
 */
#include "ui/popups/DateTimePickerPopup.h"

namespace Trovenna {

void DateTimePickerPopup::AddListeners() {
    _btnOk.clicked.AddListener(this, [this] { Answer(Properties().SelectOkCallback); });
    _btnCancel.clicked.AddListener(this, [this] { Answer(Properties().SelectCancelCallback); });
    _btnClearDateTimeSelected.clicked.AddListener(this, [this] {
        Properties().SelectClearDateTimeSelectedCallback();
        UI_Close();
    });
}

void DateTimePickerPopup::OnPropertiesSet() {
    // On coming back, the picker keeps what the player had chosen.
    if (!IsBack()) Owner().Get<DateTimePicker>()->SetSelectedDateTime(Properties().Moment);
}

void DateTimePickerPopup::Answer(Callback<QDateTime> chosen) {
    chosen(Owner().Get<DateTimePicker>()->SelectedDateTimeWithoutSecond());
    UI_Close();
}

}  // namespace Trovenna
