/*
 * Checks the parsers beneath a session on plain text, without any connection. SockJsFrame unwraps
 * what a transport delivers, StompReader cuts the contents into whole frames at their zero bytes,
 * and StompFrame splits one of those into command, headers and body. Broken input has to give an
 * empty result and leave the parser usable.
 */
#include <gmock/gmock.h>

#include "realtime/sockjs/SockJsFrame.h"
#include "realtime/sockjs/StompFrame.h"

using namespace Trovenna;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

TEST(SockJsFrame, ReadsEveryKind) {
    EXPECT_EQ(SockJsFrame::Parse("o").kind, SockJsFrame::Open);
    EXPECT_EQ(SockJsFrame::Parse("h").kind, SockJsFrame::HeartBeat);
    EXPECT_THAT(SockJsFrame::Parse(R"(a["one","zw\u00f6lf"])").messages, ElementsAre("one", "zwölf"));
    EXPECT_THAT(SockJsFrame::Parse(R"(m"one")").messages, ElementsAre("one"));

    const SockJsFrame close = SockJsFrame::Parse(R"(c[3000,"Go away!"])");
    EXPECT_EQ(close.kind, SockJsFrame::Close);
    EXPECT_EQ(close.code, 3000);
    EXPECT_EQ(close.reason, "Go away!");
}

TEST(SockJsFrame, TakesNothingFromABrokenOne) {
    // The kind must not be Close for any of these, or a garbled close frame could end a session.
    // The last text isn't valid UTF-8.
    for (const char* text : {"", "x", "a", "a[", "a{}", "c", "c[3000]", "c[1,2,3]", "m", "\xff\xfe"}) {
        const SockJsFrame frame = SockJsFrame::Parse(text);
        EXPECT_NE(frame.kind, SockJsFrame::Close) << text;
        EXPECT_EQ(frame.messages.join(), "") << text;
    }
}

TEST(SockJsFrame, TakesNothingFromAFlood) {
    const QByteArray many = QByteArray(R"("x",)").repeated(1'000'000);
    // With 1,000,001 entries the whole frame is refused, not just cut short.
    EXPECT_THAT(SockJsFrame::Parse('a' + QByteArray("[") + many + R"("x"])").messages, IsEmpty());
}

TEST(SockJsFrame, QuotesWhateverAMessageHolds) {
    EXPECT_EQ(Escape::Quote("a\"b\\\n" + QString(QChar(u'\0'))), R"("a\"b\\\n\u0000")");
    // The accent stays a character of its own. The last one lies above U+FFFF and becomes a
    // surrogate pair, d83d and dc0e.
    EXPECT_EQ(Escape::Quote(u"e\u0301\U0001F40E"_qs), R"("e\u0301\ud83d\udc0e")");
}

TEST(StompFrame, ReadsHeadersInAnyOrder) {
    // Covers several rules at once: CRLF and LF may be mixed, spaces around a value are cut, a
    // value may hold colons, and the first of two equal headers wins. Only the first blank line
    // ends the headers, so the one in the body stays.
    const auto frame = StompFrame::Parse(
        "MESSAGE\r\nmessage-id:7\ndestination: /topic/jackpots \nx-new:a:b\ndestination:/topic/other\r\n\r\n[1,\n\n2]");
    ASSERT_TRUE(frame);
    EXPECT_EQ(frame->code, StatusCodeEnum::MESSAGE);
    EXPECT_EQ(frame->Topic(), "/topic/jackpots");
    EXPECT_EQ(frame->GetHeader("x-new"), "a:b");
    EXPECT_EQ(frame->GetHeader("absent"), "");
    EXPECT_TRUE(frame->ContainsHeader("x-new") && !frame->ContainsHeader("absent"));
    EXPECT_EQ(frame->content, "[1,\n\n2]");
}

TEST(StompFrame, RefusesWhatIsNone) {
    for (const char* text : {"", "MESSAGE", "MESSAGE\n", "MESSAGE\ndestination:/a\n", "HELLO\n\n",
                             "message\n\n", "MESSAGE\nno colon\n\nbody"})
        EXPECT_FALSE(StompFrame::Parse(text)) << text;
}

TEST(StompReader, FindsFramesHoweverTheyAreCut) {
    StompReader reader;
    // The size is given because the texts hold zero bytes, at which a plain C string would end.
    const auto read = [&](const char* text, qsizetype size) { return reader.Read(QByteArray(text, size)); };

    EXPECT_THAT(read("\n", 1), IsEmpty());  // a heart-beat
    EXPECT_THAT(read("ERROR\n\na\0\nERROR\n\nb\0", 19), ElementsAre("ERROR\n\na", "ERROR\n\nb"));
    EXPECT_THAT(read("MESSAGE\nid:1\n\nfirst ", 20), IsEmpty());
    EXPECT_THAT(read("half\0", 5), ElementsAre("MESSAGE\nid:1\n\nfirst half"));
}

TEST(StompReader, PutsAFrameTogetherThatComesLetterByLetter) {
    StompReader reader;
    const QByteArray frame = "MESSAGE\n\n" + QByteArray(1'000'000, 'x');
    reader.Read(frame.first(9));
    // A million reads of one byte each: a reader that searched its whole buffer again every time
    // would take far too long here.
    for (const char letter : frame.sliced(9)) reader.Read(QByteArray(1, letter));
    EXPECT_TRUE(reader.Read(QByteArray(1, '\0')) == QList<QByteArray>{frame});
}

TEST(StompReader, GoesOnAfterAFrameWithoutEnd) {
    StompReader reader;
    EXPECT_THAT(reader.Read("MESSAGE\nid:1\n\nlost"), IsEmpty());
    // The unfinished frame is dropped when the next piece begins a new one, so "lost" doesn't get
    // stuck to the front of ERROR.
    EXPECT_THAT(reader.Read(QByteArray("ERROR\n\nb\0", 9)), ElementsAre("ERROR\n\nb"));
}

}  // namespace
