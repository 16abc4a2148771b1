/*
 * Keeps the options, the chosen index and the caption of the closed control. Both setters of the
 * value go through Take, and only SetValue tells listeners of a difference. While it is open, the
 * control listens to OnScreenOpens, so that a new screen closes it.
 */
#include "engine/controls/DropDown.h"

namespace engine {

void DropDown::SetOptions(std::vector<Option> options) {
    m_options = std::move(options);
    m_value = 0;
    SetCaption(m_options.empty() ? QString() : m_options.front().text);
}

void DropDown::SetOptions(const QStringList& texts) {
    std::vector<Option> options;
    for (const QString& text : texts) options.push_back({text, {}});
    SetOptions(std::move(options));
}

void DropDown::AddOption(const Option& option) {
    const bool first = m_options.empty();
    m_options.push_back(option);
    // SetOptions leaves 0 even for an empty list, so the first option added gives its text; after
    // a choice of -1 the caption stays.
    if (first && m_value == 0) m_caption = option.text;
    Q_EMIT changedForView();
}

void DropDown::SetValue(int value) {
    if (Take(value)) changed.Dispatch(m_value);
}

void DropDown::SetValueSilently(int value) {
    Take(value);
}

bool DropDown::Take(int value) {
    // With three options, 7 becomes 2 and -5 becomes -1; an empty list allows only -1.
    const int kept = qBound(-1, value, int(m_options.size()) - 1);
    const QString text = kept < 0 ? QString() : m_options[kept].text;
    const bool differs = kept != m_value || text != m_caption;  // it may have read a title until now
    m_value = kept;
    SetCaption(text);
    return differs;
}

void DropDown::SetCaption(const QString& caption) {
    m_caption = caption;
    Q_EMIT changedForView();
}

void DropDown::Open() {
    if (m_open || !BeginUse()) return;
    m_open = true;
    Signals::Get<OnScreenOpens>().AddListener(this, &DropDown::Close);
    opened.Dispatch();
    Q_EMIT openChanged();
}

void DropDown::Close() {
    if (!std::exchange(m_open, false)) return;
    Signals::Get<OnScreenOpens>().RemoveListener(this);
    Q_EMIT openChanged();
}

void DropDown::Choose(int index) {
    // Closed first, so that listeners of changed already find the list shut.
    Close();
    if (BeginUse()) SetValue(index);
}

QVariantList DropDown::OptionsForView() const {
    QVariantList options;
    for (const Option& option : m_options)
        options.append(QVariantMap{{"text", option.text}, {"picture", option.picture.Address()}});
    return options;
}

}  // namespace engine
