#include "engine/data/Json.h"

#include "Fuzz.h"

/// A tree is written so that it reads the same again.
void Feed(const QByteArray& text) {
    QString error;
    const engine::Json json = engine::Json::Parse(text, &error);
    const QByteArray written = json.Write();
    const engine::Json again = engine::Json::Parse(written, &error);
    REQUIRE(again.Write() == written);
    for (const auto& member : json.Members()) {
        member.value.ToLong();
        member.value.ToDouble();
        member.value.ToText();
    }
}
