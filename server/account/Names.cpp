#include "server/account/Names.h"

#include <algorithm>
#include <array>

#include "server/http/Answer.h"

namespace server {

namespace {

bool TurnsDirection(char32_t sign) {
    return sign == 0x061C || sign == 0x200E || sign == 0x200F || (sign >= 0x202A && sign <= 0x202E) ||
           (sign >= 0x2066 && sign <= 0x2069);
}

bool IsVisible(char32_t sign) {
    // Fillers count as letters or symbols, but are drawn as a gap.
    constexpr std::array<char32_t, 6> gaps{0x115F, 0x1160, 0x2800, 0x3164, 0xFFA0, 0x1D159};
    if (std::ranges::find(gaps, sign) != gaps.end()) return false;
    return QChar::isPrint(sign) && !QChar::isSpace(sign) && !QChar::isMark(sign);
}

}  // namespace

void RequireReadable(const QString& name) {
    const auto signs = name.toUcs4();
    if (std::ranges::none_of(signs, IsVisible)) throw Refusal{400, "A name needs something to see."};
    if (std::ranges::any_of(signs, TurnsDirection))
        throw Refusal{400, "A name can't turn the direction of writing."};
}

}  // namespace server
