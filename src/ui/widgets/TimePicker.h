#pragma once

#include <QDateTime>

#include "engine/controls/DropDown.h"
#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// Three lists for hour, minute and second, whose indexes are their values.
class TimePicker : public Component {
public:
    DropDown HourPicker{this, "HourPicker"};
    DropDown MinutePicker{this, "MinutePicker"};
    DropDown SecondPicker{this, "SecondPicker"};
    bool is24Hour = false;  ///< "15" in place of "3 pm"

    QTime Time() const { return QTime(HourPicker.Value(), MinutePicker.Value(), SecondPicker.Value()); }
    QDateTime SelectedTime() const;  ///< today
    void SetSelectedTime(int hour, int minute, int second);
    void SetSelectedTime(const QDateTime& time);
    void Now_onClick();

    void OnCreated() override;
};

}  // namespace Trovenna
