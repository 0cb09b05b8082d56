// The release of the core services, and of the engine that they need.
#pragma once

struct CommLib_Version {
  static constexpr int version = 3;
  static constexpr const char* channel = "";
  static constexpr const char* desc = "和ServerLib/UILib配套";
  static constexpr int engineGeneration = 2;
};
