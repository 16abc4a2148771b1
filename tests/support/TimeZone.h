#pragma once

#include <QByteArray>
#include <ctime>

/// The device stands in another time zone as long as this lives.
class TimeZone {
public:
    explicit TimeZone(const QByteArray& name) { Set(name); }
    ~TimeZone() { Set(m_before); }
    TimeZone(const TimeZone&) = delete;

private:
    static void Set(const QByteArray& name) {
        name.isNull() ? qunsetenv("TZ") : qputenv("TZ", name);
        tzset();
    }
    const QByteArray m_before = qgetenv("TZ");
};
