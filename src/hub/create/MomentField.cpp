#include "hub/create/MomentField.h"

#include "kit/Navigation.h"
#include "ui/popups/DateTimePickerPopupProperties.h"

namespace Trovenna {

void MomentField::SetMoment(const QDateTime& moment) {
    // Without a chosen day the picker hands over the present moment in UTC, with its seconds.
    m_moment = moment.toLocalTime();
    if (m_moment.isValid()) m_moment = m_moment.addMSecs(-(m_moment.time().msecsSinceStartOfDay() % 60'000));
    label.SetText(m_moment.toString("dd-MM-yyyy HH:mm"));
}

QString MomentField::UtcText() const {
    return m_moment.toUTC().toString(Qt::ISODateWithMs);
}

void MomentField::Pick() {
    auto picker = std::make_shared<DateTimePickerPopupProperties>();
    picker->Moment = m_moment;
    picker->SelectOkCallback = {this, [this](const QDateTime& moment) { SetMoment(moment); }};
    picker->SelectClearDateTimeSelectedCallback = {this, [this] { SetMoment({}); }};
    OpenPopup(ScreenIds::DateTimePickerPopup, picker);
}

}  // namespace Trovenna
