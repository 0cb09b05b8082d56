// Readers for the answers of servers and of the device, as other code knows them. `Json` itself can do the same.
#pragma once

#include "engine/storage/Json.h"

// A missing member, or one that cannot be read, gives `otherwise` or null.
namespace JsonExtension {

inline int optInt(const Json& object, std::string_view key, int otherwise) {
  return object[key].integer(otherwise);
}
inline std::string optString(const Json& object, std::string_view key, std::string_view otherwise) {
  return object[key].text(otherwise);
}
inline Json optJson(const Json& object, std::string_view key) {
  return object[key].isObject() ? object[key] : Json();
}
inline Json optArray(const Json& object, std::string_view key) {
  return object[key].isList() ? object[key] : Json();
}

}  // namespace JsonExtension

namespace JsonHelper {

// Null when the text is no JSON object.
inline Json ParseToJson(std::string_view text) {
  Json parsed = Json::parse(text);
  return parsed.isObject() ? parsed : Json();
}

}  // namespace JsonHelper
