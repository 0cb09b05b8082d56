#include "engine/storage/Json.h"

#include <nlohmann/json.hpp>

#include "engine/base/Numbers.h"

namespace {

using Parsed = nlohmann::ordered_json;

constexpr int kDeepest = 200;  // deeper texts are refused, since they could use up the stack

Json converted(Parsed& parsed) {
  switch (parsed.type()) {
    case Parsed::value_t::boolean:
      return parsed.get<bool>();
    case Parsed::value_t::number_integer:
      return parsed.get<std::int64_t>();
    case Parsed::value_t::number_unsigned: {
      auto number = parsed.get<std::uint64_t>();
      return number <= INT64_MAX ? Json(number) : Json(double(number));
    }
    case Parsed::value_t::number_float:
      return parsed.get<double>();
    case Parsed::value_t::string:
      return std::move(parsed.get_ref<std::string&>());
    case Parsed::value_t::array: {
      Json::Items items;
      for (Parsed& item : parsed) items.push_back(converted(item));
      return Json(std::move(items));
    }
    case Parsed::value_t::object: {
      Json::Members members;
      for (auto& [key, value] : parsed.items()) members.emplace_back(key, converted(value));
      return Json(std::move(members));
    }
    default:
      return {};
  }
}

}  // namespace

struct Json::Printer {
  std::string& text;

  void operator()(std::monostate) { text += "null"; }
  void operator()(const Items& items) {
    text += '[';
    for (const Json& item : items) {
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
    text += nlohmann::json(value).dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);
  }
};

// By way of its text, 0.1f becomes 0.1 and not 0.10000000149.
Json::Json(float value) : m_value(parseDouble(::toText(value)).value_or(value)) {}

Json Json::parse(std::string_view text) {
  auto notTooDeep = [](int depth, Parsed::parse_event_t, const Parsed&) {
    if (depth > kDeepest) throw std::length_error("nested too deeply");
    return true;
  };
  try {
    Parsed parsed = Parsed::parse(text, notTooDeep);
    return converted(parsed);
  } catch (const std::exception&) {
    return {};
  }
}

const Json& Json::operator[](std::string_view key) const {
  static const Json none;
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
std::int64_t Json::longInteger(std::int64_t otherwise) const {
  return parseLong(text()).value_or(otherwise);
}
double Json::number(double otherwise) const {
  return parseDouble(text()).value_or(otherwise);
}

std::string Json::text(std::string_view otherwise) const {
  if (isNull()) return std::string(otherwise);
  auto text = std::get_if<std::string>(&m_value);
  return text ? *text : toText();
}

Json& Json::set(std::string_view key, Json value) {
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
