#pragma once

#include "engine/controls/Button.h"
#include "engine/objects/Callback.h"
#include "ui/frame/AWindowController.h"
#include "ui/popups/DateTimePickerPopupProperties.h"
#include "ui/widgets/DateTimePicker.h"

namespace Trovenna {

/// Asks for a day and a time. Its DateTimePicker stands on the same object.
class DateTimePickerPopup : public AWindowController<DateTimePickerPopupProperties> {
public:
    Button _btnOk{this, "_btnOk"};
    Button _btnCancel{this, "_btnCancel"};
    Button _btnClearDateTimeSelected{this, "_btnClearDateTimeSelected"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void Answer(Callback<QDateTime> chosen);
};

}  // namespace Trovenna
