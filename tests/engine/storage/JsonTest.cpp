/*
 * Parses, reads and writes JSON without exceptions: unreadable text becomes null, and a value that
 * doesn't fit the wanted type gives the caller's fallback. Members keep the order in which their
 * keys first appeared.
 */
#include "engine/storage/Json.h"

#include <gtest/gtest.h>

namespace {

TEST(JsonTest, ReadsNumbersAndTextsAlike) {
  Json json = Json::parse(R"({"n":7,"text":"7","real":5.5,"whole":5.0,"yes":true,"none":null,"empty":"",
                              "long":9007199254740993,"huge":18446744073709551615,"list":[1,"a"],"inner":{"b":1,"a":2}})");
  struct Case {
    const char* key;
    int integer;
    double number;
    const char* text;
  };
  // Numbers and texts convert into each other, but 5.5 is no integer and isn't cut to 5. An empty
  // text is a text, so it doesn't give "otherwise", while null and missing members do.
  for (Case one :
       {Case{"n", 7, 7, "7"}, Case{"text", 7, 7, "7"}, Case{"real", -1, 5.5, "5.5"},
        Case{"yes", -1, -1, "true"}, Case{"none", -1, -1, "otherwise"}, Case{"missing", -1, -1, "otherwise"},
        Case{"empty", -1, -1, ""}, Case{"list", -1, -1, R"([1,"a"])"},
        Case{"inner", -1, -1, R"({"b":1,"a":2})"}}) {
    EXPECT_EQ(json[one.key].integer(-1), one.integer) << one.key;
    EXPECT_EQ(json[one.key].number(-1), one.number) << one.key;
    EXPECT_EQ(json[one.key].text("otherwise"), one.text) << one.key;
  }
  EXPECT_EQ(json["whole"].number(), 5);
  // This is 2^53 + 1, which a double can't hold, so whole numbers must not pass through one.
  EXPECT_EQ(json["long"].text(), "9007199254740993");
  EXPECT_EQ(json["huge"].number(), 18446744073709551615.0);
  EXPECT_EQ(json["list"].items().size(), 2u);
  EXPECT_TRUE(json["n"].items().empty());
  EXPECT_TRUE(json["n"]["deeper"]["still"].isNull());
}

TEST(JsonTest, WritesInOrder) {
  Json json = Json::object();
  json.set("z", 1)
      .set("a", 0.1f)
      .set("灯", "\"笼\"\n")
      .set("list", Json::list().add(true).add(Json()))
      .set("z", 2);
  std::string text = json.toText();
  EXPECT_EQ(text, R"({"z":2,"a":0.1,"灯":"\"笼\"\n","list":[true,null]})");
  EXPECT_EQ(Json::parse(text), json);
  EXPECT_EQ(Json::object().toText(), "{}");
  EXPECT_EQ(Json("\xff").toText(), "\"\uFFFD\"");
}

TEST(JsonTest, UnreadableIsNull) {
  // The brackets match, so only the depth makes this unreadable. Parsing it by unlimited recursion
  // could overflow the stack.
  std::string deep = std::string(100000, '[') + std::string(100000, ']');
  for (const std::string& text :
       {std::string(), std::string("{"), std::string("{\"a\":1} x"), std::string("<html>"), deep})
    EXPECT_TRUE(Json::parse(text).isNull()) << text.substr(0, 20);
}

// With a search for each new key, this takes a minute.
TEST(JsonTest, ObjectsCanHaveManyMembers) {
  constexpr int kMembers = 200'000;
  std::string text = R"({"first":1,"first":2)";
  for (int i = 0; i < kMembers; ++i) text += fmt::format(",\"{}\":{}", i, i);
  Json json = Json::parse(text + "}");
  // The 200,000 numbered keys and "first", whose two entries make one member.
  ASSERT_EQ(json.members().size(), kMembers + 1u);
  EXPECT_EQ(json.members().front().second.integer(), 2) << "the last value of a key counts";
  EXPECT_EQ(json.members().back().second.integer(), kMembers - 1);
}

}  // namespace
