/*
 * Keeps the table of routes and finds the one for a request by method and path segments. Paths are
 * split when they are added, so a search compares whole segments, and a placeholder accepts
 * whatever stands in its place.
 */
#include "server/http/Router.h"

namespace server {

namespace {

bool IsPlaceholder(const QString& segment) {
    return segment.startsWith(u'{');
}

bool Fits(const QStringList& pattern, const QStringList& path) {
    if (pattern.size() != path.size()) return false;
    for (int i = 0; i < pattern.size(); ++i)
        if (!IsPlaceholder(pattern[i]) && pattern[i] != path[i]) return false;
    return true;
}

}  // namespace

void Router::Add(std::initializer_list<Route> routes) {
    for (const Route& route : routes) {
        QStringList segments = route.path.split(u'/', Qt::SkipEmptyParts);
        const int placeholders = int(std::count_if(segments.begin(), segments.end(), IsPlaceholder));
        m_entries.push_back({route, std::move(segments), placeholders});
    }
}

const Route* Router::Find(Request& request) const {
    const Entry* best = nullptr;
    // "/races/list" wins over "/races/{0}" wherever it was added. Between routes with equally many
    // placeholders the first one added wins, as only a smaller count replaces it.
    for (const Entry& entry : m_entries)
        if (entry.route.method == request.method && Fits(entry.segments, request.path) &&
            (!best || entry.placeholders < best->placeholders))
            best = &entry;
    if (!best) return nullptr;

    // Arguments are gathered in the order of the path; the number inside the braces isn't read.
    request.arguments.clear();
    for (int i = 0; i < best->segments.size(); ++i)
        if (IsPlaceholder(best->segments[i])) request.arguments << request.path[i];
    // Points into m_entries, so a later Add can make it invalid.
    return &best->route;
}

bool Router::Has(const QString& path) const {
    const QStringList segments = path.split(u'/', Qt::SkipEmptyParts);
    // Two placeholders count as equal whatever their braces hold, but a placeholder doesn't equal
    // a plain segment.
    return std::ranges::any_of(m_entries, [&](const Entry& entry) {
        return std::ranges::equal(entry.segments, segments, [](const QString& one, const QString& other) {
            return one == other || (IsPlaceholder(one) && IsPlaceholder(other));
        });
    });
}

}  // namespace server
