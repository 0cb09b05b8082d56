// Reads members of a server's answer. `Json` does the same for new code: answer["status"].integer(0).
#pragma once

#include "engine/storage/Json.h"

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
