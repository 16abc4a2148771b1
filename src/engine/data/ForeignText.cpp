#include "engine/data/ForeignText.h"

#include <QList>
#include <algorithm>
#include <array>

namespace engine {
namespace {

bool TurnsDirection(QChar sign) {
    const char16_t code = sign.unicode();
    return code == 0x061C || code == 0x200E || code == 0x200F || (code >= 0x202A && code <= 0x202E) ||
           (code >= 0x2066 && code <= 0x2069);
}

bool IsVisible(char32_t sign) {
    // Fillers count as letters or symbols, but are drawn as a gap.
    constexpr std::array<char32_t, 6> gaps{0x115F, 0x1160, 0x2800, 0x3164, 0xFFA0, 0x1D159};
    return QChar::isPrint(sign) && !QChar::isSpace(sign) && !QChar::isMark(sign) &&
           std::ranges::find(gaps, sign) == gaps.end();
}

}  // namespace

bool HasVisible(const QString& text) {
    return std::ranges::any_of(text.toUcs4(), IsVisible);
}

QString WithoutTurns(QString text) {
    return text.removeIf(TurnsDirection);
}

}  // namespace engine
