// Puts values into the places of a text that comes from content, a table or a server.
//
//   fillIn("{0:D2}:{1:D2}", minutes, seconds)   // "03:07"
//
//   {0}               the value as text
//   {0:D2}, {0:d2}    a whole number with at least two digits
//   {0:00}            rounded to a whole number, with at least two digits
//   {0:N0}, {0:N2}    "," between thousands, and as many decimals as the number says
//
// Halves are rounded away from zero. A text with any other kind of place, or with a place that has no value, stays as
// it is and is logged once.
#pragma once

#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>

#include "engine/base/Numbers.h"

// A value as text. The forms above need to know whether it is a number.
struct Filling {
  enum class Kind { Text, Whole, Real } kind = Kind::Text;
  std::string text;

  Filling(std::string_view text) : text(text) {}
  Filling(const std::string& text) : text(text) {}
  Filling(const char* text) : text(text) {}
  Filling(bool value) : text(toText(value)) {}
  Filling(float value) : kind(Kind::Real), text(toText(value)) {}
  Filling(double value) : kind(Kind::Real), text(toText(value)) {}
  template <std::integral T>
  Filling(T value) : kind(Kind::Whole), text(toText(static_cast<std::int64_t>(value))) {}
};

std::string fillIn(std::string_view pattern, std::initializer_list<Filling> values);

template <class... A>
std::string fillIn(std::string_view pattern, const A&... values) {
  return fillIn(pattern, {Filling(values)...});
}
