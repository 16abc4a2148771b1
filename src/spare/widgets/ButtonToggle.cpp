/*
 * Switches a state and announces real changes by onChanged; only Press also dispatches onClick.
 */
#include "spare/widgets/ButtonToggle.h"

namespace Trovenna {

void ButtonToggle::SetToggle(bool isOn) {
    if (_isOn == isOn) return;
    _isOn = isOn;
    Q_EMIT onChanged();
}

void ButtonToggle::Press() {
    if (!BeginUse()) return;
    SetToggle(!_isOn);
    onClick.Dispatch(_isOn);
}

}  // namespace Trovenna
