#pragma once

#include "engine/controls/Text.h"

namespace Trovenna {

/// The tabs of the lending window.
enum class LendingScreen { NONE, MARKET, MY_ASSET, MY_BORROW, MY_LENDING };

/// How the server's words for statuses and contracts are shown.
namespace LendingTerms {

/// The renter pays a price. Under any other contract the prizes are shared.
bool IsPricing(const QString& lendingType);

/// "SHARE_REVENUE" reads "SHARE REVENUE".
QString Words(const QString& code);

/// "day" or "days".
QString DayUnit(int days);

/// Writes a horse's lending status, in its colour.
void ShowStatus(engine::Text& label, const QString& status);

}  // namespace LendingTerms

}  // namespace Trovenna
