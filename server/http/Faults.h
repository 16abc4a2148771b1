#pragma once

#include <QList>
#include <optional>

#include "server/http/HttpPort.h"

namespace server {

/// What a tester ordered to go wrong.
class Faults {
public:
    struct Forced {
        QString path;                  // a final "*" stands for any ending
        std::optional<Answer> answer;  // none: the request is answered as usual
        qint64 delay = 0;
        bool drop = false;
        int times = 1;
    };

    bool maintenance = false;
    qint64 silentUntil = 0;  // until then nothing is answered

    void Force(const Forced& forced) { m_forced.append(forced); }
    void Clear() { m_forced.clear(); }

    /// What was ordered for the next request of a path; counts as used.
    std::optional<Forced> Take(const QString& path);

private:
    QList<Forced> m_forced;
};

}  // namespace server
