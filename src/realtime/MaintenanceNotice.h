#pragma once

namespace Trovenna {

struct MaintenanceDtoRes;

/// The server closes for maintenance, or opens again. Whoever owns one of the named wallets plays on.
void ApplyMaintenance(const MaintenanceDtoRes& notice);

}  // namespace Trovenna
