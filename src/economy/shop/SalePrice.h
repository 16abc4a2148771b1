#pragma once

#include <QString>

namespace Trovenna {

/// What the field of a sale's price reads after the player has made `typed` of `before`: a number of 15
/// digits at most, five of them decimals. Pastes and anything that is no number are undone.
QString CorrectSalePrice(const QString& before, const QString& typed);

}  // namespace Trovenna
