/*
 * Checks how request parameters become query text and flat JSON, how a query is read back, and
 * that the API endpoints have a path. Parameter tables keep their order and lose entries with an
 * empty value, and the exact texts compared here also fix spacing and escaping.
 */
#include "api/UrlHelper.h"

#include <gtest/gtest.h>

#include "api/ApiConfig.h"
#include "engine/data/EnumNames.h"

using namespace Trovenna;
using engine::ParameterTable;

namespace {
enum class Kind { SYSTEM };
}

TEST(UrlHelper, WritesQueriesInTheOrderOfTheTable) {
    EXPECT_EQ(UrlHelper::GetUrl(
                  {{"page", 1}, {"limit", 10}, {"freeRace", true}, {"name", ""}, {"", 5}, {"none", {}}}),
              "?page=1&limit=10&freeRace=true");
    EXPECT_EQ(UrlHelper::GetUrl({{"q", "a b&c=d/é?+%20"}}), "?q=a%20b%26c%3Dd%2F%C3%A9%3F%2B%2520");
    EXPECT_EQ(UrlHelper::GetUrl({}), "");
    EXPECT_EQ(UrlHelper::GetUrl({{"name", ""}}), "");
}

TEST(UrlHelper, ReadsAQueryBack) {
    using Texts = QHash<QString, QString>;
    const Texts texts{{"q", "a b&c=d"}, {"free", "True"}};
    // A QHash has no fixed order, so the query's text can't be compared; the test reads it back
    // and compares the tables instead.
    const QString query = UrlHelper::GetUrl(UrlHelper::UnorderedParameters(texts));
    EXPECT_EQ(UrlHelper::GetUrlParameters("https://h.example/races" + query, true), texts);
    EXPECT_EQ(UrlHelper::GetUrlParameters("q=a%20b&lonely", false), (Texts{{"q", "a%20b"}}));
}

TEST(UrlHelper, WritesFlatObjects) {
    // Text that is a valid JSON number or a boolean loses its quotes, so "42" becomes 42 and
    // "TRUE" becomes true. 0x12, 0123 and 1. are no JSON numbers and stay text, as do name,
    // password, guild_tag and email whatever they hold.
    const std::initializer_list<std::pair<ParameterTable, const char*>> bodies{
        {{}, "{}"},
        {{{"name", ""}, {"none", {}}}, "{}"},
        {{{"amount", 0.5}}, R"({"amount": 0.5})"},
        {{{"type", Kind::SYSTEM}}, R"({"type": "SYSTEM"})"},
        {{{"id", "42"}, {"name", "Bolt"}}, R"({"id": 42,"name": "Bolt"})"},
        {{{"a", "TRUE"}, {"b", false}}, R"({"a": true,"b": false})"},
        {{{"a", "-1.5e3"}, {"b", "0"}}, R"({"a": -1.5e3,"b": 0})"},
        {{{"a", "0x12"}, {"b", "1,000"}, {"c", "0123"}, {"d", "1."}, {"e", "5\n"}},
         R"({"a": "0x12","b": "1,000","c": "0123","d": "1.","e": "5\n"})"},
        {{{"name", "TRUE"}, {"password", R"(pass\nword)"}, {"guild_tag", "007"}, {"email", "1e5"}},
         R"({"name": "TRUE","password": "pass\\nword","guild_tag": "007","email": "1e5"})"},
        {{{"text", "\"one\"\n\ttwo"}}, R"({"text": "\"one\"\n\ttwo"})"},
        {{{"text", R"(one\ntwo C:\dir)"}}, R"({"text": "one\ntwo C:\\dir"})"},
    };
    for (const auto& [parameters, json] : bodies) EXPECT_EQ(UrlHelper::GetJsonString(parameters), json);
}

TEST(UrlHelper, CanWriteEveryValueAsText) {
    EXPECT_EQ(UrlHelper::GetQuotedJsonString({{"gate", 3}, {"password", R"(a"\n)"}, {"no", ""}}),
              R"({"gate": "3","password": "a\"\\n"})");
}

TEST(ApiConfig, HasAPathForEveryEndpoint) {
    // Names are looked up for the values 0 to 255, and a value without an enumerator has an empty
    // name and is skipped. An enumerator of 256 or more would go unchecked.
    constexpr auto names = engine::detail::NamesOf<API>(std::make_index_sequence<256>());
    for (std::size_t api = 0; api < names.size(); ++api) {
        if (names[api].empty() || API(api) == API::VideoStream) continue;
        EXPECT_TRUE(ApiConfig::APIConfig.value(API(api)).startsWith('/'))
            << "ApiConfig.cpp lacks " << names[api];
    }
}
