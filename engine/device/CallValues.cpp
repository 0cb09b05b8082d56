/*
 * Turns the arguments of a device call into texts and puts them in place of the `$` names in other
 * texts.
 */
#include "engine/device/CallValues.h"

#include "engine/base/Numbers.h"
#include "engine/storage/Json.h"

namespace {

bool isPartOfName(char letter) {
  // The cast matters: a negative `char`, as in UTF-8 letters, is not allowed for `isalnum`.
  return std::isalnum(static_cast<unsigned char>(letter));
}

// Takes letters and digits off the start of the text.
std::string takeName(std::string_view& text) {
  auto end = std::ranges::find_if_not(text, isPartOfName);
  std::string name(text.begin(), end);
  text.remove_prefix(name.size());
  return name;
}

}  // namespace

CallValues::CallValues(const std::vector<DeviceValue>& arguments) {
  int number = 0;
  // The names count from "1".
  for (const DeviceValue& argument : arguments) set(toText(++number), textOf(argument));
}

const std::string& CallValues::get(const std::string& name) const {
  auto found = m_values.find(name);
  if (found == m_values.end()) throw std::runtime_error("the call has no value $" + name);
  return found->second;
}

std::string CallValues::fillInto(std::string_view text) const {
  std::string filled;
  for (std::size_t start; (start = text.find('$')) != text.npos;) {
    filled += text.substr(0, start);
    text.remove_prefix(start + 1);
    // For "$2.unit" this takes "2", and the loop then replaces the JSON text by its member "unit",
    // going one level deeper with each dot. An unknown name throws out of `get`.
    std::string value = get(takeName(text));
    // A dot belongs to the name only if a letter or digit follows, so the full stop in "costs $1."
    // stays.
    while (text.size() > 1 && text[0] == '.' && isPartOfName(text[1])) {
      text.remove_prefix(1);
      value = Json::parse(value)[takeName(text)].text();
    }
    // The value goes straight into the result, so a `$` inside it is not filled in again.
    filled += value;
  }
  return filled.append(text);
}

std::string textOf(const DeviceValue& value) {
  struct Print {
    std::string operator()(std::monostate) { return ""; }
    std::string operator()(CurrentActivity) { return "activity"; }
    std::string operator()(bool flag) { return flag ? "true" : "false"; }
    std::string operator()(int number) { return toText(number); }
    std::string operator()(float number) { return toText(number); }
    std::string operator()(const std::string& text) { return text; }
  };
  return std::visit(Print{}, value);
}
