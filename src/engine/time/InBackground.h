#pragma once

#include "engine/time/Async.h"

namespace engine {

/// What `work` returns, made on another thread. It captures by value, and only what nobody else changes:
///
///     const QImage picture = co_await InBackground([file] { return file.Decode(512); });
template <class Work>
Async<std::invoke_result_t<Work>> InBackground(Work work) {
    const Async<std::invoke_result_t<Work>> async;
    const auto result = std::make_shared<std::optional<std::invoke_result_t<Work>>>();
    Device().background->Run([=] { *result = work(); }, [=] { async.Complete(std::move(**result)); });
    return async;
}

}  // namespace engine
