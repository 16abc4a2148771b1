/*
 * Switches toggles and keeps a group to one that is on. Every change passes through Set, which
 * stores the new state before it turns to the others; their switching off goes through Set too,
 * but ends there, since only switching on calls the group.
 */
#include "engine/controls/Toggle.h"

namespace engine {

void Toggle::Press() {
    if (!BeginUse()) return;
    if (m_on && m_group && m_group->enabled && !m_group->allowsNone) return;
    SetOn(!m_on);
}

void Toggle::Set(bool on, bool notify) {
    if (m_on == on) return;
    m_on = on;
    Q_EMIT onChanged();
    if (on && m_group) m_group->SwitchOthersOff(*this, notify);
    if (notify) changed.Dispatch(on);
}

void Toggle::SetGroup(ToggleGroup* group) {
    if (m_group) std::erase(m_group->m_toggles, this);
    m_group = group;
    if (!group) return;
    group->m_toggles.push_back(this);
    if (m_on) group->SwitchOthersOff(*this, false);
}

ToggleGroup::~ToggleGroup() {
    for (Toggle* toggle : m_toggles) toggle->m_group = nullptr;
}

void ToggleGroup::SwitchOthersOff(Toggle& chosen, bool notify) {
    if (!enabled) return;
    // A copy, since a listener may call SetGroup and so change the list during the loop.
    const std::vector<Toggle*> toggles = m_toggles;
    for (Toggle* toggle : toggles)
        if (toggle != &chosen) toggle->Set(false, notify);
}

}  // namespace engine
