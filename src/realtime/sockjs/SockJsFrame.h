#pragma once

#include <QByteArray>
#include <QList>
#include <QString>

namespace Trovenna {

/// One frame of the SockJS protocol: a letter for its kind, then JSON.
struct SockJsFrame {
    enum Kind { Unknown, Open, HeartBeat, Messages, Close };

    Kind kind = Unknown;
    QList<QByteArray> messages;  ///< UTF-8
    int code = 0;                ///< why the server closes
    QString reason;

    /// Anything that isn't a frame gives an unknown one.
    static SockJsFrame Parse(const QByteArray& text);
};

namespace Escape {
/// The message as a JSON string. It is pure ASCII, so that nothing on the way can alter it.
QByteArray Quote(const QString& message);
}  // namespace Escape

}  // namespace Trovenna
