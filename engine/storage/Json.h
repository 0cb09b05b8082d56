// Any JSON value. What is missing or of another kind reads as nothing, so answers of a server need no checks
// between:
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
  static Json parse(std::string_view text);  // null when it is unreadable

  bool isNull() const { return m_value.index() == 0; }
  bool isObject() const { return std::holds_alternative<Members>(m_value); }
  bool isList() const { return std::holds_alternative<Items>(m_value); }

  const Json& operator[](std::string_view key) const;
  const Members& members() const;  // none of what is no object
  const Items& items() const;      // none of what is no list

  // By its text form, so "7" is as good as 7. 5.5 is no integer.
  int integer(int otherwise = 0) const;
  std::int64_t longInteger(std::int64_t otherwise = 0) const;
  double number(double otherwise = 0) const;
  std::string text(std::string_view otherwise = "") const;  // of null, `otherwise`; of an object, its JSON

  Json& set(std::string_view key, Json value);  // replaces a value in its place
  Json& add(Json value);

  std::string toText() const;  // as JSON
  bool operator==(const Json&) const = default;

 private:
  struct Printer;
  std::variant<std::monostate, bool, std::int64_t, double, std::string, Items, Members> m_value;
};
