// Which release of the services this is, and of which engine.
#pragma once

struct ServerLib_Version {
  static constexpr int version = 18;
  static constexpr int engineGeneration = 2;
  static constexpr const char* channel = "CN";
  static constexpr const char* desc = "和UILib/CommonLib配套的";
};
