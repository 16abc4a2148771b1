#pragma once

#include <QList>
#include <QString>
#include <optional>

namespace server {

struct StompFrame {
    QString command;
    QList<std::pair<QString, QString>> headers;
    QString body;

    QString Header(const QString& name) const;  // the first of that name counts
    QString ToText() const;
};

/// Finds the frames in what a client sends, however the text is cut into messages.
class StompReader {
public:
    void Add(const QString& text);

    /// The next whole frame. One that is no STOMP has an empty command.
    std::optional<StompFrame> Next();

private:
    QString m_text;
};

}  // namespace server
