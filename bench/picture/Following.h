#pragma once

#include <QStringList>

namespace Trovenna {

/// Measures how well players can follow a race: whether the fight for the lead and their own horse are in
/// sight, from each gate and in each view that they may choose. All cores run races at once.
void MeasureFollowing();

/// The share of one of the processes that MeasureFollowing starts, by its arguments.
void FollowRaces(const QStringList& arguments);

}  // namespace Trovenna
