// Scrambles stored texts, so that nobody reads them at a glance. It protects nothing: anybody can undo it.
#pragma once

#include <string>
#include <string_view>

class MD5Code {
 public:
  static std::string Encode(std::string_view source);
  static std::string Decode(std::string_view source);
};
