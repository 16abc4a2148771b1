/*
 * Paints a gate's number in the colours of its cloth. Ground and number colour come from one table
 * through one lookup, so both follow the same range check.
 */
#include "kit/race/GateElement.h"

namespace Trovenna {

namespace {

struct Cloth {
    QRgb ground;
    QRgb number;
};

constexpr QRgb Dark = 0x10141C;
constexpr QRgb Light = 0xFFFFFF;
constexpr Cloth Cloths[] = {
    {0xD8322F, Light}, {0xF4F4F0, Dark},     {0x2160D8, Light}, {0xF7D633, Dark},
    {0x1B8746, Light}, {0x15171C, 0xF7D633}, {0xF58A1F, Dark},  {0xF79AC4, Dark},
    {0x35CFD0, Dark},  {0x7B3FC4, Light},    {0xA9AFB8, Dark},  {0xA6E03A, Dark},
};

// Gates count from 1 and the table from 0: gate 3 reads Cloths[2], white on 0x2160D8. Gates 0 and
// 13 fall outside the twelve entries and give full transparency. QColor ignores the alpha of a
// QRgb, so the table's colours come out opaque.
QColor ColourOfCloth(int gate, QRgb Cloth::* part) {
    return gate >= 1 && gate <= std::ssize(Cloths) ? QColor(Cloths[gate - 1].*part) : QColor(0, 0, 0, 0);
}

}  // namespace

QColor GateElement::ColourOf(int gate) {
    return ColourOfCloth(gate, &Cloth::ground);
}

QColor GateElement::TextColourOf(int gate) {
    return ColourOfCloth(gate, &Cloth::number);
}

void GateElement::Init(int gate, bool useTextGate) {
    imgGate.SetTint(ColourOf(gate));
    txtGate.SetColour(TextColourOf(gate));
    txtGate.SetText(QString(useTextGate ? "Gate %1" : "%1").arg(gate));
}

}  // namespace Trovenna
