#pragma once

#include "ui/widgets/Calendar.h"
#include "ui/widgets/TimePicker.h"

namespace Trovenna {

/// A calendar beside a time picker, which stands on the same object.
class DateTimePicker : public Component {
public:
    Calendar datePicker{this, "datePicker"};
    Ref<TimePicker> timePicker;

    /// The chosen moment; the current one, in UTC, while no day is chosen.
    QDateTime SelectedDateTimeWithoutSecond() const;
    QDateTime SelectedDateTime() const;
    void SetSelectedDateTime(const QDateTime& moment);  ///< an invalid one chooses none

    void OnCreated() override;

private:
    QDateTime Selected(QTime time) const;
};

}  // namespace Trovenna
