// Keeps what the player has achieved. Keys and values are scrambled and bound to the device, so an entry that somebody
// has copied or changed reads as missing.
//
//   PlayerUtils::Save("best", 120);
//   int best = PlayerUtils::GetInt("best", 0);
//
// What is saved during a frame is stored at its end: all of it or nothing. For keys that are known when the program is
// written there is `Saved`.
#pragma once

#include <string>
#include <string_view>

class PlayerUtils {
 public:
  static void Save(std::string_view key, std::string_view value);
  static void Save(std::string_view key, int value);
  static void Save(std::string_view key, float value);
  static void Save(std::string_view key);  // stores everything now; the key does not matter

  static std::string GetString(std::string_view key, std::string_view defaultValue);
  static int GetInt(std::string_view key, int defaultValue);  // also when the text is no number
  static float GetFloat(std::string_view key, float defaultValue);
  static bool HasKey(std::string_view key);

  // The stored forms of a key and of its value.
  static std::string GetKey(std::string_view key);
  static std::string _GetString(std::string_view key, std::string_view defaultVal);
};
