/*
 * Cuts the server's messages into STOMP frames and reads and writes single frames. StompReader
 * collects bytes up to a NUL, and Parse then splits such a text into command, head and body. The
 * head is kept as raw lines, which FindHeader searches at each question. Most helpers work on
 * views, so the bytes behind them must outlive the call.
 */
#include "realtime/sockjs/StompFrame.h"

#include <array>

namespace Trovenna {

namespace {

// A command that isn't listed here makes Parse give none, and StompReader doesn't take it for the
// start of a frame.
constexpr std::array<std::pair<QByteArrayView, StatusCodeEnum>, 8> Commands{{
    {"CONNECTED", StatusCodeEnum::CONNECTED},
    {"MESSAGE", StatusCodeEnum::MESSAGE},
    {"RECEIPT", StatusCodeEnum::RECEIPT},
    {"ERROR", StatusCodeEnum::ERROR},
    {"OPENSERVER", StatusCodeEnum::OPENSERVER},
    {"CANNOTOPENSERVER", StatusCodeEnum::CANNOTOPENSERVER},
    {"SERVERCLOSED", StatusCodeEnum::SERVERCLOSED},
    {"SERVERERROR", StatusCodeEnum::SERVERERROR},
}};

// More than that without an end isn't a frame any more.
constexpr qsizetype LargestFrame = 16 << 20;

/// Takes the first line off the text; none when the text has no line end.
std::optional<QByteArrayView> TakeLine(QByteArrayView& text) {
    const qsizetype end = text.indexOf('\n');
    if (end < 0) return {};
    QByteArrayView line = text.first(end);
    text = text.sliced(end + 1);
    if (line.endsWith('\r')) line.chop(1);
    return line;
}

std::optional<StatusCodeEnum> FindCommand(QByteArrayView name) {
    for (const auto& [known, code] : Commands)
        if (name == known) return code;
    return {};
}

QByteArrayView SkipLineEnds(QByteArrayView text) {
    while (text.startsWith('\n') || text.startsWith('\r')) text = text.sliced(1);
    return text;
}

bool BeginsFrame(QByteArrayView text) {
    // The view is a copy, so taking a line here doesn't move the caller's. A command whose line
    // end hasn't come yet isn't recognised.
    const auto line = TakeLine(text);
    return line && FindCommand(*line);
}

}  // namespace

std::optional<QString> StompFrame::FindHeader(QByteArrayView name) const {
    QByteArrayView lines = m_head;
    for (auto line = TakeLine(lines); line && !line->isEmpty(); line = TakeLine(lines)) {
        // Parse has refused heads with a line that lacks a colon, so one is found here. Only the
        // first splits: "destination:/topic/a:b" gives "/topic/a:b".
        const qsizetype colon = line->indexOf(':');
        if (line->first(colon).trimmed() == name) return QString::fromUtf8(line->sliced(colon + 1).trimmed());
    }
    return {};
}

std::optional<StompFrame> StompFrame::Parse(const QByteArray& text) {
    QByteArrayView rest = text;
    const auto command = TakeLine(rest);
    const auto code = command ? FindCommand(*command) : std::nullopt;
    if (!code) return {};

    const QByteArrayView head = rest;
    while (const auto line = TakeLine(rest)) {
        if (line->isEmpty()) {
            StompFrame frame;
            frame.code = *code;
            frame.content = rest.toByteArray();
            // What is left in rest is the body, at the end of head. From "a:b\n\nhi", 7 bytes, the
            // 2 of "hi" are chopped and the header with its empty line stays.
            frame.m_head = head.chopped(rest.size()).toByteArray();
            return frame;
        }
        if (!line->contains(':')) return {};
    }
    return {};  // the head never ends
}

QString StompFrame::Write(const QString& command, const StompHeaders& headers, const QString& body) {
    QString text = command + '\n';
    for (const auto& [name, value] : headers) text += name + ':' + value + '\n';
    return text + '\n' + body + QChar(u'\0');
}

QList<QByteArray> StompReader::Read(const QByteArray& message) {
    // Where a new frame begins, the end of the one before will never come.
    if (m_rest.size() > LargestFrame || BeginsFrame(message)) m_rest.clear();

    QList<QByteArray> frames;
    QByteArrayView news = message;
    for (qsizetype end = news.indexOf('\0'); end >= 0; end = news.indexOf('\0')) {
        // The copy must be made before m_rest is cleared, as the view points into it. "MESSAGE\n"
        // followed by "\nhi" and a NUL gives one frame, "MESSAGE\n\nhi".
        frames << SkipLineEnds(m_rest.append(news.first(end))).toByteArray();
        m_rest.clear();
        news = news.sliced(end + 1);
    }
    // Line ends are skipped only between frames; within one they may be the empty line that ends
    // the head.
    m_rest.append(m_rest.isEmpty() ? SkipLineEnds(news) : news);  // a lone line end is a heart-beat
    return frames;
}

}  // namespace Trovenna
