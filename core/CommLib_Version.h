// Which release of the core services this is, and of which engine.
#pragma once

struct CommLib_Version {
  static constexpr int version = 3;
  static constexpr const char* channel = "";
  static constexpr const char* desc = "和ServerLib/UILib配套";
  static constexpr int engineGeneration = 2;
};
