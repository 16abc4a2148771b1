#pragma once

#include <vector>

#include "engine/objects/Component.h"
#include "ui/widgets/OutsideTap.h"

namespace Trovenna {

/// Hides a panel when the player taps beside it.
class CommonDisableUIIfClickOutside : public Component {
public:
    Control _rtfmBackground{this, "_rtfmBackground"};     ///< what counts as inside
    Ref<Object> _uiNeedToDisable;                         ///< the component's own object unless set
    std::vector<Ref<Object>> _listTfmToDontAllowDisable;  ///< while one of them is shown, the panel stays

    void OnEnabled() override { m_outsideTap.Start(); }
    void OnUpdate() override;

private:
    OutsideTap m_outsideTap;
};

}  // namespace Trovenna
