#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "server/http/Answer.h"
#include "server/http/Request.h"

namespace server {

enum class Access { SignedIn, Anyone };

/// One endpoint. "{0}" in the path stands for one whole segment.
struct Route {
    QByteArray method;
    QString path;
    std::function<Answer(const Request&)> handler;
    Access access = Access::SignedIn;
};

struct Game;

/// Makes a route's handler of a function that needs the game too.
inline auto With(Game& game, Answer (*handler)(Game&, const Request&)) {
    return [&game, handler](const Request& request) { return handler(game, request); };
}

/// The table of endpoints. Where several paths fit, the one with fewer placeholders is meant.
class Router {
public:
    void Add(std::initializer_list<Route> routes);

    /// Finds the endpoint of a request and puts the placeholders' values into it.
    const Route* Find(Request& request) const;

    /// Whether there is a route with just this path, placeholders included, for any method.
    bool Has(const QString& path) const;

private:
    struct Entry {
        Route route;
        QStringList segments;
        int placeholders;
    };
    std::vector<Entry> m_entries;
};

}  // namespace server
