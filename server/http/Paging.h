#pragma once

#include <algorithm>

#include "server/http/Request.h"

namespace server {

/// Which rows of a list a request asks for. Pages count from 1; the game asks for the first one as 0, too.
struct Paging {
    int limit;
    int page;

    explicit Paging(const Request& request)
        : limit(std::clamp(request.Query("limit").toInt(), 0, 100)),
          page(std::max(request.Query("page").toInt(), 1)) {
        if (limit == 0) limit = 10;
    }

    /// Fills in the numbers of a page record.
    template <class Data>
    void Number(Data& data, int total) const {
        data.limit = limit;
        data.page = page;
        data.total = total;
        data.total_page = (total + limit - 1) / limit;
    }

    /// Cuts the page out of a whole list.
    template <class Rows>
    Rows Cut(const Rows& rows) const {
        return rows.mid(qsizetype(limit) * (page - 1), limit);
    }
};

}  // namespace server
