/*
 * Feeds one reader the same bytes in two halves and then whole, so that it meets frames cut
 * between messages as well as whatever earlier input has left in it.
 */
#include "Fuzz.h"
#include "realtime/sockjs/StompFrame.h"

void Feed(const QByteArray& text) {
    Trovenna::StompReader reader;
    const qsizetype half = text.size() / 2;
    for (const QByteArray& message : {text.first(half), text.sliced(half), text}) {
        for (const QByteArray& found : reader.Read(message)) {
            REQUIRE(!found.contains('\0'));
            const auto frame = Trovenna::StompFrame::Parse(found);
            if (!frame) continue;
            frame->Topic();
            frame->GetHeader("");
            REQUIRE(found.endsWith(frame->content));
        }
    }
}
