/*
 * Turns values into text, scrambles them with MD5Code and puts them into Preferences under a key
 * that is scrambled together with a device id. Reading builds the same key, decodes the text and
 * turns it back into a value.
 */
#include "core/saved/PlayerUtils.h"

#include "core/saved/MD5Code.h"
#include "engine/base/Global.h"
#include "engine/base/Numbers.h"
#include "engine/storage/DeviceId.h"
#include "engine/storage/Preferences.h"

namespace {

Global<std::string> imei;  // part of every key

// Keys always use the first id that the device had. So they stay readable when it gets another one.
const std::string& deviceInKeys() {
  if (!imei->empty()) return *imei;
  // These entries go straight to Preferences, because GetKey itself needs the id. If the first id
  // was A and the device now has B, keys go on using A, and B is only noted as new_imei.
  std::string present = deviceId();
  *imei = Preferences::getText("imei");
  if (imei->empty()) Preferences::setText("imei", *imei = present);
  Preferences::setText("old_imei", *imei);
  Preferences::setText("new_imei", present);
  return *imei;
}

}  // namespace

void PlayerUtils::Save(std::string_view key, std::string_view value) {
  Preferences::setText(GetKey(key), MD5Code::Encode(value));
}
void PlayerUtils::Save(std::string_view key, int value) {
  Save(key, toText(value));
}
void PlayerUtils::Save(std::string_view key, float value) {
  Save(key, toText(value));
}

void PlayerUtils::Save(std::string_view) {
  Preferences::commit();
}

std::string PlayerUtils::GetString(std::string_view key, std::string_view defaultValue) {
  return MD5Code::Decode(_GetString(key, defaultValue));
}
int PlayerUtils::GetInt(std::string_view key, int defaultValue) {
  // An empty text is no number, so a missing entry ends in the default.
  return toInt(GetString(key, ""), defaultValue);
}
float PlayerUtils::GetFloat(std::string_view key, float defaultValue) {
  return toFloat(GetString(key, ""), defaultValue);
}
bool PlayerUtils::HasKey(std::string_view key) {
  return Preferences::has(GetKey(key));
}

std::string PlayerUtils::GetKey(std::string_view key) {
  return MD5Code::Encode(std::string(key) + deviceInKeys());
}
std::string PlayerUtils::_GetString(std::string_view key, std::string_view defaultVal) {
  // The default is scrambled too, because GetString decodes whatever it gets from here.
  return Preferences::getText(GetKey(key), MD5Code::Encode(defaultVal));
}
