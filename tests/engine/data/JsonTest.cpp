/*
 * Checks a JSON value that is parsed, looked into and written back. Numbers keep the text they
 * came with, a missing member gives a null value that can be asked further, and malformed text
 * gives null together with an error.
 */
#include "engine/data/Json.h"

#include <gtest/gtest.h>

using engine::Json;

TEST(Json, WritesEveryPartAsItCame) {
    const Json answer =
        Json::Parse(R"( { "code" : 200, "data" : { "z" : 123456789012345678901234567890, "a" : 1.50,
        "e" : 1E2, "list" : [ true , null, "\u00e9\"\\" ], "empty" : {} }, "rest" : [] } )");
    // Members keep their order, "z" before "a", and 1.50 keeps its zero. Only the spaces go, and
    // the escaped é becomes the letter itself.
    EXPECT_EQ(
        answer["data"].Write(),
        R"({"z":123456789012345678901234567890,"a":1.50,"e":1E2,"list":[true,null,"é\"\\"],"empty":{}})");
    EXPECT_EQ(answer.Write().left(20), R"({"code":200,"data":{)");
}

TEST(Json, GivesValuesByKind) {
    const Json json =
        Json::Parse(R"({"id":12,"big":9007199254740993,"fee":0.5,"on":true,"name":"Bolt","none":null})");
    EXPECT_EQ(json["id"].ToLong(), 12);
    // This is 2^53 + 1, which a double can't hold, so the number must not pass through one.
    EXPECT_EQ(json["big"].ToLong(), 9007199254740993);
    EXPECT_EQ(json["fee"].ToDouble(), 0.5);
    EXPECT_TRUE(json["on"].ToBool());
    EXPECT_EQ(json["name"].ToText(), "Bolt");
    EXPECT_EQ(json["id"].ToText(), "12");
    EXPECT_TRUE(json.Contains("none"));
    EXPECT_FALSE(json.Contains("other"));
    EXPECT_TRUE(json["other"]["deeper"].IsNull());
    EXPECT_EQ(json["other"].ToText(), "");
    // A value of another kind gives the empty result of the kind asked for, though a number does
    // give its text.
    EXPECT_EQ(json["name"].ToLong(), 0);
    EXPECT_TRUE(json["name"].Elements().isEmpty());
}

TEST(Json, ReadsLoneValues) {
    EXPECT_EQ(Json::Parse("\"text\"").ToText(), "text");
    EXPECT_EQ(Json::Parse("-5").ToLong(), -5);
}

TEST(Json, RefusesWhatIsNoJson) {
    for (const char* text : {"", "{", "}", "[1,]", "{}{}", "1,2", "{\"a\":}", "{\"a\" 1}", "nul", "tru", "1x",
                             "<p>", "\"open", "[1]]", "][", "{\"a\":1,}"}) {
        QString error;
        EXPECT_TRUE(Json::Parse(text, &error).IsNull()) << text;
        EXPECT_FALSE(error.isEmpty()) << text;
    }
    // Nesting this deep has to come back as null; unlimited recursion could exhaust the stack.
    EXPECT_TRUE(Json::Parse(QByteArray(100000, '[')).IsNull());
}
