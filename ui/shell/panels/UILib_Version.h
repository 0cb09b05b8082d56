// Which release of the panels' foundation this is, and of which engine.
#pragma once

struct UILib_Version {
  static constexpr int version = 2;
  static constexpr int engineGeneration = 2;
  static constexpr const char* channel = "";
  static constexpr const char* desc = "和CommLib配套";
};
