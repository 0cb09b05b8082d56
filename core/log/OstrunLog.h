// Serves the lines that testers and support know by their words. All other lines go to `Console`.
//
//   OstrunLog::Log("hp", hp, targets);     //  [hp]  [5]  [List: [A] , [B] ] [时间: 03:07.1234]
//
// A line can have any number of values, of any type.
#pragma once

#include <ranges>

#include "engine/base/Console.h"
#include "engine/base/Record.h"
#include "engine/base/TypeName.h"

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

  // Adds the text form of one value.
  template <class T>
  static void addText(std::string& line, const T& value);

 private:
  // The three public calls all end here. Values become text only after the switch was checked, so
  // a closed log costs no formatting, though the caller has still evaluated the arguments.
  template <class... A>
  static void write(Console::Kind level, const A&... values) {
    if (sizeof...(A) == 0 || !IsOpen()) return;
    std::string line = takeLine();
    (AddItem(line, values), ...);
    // The string is moved so that its memory gets back to the buffer for the next line.
    PrintLog(level, std::move(line));
  }

  static std::string takeLine();  // empty, but with the memory of the last line
  static void PrintLog(Console::Kind level, std::string line);

  // The brackets bring their own spaces, so "hp" and 5 in a row become " [hp]  [5] ".
  template <class T>
  static void AddItem(std::string& line, const T& value) {
    line += " [";
    addText(line, value);
    line += "] ";
  }
  // The separator is empty for the first value and a comma from then on. The values 1 and 2 give "
  // [1] , [2] ", and an empty range adds nothing.
  template <class T>
  static void addItems(std::string& line, const T& values) {
    const char* separator = "";
    for (const auto& value : values) {
      line += std::exchange(separator, ",");
      AddItem(line, value);
    }
  }
  // Takes a plain pointer because it may be null, which a `std::string_view` could not be built
  // from.
  static void addCharacters(std::string& line, const char* text);
  static void addRecord(std::string& line, const Record& record, const void* value);
};

// ---------------------------------------------------------------------------------------------------------

template <class T>
void OstrunLog::addText(std::string& line, const T& value) {
  // True for types such as `std::array`, `std::pair` and `std::tuple`. It tells an array from a
  // list, and further down it lets pairs and tuples be taken apart.
  constexpr bool hasFixedSize = requires {
    std::tuple_size<T>::value;
  };
  // The first branch that fits wins, so their order matters. Text comes before ranges, because a
  // string is a range too and would be written letter by letter. Pointers and optionals are
  // opened, and an empty one gives "Null". Ranges, pointers and tuples lead back here for what
  // they hold, so nested values work. A type that fits no branch is written as its name.
  if constexpr (std::is_same_v<T, std::nullptr_t>)
    line += "Null";
  else if constexpr (std::is_convertible_v<const T&, const char*>)
    addCharacters(line, value);
  else if constexpr (std::is_convertible_v<const T&, std::string_view>)
    line += std::string_view(value);
  else if constexpr (std::is_convertible_v<const T&, std::string>)
    line += std::string(value);
  else if constexpr (std::ranges::range<const T>)
    addItems(line += std::is_array_v<T> || hasFixedSize ? "Array:" : "List:", value);
  else if constexpr (std::is_base_of_v<Entity, T>)
    line += value.path();
  else if constexpr (std::is_base_of_v<std::exception, T>)
    line += value.what();
  else if constexpr (requires { bool(value), *value; })
    value ? addText(line, *value) : addText(line, nullptr);
  else if constexpr (requires { value.text(); })
    line += value.text();
  else if constexpr (requires { addRecord(line, T::description, &value); })
    addRecord(line, T::description, &value);
  else if constexpr (std::is_enum_v<T> && !requires { names(value); })
    line += fmt::format("{}", std::int64_t(value));
  else if constexpr (requires { printValue(TypeOf<T>::type, &value); })
    line += printValue(TypeOf<T>::type, &value);
  else if constexpr (hasFixedSize)
    std::apply([&](const auto&... parts) { (AddItem(line, parts), ...); }, value);
  else if constexpr (fmt::is_formattable<T>::value)
    line += fmt::format("{}", value);
  else
    line += typeName(typeid(T));
}
