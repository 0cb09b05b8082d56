// Any JSON value. Reading a missing member, or a value of another kind, gives an empty value and never an error, so
// a server's answer can be read without checks:
//
//   Json answer = Json::parse(text);
//   if (answer["status"].integer() == 1)
//     for (const Json& row : answer["rank"].items()) names.push_back(row["nickname"].text());
//
//   Json upload = Json::object();
//   upload.set("score", 1200).set("items", Json::list().add("1002_3"));   // keys keep this order
//   send(upload.toText());
#pragma once

#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

class Json {
 public:
  using Items = std::vector<Json>;
  using Members = std::vector<std::pair<std::string, Json>>;

  Json() = default;  // null
  Json(bool value) : m_value(value) {}
  template <std::integral T>
  Json(T value) : m_value(static_cast<std::int64_t>(value)) {}
  Json(double value) : m_value(value) {}
  Json(float value);
  Json(std::string value) : m_value(std::move(value)) {}
  Json(const char* value) : m_value(std::string(value)) {}

  explicit Json(Items items) : m_value(std::move(items)) {}
  explicit Json(Members members) : m_value(std::move(members)) {}

  static Json object() { return Json(Members()); }
  static Json list() { return Json(Items()); }
  static Json parse(std::string_view text);  // null for a text that is not JSON

  bool isNull() const { return m_value.index() == 0; }
  bool isObject() const { return std::holds_alternative<Members>(m_value); }
  bool isList() const { return std::holds_alternative<Items>(m_value); }

  const Json& operator[](std::string_view key) const;
  const Members& members() const;  // empty when this is no object
  const Items& items() const;      // empty when this is no list

  // Numbers may also be stored as texts: "7" reads as 7. A value that is no such number, as 5.5 is no integer, gives
  // `otherwise`.
  int integer(int otherwise = 0) const;
  double number(double otherwise = 0) const;
  std::string text(std::string_view otherwise = "") const;  // null gives `otherwise`, an object its JSON

  Json& set(std::string_view key, Json value);  // a new value for an old key keeps its place
  Json& add(Json value);

  std::string toText() const;  // as JSON
  bool operator==(const Json&) const = default;

 private:
  struct Printer;
  std::variant<std::monostate, bool, std::int64_t, double, std::string, Items, Members> m_value;
};
