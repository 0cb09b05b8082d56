// Tools for texts: codes, dates, numbers, names of enumerations and lists.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Dates.h"
#include "engine/base/Names.h"
#include "engine/math/Math.h"
#include "engine/storage/Bytes.h"

class StringUtil {
 public:
  static int Compare(std::string_view str1, std::string_view str2, bool ignoreCase = true);  // 0 when equal

  // Base64 of any bytes, or of a text in ASCII. Decoding throws when the code is no Base64.
  static std::string EncodeTo64(std::string_view bytes) { return toBase64(bytes); }
  static std::string DecodeFrom64ToByteArray(std::string_view code) { return fromBase64(code); }
  static std::string EncodeTextTo64(std::string_view text) { return toBase64(ASCIIGetBytes(text)); }
  static std::string DecodeFrom64(std::string_view code) { return ASCIIGetString(fromBase64(code)); }
  // "?" stands for each character that is not ASCII.
  static std::string ASCIIGetBytes(std::string_view text);
  static std::string ASCIIGetString(std::string bytes);

  static std::string GetTimeNow();  // "7/3/2024", the day first
  static std::string FromDateToString(const Date& date);
  // The first day of the year 1 when the text has other parts.
  static Date FromStringToDate(std::string_view text);

  // "1,005,000" and "3.14", with the separators of the device's settings.
  static std::string FormatNumbers(int number);
  static std::string FormatNumbers(float number);

  template <class E>
  static bool EnumContainsString(std::string_view value, bool ignoreCase) {
    return find(names(E{}), value, ignoreCase);
  }
  template <class E>
  static bool EnumEquals(E enumValue, std::string_view value, bool ignoreCase) {
    return Compare(nameOf(enumValue), value, ignoreCase) == 0;
  }
  template <class E>
  static int GetEnumValueFromString(std::string_view value, int otherwise, bool ignoreCase) {
    auto entry = find(names(E{}), value, ignoreCase);
    return entry ? int(entry->value) : otherwise;
  }

  using Texts = std::vector<std::string>;
  static Texts FilterStringArray(const Texts& values, const Texts& validValues);
  static void SortStringArray(Texts& strings);  // capital and small letters are the same

  static std::string ToString(Vec3 v);
  static std::string ToString(const Quat& q);

 private:
  static const Names::Entry* find(const Names& names, std::string_view value, bool ignoreCase);
};
