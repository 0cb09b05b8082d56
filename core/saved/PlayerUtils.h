// What the player has achieved, kept on this device: keys and values are scrambled and bound to the device,
// so that an entry copied or changed by hand reads as missing.
//
//   PlayerUtils::Save("best", 120);
//   int best = PlayerUtils::GetInt("best", 0);
//
// All that one frame saves is stored at its end, or nothing of it. For a value with a home in the code see
// `Saved`.
#pragma once

#include <string>
#include <string_view>

class PlayerUtils {
 public:
  static void Save(std::string_view key, std::string_view value);
  static void Save(std::string_view key, int value);
  static void Save(std::string_view key, float value);
  static void Save(std::string_view key);  // stores at once what was saved, of any key

  static std::string GetString(std::string_view key, std::string_view defaultValue);
  static int GetInt(std::string_view key, int defaultValue);  // also for what is no number
  static float GetFloat(std::string_view key, float defaultValue);
  static bool HasKey(std::string_view key);

  // As they are stored.
  static std::string GetKey(std::string_view key);
  static std::string _GetString(std::string_view key, std::string_view defaultVal);
};
