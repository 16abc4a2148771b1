/*
 * Translates between SockJS texts and the program's own types: Parse reads what a transport
 * received, and Quote prepares what it will send. Input that doesn't fit leaves the frame Unknown,
 * which the session ignores.
 */
#include "realtime/sockjs/SockJsFrame.h"

#include "engine/data/Json.h"
#include "engine/data/JsonWriter.h"
#include "engine/data/Record.h"

namespace Trovenna {

using engine::Json;

SockJsFrame SockJsFrame::Parse(const QByteArray& text) {
    SockJsFrame frame;
    if (text == "o") {
        frame.kind = Open;
    } else if (text == "h") {
        frame.kind = HeartBeat;
    } else if (text.startsWith('a')) {
        constexpr qsizetype Most = 10'000;  // a server that means well sends a few at a time
        const auto messages = engine::ReadRecord<QList<QString>>(text.sliced(1));
        if (messages.size() > Most) return frame;
        frame.kind = Messages;
        for (const QString& message : messages) frame.messages << message.toUtf8();
    } else if (text.startsWith('m')) {
        frame.kind = Messages;
        frame.messages << Json::Parse(text.sliced(1)).ToText().toUtf8();
    } else if (text.startsWith('c')) {
        const Json close = Json::Parse(text.sliced(1));
        // Code and reason must both be there: c[3000,"Go away!"] gives 3000 and "Go away!".
        if (close.Elements().size() != 2) return frame;
        frame.kind = Close;
        frame.code = int(close.Elements()[0].ToLong());
        frame.reason = close.Elements()[1].ToText();
    }
    return frame;
}

QByteArray Escape::Quote(const QString& message) {
    QByteArray ascii;
    for (const QChar letter : QString::fromUtf8(engine::JsonString(message))) {
        if (letter.unicode() < 0x80)
            ascii += letter.toLatin1();
        else
            ascii += "\\u" + QByteArray::number(letter.unicode(), 16).rightJustified(4, '0');
    }
    return ascii;
}

}  // namespace Trovenna
