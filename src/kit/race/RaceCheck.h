#pragma once

#include <optional>

#include "engine/data/Json.h"

namespace Trovenna {

/// What the server answers to "is this horse in a race?". None when it doesn't say, which is no "no".
inline std::optional<bool> IsInRace(const QByteArray& answer) {
    const engine::Json data = engine::Json::Parse(answer)["data"];
    return data.Contains("is_in_race") ? std::optional(data["is_in_race"].ToBool()) : std::nullopt;
}

}  // namespace Trovenna
