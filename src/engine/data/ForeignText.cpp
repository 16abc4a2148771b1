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

/// Marks that take no room beside the letter.
bool IsOnLetter(char32_t sign) {
    const QChar::Category category = QChar::category(sign);
    return category == QChar::Mark_NonSpacing || category == QChar::Mark_Enclosing;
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

QString WithoutTowers(const QString& text) {
    constexpr int Most = 4;
    int marks = 0;
    QList<uint> signs = text.toUcs4();
    signs.removeIf([&](char32_t sign) {
        if (IsOnLetter(sign)) return ++marks > Most;
        if (QChar::category(sign) != QChar::Other_Format)
            marks = 0;  // a joiner is no letter to begin anew on
        return false;
    });
    return QString::fromUcs4(reinterpret_cast<const char32_t*>(signs.constData()), signs.size());
}

}  // namespace engine
