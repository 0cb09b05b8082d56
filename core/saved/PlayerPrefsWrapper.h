// Serves the settings and tools that save under keys of their own, unscrambled. All others use `Saved`.
#pragma once

#include "engine/storage/Bytes.h"
#include "engine/storage/Preferences.h"

class PlayerPrefsWrapper {
 public:
  static void SetString(std::string_view key, std::string_view value) { Preferences::setText(key, value); }
  static void SetInt(std::string_view key, int value) { Preferences::setInt(key, value); }
  static void SetFloat(std::string_view key, float value) { Preferences::setFloat(key, value); }
  static std::string GetString(std::string_view key, std::string_view otherwise = "") {
    return Preferences::getText(key, otherwise);
  }
  static int GetInt(std::string_view key, int otherwise = 0) { return Preferences::getInt(key, otherwise); }
  static float GetFloat(std::string_view key, float otherwise = 0) {
    return Preferences::getFloat(key, otherwise);
  }

  static void SetByteArray(std::string_view key, std::string_view bytes) { SetString(key, toBase64(bytes)); }
  static std::string GetByteArray(std::string_view key, std::string_view otherwise = "") {
    std::string text = GetString(key);
    return text.empty() ? std::string(otherwise) : fromBase64(text);  // throws when the text is no Base64
  }

  static bool HasKey(std::string_view key) { return Preferences::has(key); }
  static void DeleteKey(std::string_view key) { Preferences::remove(key); }
  static void DeleteAll() { Preferences::removeAll(); }
  static void Save() { Preferences::commit(); }  // now, instead of at the end of the frame
};
