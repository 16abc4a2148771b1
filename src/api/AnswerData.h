#pragma once

#include <optional>

#include "engine/data/Json.h"
#include "engine/data/Record.h"

namespace Trovenna {

/// What an answer's envelope holds.
template <class Response>
using DataOf = decltype(Response::data);

inline bool HasData(const QByteArray& answer) {
    return !engine::Json::Parse(answer)["data"].IsNull();
}

/// What an answer holds; none when it can't be read or has no data. Such an answer is a failure, never an
/// empty race. Only a list may be left out when it is empty, and what its record says `MayBeNull`.
template <class Response>
std::optional<DataOf<Response>> DataIn(const QByteArray& answer) {
    // clang-format off
    constexpr bool mayBeNull = requires(Response response) { response.data.begin(); } ||
                               requires { Response::MayBeNull; };
    // clang-format on
    Response response;
    if (!engine::TryReadRecord(answer, response) || !(mayBeNull || HasData(answer))) return {};
    return std::move(response.data);
}

}  // namespace Trovenna
