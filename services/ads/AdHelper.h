// Gets the configuration of the advertisements from the device. Without a usable one, the last that came counts, or that
// which the device was delivered with.
#pragma once

class Json;

struct AdHelper {
  static void LoadADConfig();
  static void ParseADConfig(const Json& configuration);
};
