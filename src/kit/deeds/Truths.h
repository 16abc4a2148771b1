#pragma once

#include "kit/deeds/Truth.h"

/// What many deeds change. Whoever shows the horse or the race hears of it by OnHorseRead or OnRaceRead, and
/// takes it in place.
namespace Trovenna::Truths {

Truth OfBalances();  ///< no more than every deed changes
Truth OfHorse(int id);
Truth OfRace(int id, const Callback<>& gone = {});
Truth OfPlayer();  ///< it becomes GameApp's

}  // namespace Trovenna::Truths
