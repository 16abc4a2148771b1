#pragma once

#include "engine/data/Record.h"

namespace Trovenna {

/// The answer that holds these records as one of so many pages. Without a `total`, they are all that there
/// are.
template <class Response>
QByteArray PageOf(const decltype(decltype(Response::data)::records)& records, int pages = 1, int total = -1) {
    Response page{200, {}};
    page.data.records = records;
    page.data.total_page = pages;
    if constexpr (requires { page.data.total; }) page.data.total = total < 0 ? int(records.size()) : total;
    return engine::WriteRecord(page);
}

}  // namespace Trovenna
