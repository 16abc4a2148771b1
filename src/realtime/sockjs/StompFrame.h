#pragma once

#include <QByteArray>
#include <QList>
#include <QString>
#include <optional>
#include <utility>

namespace Trovenna {

/// What the server says in a STOMP frame.
enum class StatusCodeEnum {
    OPENSERVER,
    CANNOTOPENSERVER,
    SERVERCLOSED,
    SERVERERROR,
    CONNECTED,
    MESSAGE,
    RECEIPT,
    ERROR
};

using StompHeaders = QList<std::pair<QString, QString>>;

/// One frame from the server.
struct StompFrame {
    StatusCodeEnum code = StatusCodeEnum::ERROR;
    QByteArray content;

    /// The first header of that name counts; an absent one is empty.
    QString GetHeader(QByteArrayView name) const { return FindHeader(name).value_or(QString()); }
    bool ContainsHeader(QByteArrayView name) const { return FindHeader(name).has_value(); }
    /// Where a message was sent to, such as "/topic/race-status".
    QString Topic() const { return GetHeader("destination"); }

    /// None when the text, which goes without the NUL at its end, is no frame.
    static std::optional<StompFrame> Parse(const QByteArray& text);

    /// A frame of the client: command, headers and body as they are, and the NUL.
    static QString Write(const QString& command, const StompHeaders& headers, const QString& body = {});

private:
    std::optional<QString> FindHeader(QByteArrayView name) const;

    QByteArray m_head;  // the header lines
};

/// Finds the texts of the frames in what the server sends, however it is cut into messages.
class StompReader {
public:
    /// The frames that this message completes.
    QList<QByteArray> Read(const QByteArray& message);

private:
    QByteArray m_rest;
};

}  // namespace Trovenna
