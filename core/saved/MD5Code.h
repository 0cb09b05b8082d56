// The scramble of stored texts: it hides them from a casual look, no more. Whoever knows it can undo it.
#pragma once

#include <string>
#include <string_view>

class MD5Code {
 public:
  static std::string Encode(std::string_view source);
  static std::string Decode(std::string_view source);
};
