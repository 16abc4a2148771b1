#pragma once

#include "kit/GameConstant.h"

/// The currencies of a race, for any of its records. Races of the past keep those of their day.
namespace Trovenna::RaceMoney {

const char* FeeCurrency(const auto& race) {
    return race.legacy_data ? GameConstant::ORVA : GameConstant::ORVA_NEW;
}

const char* PrizeCurrency(const auto& race) {
    if (race.entry_fee == 0) return race.legacy_data ? GameConstant::ZOMI : GameConstant::ORVA_NEW;
    return race.legacy_data ? GameConstant::TALIN : GameConstant::TALIN_NEW;
}

}  // namespace Trovenna::RaceMoney
