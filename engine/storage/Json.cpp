/*
 * Turns JSON text into a Json value and back. For parse, the library reads the text and reports
 * each piece to Builder, which keeps a stack of unfinished objects and lists and hands each
 * finished one to the part around it. For toText, Printer walks the variant recursively and leaves
 * single values to the library, which escapes them. Reading methods fall back to shared empty
 * values, while set and add first turn a value of another kind into an object or list.
 */
#include "engine/storage/Json.h"

#include <nlohmann/json.hpp>
#include <unordered_map>

#include "engine/base/Numbers.h"

namespace {

constexpr std::size_t kDeepest = 200;  // deeper texts are refused, since they could use up the stack

// Puts a text together from its parts. The library's own objects take too long with thousands of members.
class Builder final : public nlohmann::json_sax<nlohmann::json> {
 public:
  Json result;

  bool null() override { return add({}); }
  bool boolean(bool value) override { return add(value); }
  bool number_integer(number_integer_t value) override { return add(value); }
  bool number_unsigned(number_unsigned_t value) override {
    // Json keeps integers as int64_t, where a larger number would turn negative. So
    // 9223372036854775808 becomes a double, with some loss of precision.
    return add(value <= INT64_MAX ? Json(value) : Json(double(value)));
  }
  bool number_float(number_float_t value, const string_t&) override { return add(value); }
  bool string(string_t& value) override { return add(std::move(value)); }
  bool binary(binary_t&) override { return false; }

  bool start_object(std::size_t) override { return begin(true); }
  bool start_array(std::size_t) override { return begin(false); }
  // A repeated key reuses its first place, and its later value wins: {"a":1,"b":2,"a":3} gives
  // a=3, b=2. try_emplace copies the name, so it can still be moved into `members` afterwards.
  bool key(string_t& name) override {
    Part& part = m_parts.back();
    auto [place, isNew] = part.places.try_emplace(name, part.members.size());
    if (isNew) part.members.emplace_back(std::move(name), Json());
    part.place = place->second;
    return true;
  }
  bool end_object() override { return end(); }
  bool end_array() override { return end(); }
  bool parse_error(std::size_t, const std::string&, const nlohmann::detail::exception&) override {
    return false;
  }

 private:
  // An object or list that has not ended yet.
  struct Part {
    bool isObject;
    Json::Items items;
    Json::Members members;
    std::unordered_map<std::string, std::size_t> places;  // in `members`, by key
    std::size_t place = 0;                                // of the next value
  };

  // Returning false stops the library, and parse then gives null. The 200th nested part is
  // accepted, the 201st is not.
  bool begin(bool isObject) {
    m_parts.push_back({isObject});
    return m_parts.size() <= kDeepest;
  }
  bool end() {
    // The part must leave the stack before add runs, so that add puts it into its parent or, for
    // the outermost one, into `result`.
    Part part = std::move(m_parts.back());
    m_parts.pop_back();
    return add(part.isObject ? Json(std::move(part.members)) : Json(std::move(part.items)));
  }
  bool add(Json value) {
    if (m_parts.empty())
      result = std::move(value);
    else if (Part& part = m_parts.back(); part.isObject)
      part.members[part.place].second = std::move(value);
    else
      part.items.push_back(std::move(value));
    return true;
  }

  std::vector<Part> m_parts;
};

}  // namespace

struct Json::Printer {
  std::string& text;

  void operator()(std::monostate) { text += "null"; }
  void operator()(const Items& items) {
    text += '[';
    for (const Json& item : items) {
      // Comparing addresses finds the first item without an index; equal values would not do.
      if (&item != &items.front()) text += ',';
      std::visit(*this, item.m_value);
    }
    text += ']';
  }
  void operator()(const Members& members) {
    text += '{';
    for (const auto& [key, value] : members) {
      if (&key != &members.front().first) text += ',';
      (*this)(key);
      text += ':';
      std::visit(*this, value.m_value);
    }
    text += '}';
  }
  template <class T>
  void operator()(const T& value) {
    // Takes booleans, numbers, texts and keys. Bytes that are not valid UTF-8 become replacement
    // characters; by default the library would throw.
    text += nlohmann::json(value).dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);
  }
};

// By way of its text, 0.1f becomes 0.1 and not 0.10000000149.
Json::Json(float value) : m_value(parseDouble(::toText(value)).value_or(value)) {}

Json Json::parse(std::string_view text) {
  Builder builder;
  // Text left over after the value also counts as a failure, and whatever was built until then is
  // dropped.
  return nlohmann::json::sax_parse(text, &builder) ? std::move(builder.result) : Json();
}

const Json& Json::operator[](std::string_view key) const {
  static const Json none;
  // Searches from the front, one member after another. On a value that is no object the loop has
  // nothing to visit, so answer["a"]["b"] works even when "a" is missing.
  for (const auto& [name, value] : members())
    if (name == key) return value;
  return none;
}

const Json::Members& Json::members() const {
  static const Members none;
  auto members = std::get_if<Members>(&m_value);
  return members ? *members : none;
}

const Json::Items& Json::items() const {
  static const Items none;
  auto items = std::get_if<Items>(&m_value);
  return items ? *items : none;
}

int Json::integer(int otherwise) const {
  return parseInt(text()).value_or(otherwise);
}
double Json::number(double otherwise) const {
  return parseDouble(text()).value_or(otherwise);
}

std::string Json::text(std::string_view otherwise) const {
  // Without this check, null would come out as the text "null".
  if (isNull()) return std::string(otherwise);
  auto text = std::get_if<std::string>(&m_value);
  return text ? *text : toText();
}

Json& Json::set(std::string_view key, Json value) {
  // Whatever a list, text or number held is lost here; null simply becomes an object.
  if (!isObject()) m_value = Members();
  auto& members = std::get<Members>(m_value);
  auto found =
      std::find_if(members.begin(), members.end(), [&](const auto& member) { return member.first == key; });
  if (found == members.end())
    members.emplace_back(key, std::move(value));
  else
    found->second = std::move(value);
  return *this;
}

Json& Json::add(Json value) {
  if (!isList()) m_value = Items();
  std::get<Items>(m_value).push_back(std::move(value));
  return *this;
}

std::string Json::toText() const {
  std::string text;
  std::visit(Printer{text}, m_value);
  return text;
}
