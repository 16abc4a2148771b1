#include "Fuzz.h"
#include "realtime/sockjs/SockJsFrame.h"

/// A message that the game quotes reaches the other side as it was.
void Feed(const QByteArray& text) {
    using Trovenna::SockJsFrame;
    const SockJsFrame frame = SockJsFrame::Parse(text);
    for (const QByteArray& message : frame.messages) {
        const QString sent = QString::fromUtf8(message);
        const SockJsFrame echo = SockJsFrame::Parse("a[" + Trovenna::Escape::Quote(sent) + ']');
        REQUIRE(echo.messages == QList<QByteArray>{sent.toUtf8()});
    }
}
