#pragma once

#include <QStringList>

namespace Trovenna {

/// Measures what the last 300 m show: the size of the horses, the fight for the lead, the player's own horse
/// and the post, until five are across. All cores run races at once.
void MeasureFinishing();

/// The share of one of the processes that MeasureFinishing starts, by its arguments.
void FinishRaces(const QStringList& arguments);

}  // namespace Trovenna
