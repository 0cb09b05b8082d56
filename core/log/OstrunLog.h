// The log that every part of the game writes to: as many values as needed, of any kind.
//
//   OstrunLog::Log("hp", hp, targets);     //  [hp]  [5]  [List: [A] , [B] ] [时间: 03:07.1234]
#pragma once

#include <array>
#include <ranges>

#include "engine/base/Console.h"
#include "engine/base/Type.h"

template <class T>
concept IsArray = std::is_array_v<T> || requires {
  std::tuple_size<T>::value;
};

class OstrunLog {
 public:
  template <class... A>
  static void Log(const A&... values) {
    write(Console::Kind::Information, values...);
  }
  template <class... A>
  static void Warning(const A&... values) {
    write(Console::Kind::Warning, values...);
  }
  template <class... A>
  static void Error(const A&... values) {
    write(Console::Kind::Error, values...);
  }

  static void Open();
  static void Close();  // from now on nothing is written
  static bool IsOpen();

  // The text form of any one value.
  template <class T>
  static void addText(std::string& line, const T& value);

 private:
  template <class... A>
  static void write(Console::Kind level, const A&... values) {
    if (sizeof...(A) == 0 || !IsOpen()) return;
    std::string line = takeLine();
    (AddItem(line, values), ...);
    PrintLog(level, std::move(line));
  }

  static std::string takeLine();  // empty, with the room that the last one needed
  static void PrintLog(Console::Kind level, std::string line);

  template <class T>
  static void AddItem(std::string& line, const T& value) {
    line += " [";
    addText(line, value);
    line += "] ";
  }
};

// ---------------------------------------------------------------------------------------------------------

template <class T>
void OstrunLog::addText(std::string& line, const T& value) {
  if constexpr (std::is_same_v<T, std::nullptr_t>) {
    line += "Null";
  } else if constexpr (std::is_convertible_v<const T&, std::string_view>) {
    line += std::string_view(value);
  } else if constexpr (std::ranges::range<T>) {
    line += IsArray<T> ? "Array:" : "List:";
    const char* separator = "";
    for (const auto& item : value) {
      line += std::exchange(separator, ",");
      AddItem(line, item);
    }
  } else if constexpr (std::is_base_of_v<Entity, T>) {
    line += value.path();
  } else if constexpr (requires { bool(value), *value; }) {
    value ? addText(line, *value) : addText(line, nullptr);
  } else if constexpr (std::is_base_of_v<std::exception, T>) {
    line += value.what();
  } else {
    line += printValue(typeOf<T>(), &value);
  }
}
