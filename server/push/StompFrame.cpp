/*
 * Converts between STOMP text and frames. The reader gathers text that may arrive in pieces, cuts
 * it at each NUL and has Parse split the piece into command, headers and body; ToText goes the
 * other way. Escaping depends on the command, so both directions ask IsPlain.
 */
#include "server/push/StompFrame.h"

#include <QStringList>

namespace server {

namespace {

// These two carry their headers unescaped, as older clients expect.
bool IsPlain(const QString& command) {
    return command == "CONNECT" || command == "CONNECTED";
}

QString Escape(QString text) {
    // Backslashes go first, or those added by the later steps would be doubled. The text a:b
    // becomes a\cb.
    return text.replace('\\', "\\\\").replace('\n', "\\n").replace('\r', "\\r").replace(':', "\\c");
}

QString Unescape(const QString& text) {
    QString plain;
    for (int i = 0; i < text.size(); ++i) {
        // A backslash at the very end has nothing to escape and is kept.
        if (text[i] != '\\' || i + 1 == text.size()) {
            plain += text[i];
            continue;
        }
        const QChar code = text[++i];
        // Any other character stands for itself, which also turns a double backslash into a single
        // one.
        plain += code == 'n' ? QChar('\n') : code == 'r' ? QChar('\r') : code == 'c' ? QChar(':') : code;
    }
    return plain;
}

StompFrame Parse(QString text) {
    text.replace("\r\n", "\n");
    const qsizetype end = text.indexOf("\n\n");
    // A malformed text gives a frame without a command, which the broker answers with an error.
    if (end < 0) return {};
    QStringList lines = text.left(end).split('\n');
    StompFrame frame{.command = lines.takeFirst(), .body = text.mid(end + 2)};
    for (const QString& line : lines) {
        // Only the first colon divides, so a value may contain more of them.
        const qsizetype colon = line.indexOf(':');
        if (colon < 0) return {};
        const QString name = line.left(colon), value = line.mid(colon + 1);
        if (IsPlain(frame.command))
            frame.headers.append({name, value});
        else
            frame.headers.append({Unescape(name), Unescape(value)});
    }
    return frame;
}

}  // namespace

QString StompFrame::Header(const QString& name) const {
    // When a header is repeated, the first one counts.
    for (const auto& [key, value] : headers)
        if (key == name) return value;
    return {};
}

QString StompFrame::ToText() const {
    QString text = command + '\n';
    for (const auto& [name, value] : headers)
        text += IsPlain(command) ? name + ':' + value + '\n' : Escape(name) + ':' + Escape(value) + '\n';
    return text + '\n' + body + QChar(u'\0');
}

void StompReader::Add(const QString& text) {
    m_text += text;
}

std::optional<StompFrame> StompReader::Next() {
    // Line ends between frames are heart-beats.
    while (m_text.startsWith('\n') || m_text.startsWith('\r')) m_text.remove(0, 1);
    const qsizetype end = m_text.indexOf(QChar(u'\0'));
    // The frame is incomplete, so its text stays until Add brings the remainder.
    if (end < 0) return {};
    const StompFrame frame = Parse(m_text.left(end));
    m_text.remove(0, end + 1);
    return frame;
}

}  // namespace server
