#pragma once

#include "kit/horse/HorseSheet.h"

namespace Trovenna {

/// A horse as the windows of the guild farm show it: to look at, and under its bare name. Its looks are a
/// HorseSheetView.
class GuildHorseSheet : public HorseSheet {
public:
    using HorseSheet::HorseSheet;

    void Init(const HorseDetailData& horse, const Trovenna::Owner& owner);
};

}  // namespace Trovenna
