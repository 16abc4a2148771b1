#include "server/http/Faults.h"

namespace server {

namespace {

bool Fits(const QString& pattern, const QString& path) {
    return pattern.endsWith('*') ? path.startsWith(pattern.chopped(1)) : path == pattern;
}

}  // namespace

std::optional<Faults::Forced> Faults::Take(const QString& path) {
    if (path.startsWith("/control/")) return {};  // or "/*" would spoil the order that takes it back
    for (qsizetype i = 0; i < m_forced.size(); ++i) {
        if (!Fits(m_forced[i].path, path)) continue;
        const Forced found = m_forced[i];
        if (--m_forced[i].times <= 0) m_forced.removeAt(i);
        return found;
    }
    return {};
}

}  // namespace server
