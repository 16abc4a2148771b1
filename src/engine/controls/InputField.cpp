#include "engine/controls/InputField.h"

#include <QRegularExpression>
#include <algorithm>

namespace engine {
namespace {

/// What is pasted often ends with a line break, which nobody sees in a field of one line.
QString OnOneLine(const QString& text) {
    static const QRegularExpression breaks("[\\r\\n\\x{2028}\\x{2029}]");
    return text.split(breaks, Qt::SkipEmptyParts).join(u' ');
}

/// What is too much goes from what has just come into `before`, not from what stands behind it. Counted in
/// characters, so that none is cut in two.
QString Shortened(const QString& text, const QString& before, int most) {
    const QList<uint> now = text.toUcs4(), then = before.toUcs4();
    if (now.size() <= most) return text;
    const auto [left, right] = std::ranges::mismatch(now, then);
    const auto end = std::ranges::mismatch(std::reverse_iterator(now.end()), std::reverse_iterator(left),
                                           std::reverse_iterator(then.end()), std::reverse_iterator(right));
    const qsizetype behind = std::min<qsizetype>(now.end() - end.in1.base(), most);
    const QList<uint> kept = now.first(most - behind) + now.last(behind);
    return QString::fromUcs4(reinterpret_cast<const char32_t*>(kept.constData()), kept.size());
}

}  // namespace

bool InputField::Take(const QString& text) {
    if (m_text == text) return false;
    m_text = text;
    Q_EMIT textChanged();
    return true;
}

void InputField::SetText(const QString& text) {
    if (Take(text)) changed.Dispatch(m_text);
}

void InputField::SetTextSilently(const QString& text) {
    Take(text);
}

void InputField::SetPlaceholder(const QString& placeholder) {
    m_placeholder = placeholder;
    Q_EMIT looksChanged();
}

void InputField::SetMasked(bool masked) {
    m_masked = masked;
    Q_EMIT looksChanged();
}

void InputField::SetReadOnly(bool readOnly) {
    m_readOnly = readOnly;
    Q_EMIT looksChanged();
}

void InputField::SetContent(Content content) {
    m_content = content;
    Q_EMIT looksChanged();
}

QString InputField::Allowed(const QString& typed) const {
    QString text = m_content == Lines ? typed : OnOneLine(typed);
    if (m_content == Address) text = text.trimmed();  // suggestions leave a blank behind an address
    return m_limit == 0 ? text : Shortened(text, m_text, m_limit);
}

void InputField::Type(const QString& text, bool isComposing) {
    if (m_readOnly || !IsUsable()) return;
    m_isComposing = isComposing;
    SetText(Allowed(text));
    Q_EMIT textChanged();  // so that the view drops what wasn't allowed
}

void InputField::Focus() {
    if (m_focused || !BeginUse()) return;
    m_focused = true;
    focused.Dispatch();
}

void InputField::Leave() {
    if (std::exchange(m_focused, false)) ended.Dispatch(m_text);
}

void InputField::GiveUpKeys() {
    Q_EMIT keysGivenUp();
    Leave();  // where nothing shows the field
}

void InputField::Submit() {
    if (!IsUsable()) return;  // a hidden field may still have the keys
    submitted.Dispatch(m_text);
    if (m_focused) ended.Dispatch(m_text);
}

}  // namespace engine
