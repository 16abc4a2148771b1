/*
 * Answers each button with its own callback from the properties, then closes the window. Answer
 * takes them all in one form.
 */
#include "ui/DateTimePickerPopup.h"

namespace Trovenna {

void DateTimePickerPopup::AddListeners() {
    _btnOk.clicked.AddListener(this, [this] { Answer(Properties().SelectOkCallback); });
    _btnCancel.clicked.AddListener(this, [this] { Answer(Properties().SelectCancelCallback); });
    _btnClearDateTimeSelected.clicked.AddListener(this, [this] {
        // Clearing needs no moment, so this wrapper drops it.
        Answer([clear = Properties().SelectClearDateTimeSelectedCallback](const QDateTime&) {
            if (clear) clear();
        });
    });
}

void DateTimePickerPopup::Answer(std::function<void(QDateTime)> chosen) {
    // Read before the window closes.
    if (chosen) chosen(Owner().Get<DateTimePicker>()->SelectedDateTimeWithoutSecond());
    UI_Close();
}

}  // namespace Trovenna
