/*
 * Checks on each update for a tap outside _rtfmBackground and then hides the panel, unless a
 * listed object is active. Empty entries in that list don't count.
 */
#include "spare/widgets/CommonDisableUIIfClickOutside.h"

#include <algorithm>

#include "engine/objects/Object.h"

namespace Trovenna {

void CommonDisableUIIfClickOutside::OnUpdate() {
    if (!m_outsideTap.IsNow(_rtfmBackground)) return;
    const bool mustStay = std::any_of(_listTfmToDontAllowDisable.begin(), _listTfmToDontAllowDisable.end(),
                                      [](const Ref<Object>& object) { return object && object->IsActive(); });
    if (!mustStay) (_uiNeedToDisable ? *_uiNeedToDisable : Owner()).SetActive(false);
}

}  // namespace Trovenna
