// Names that the device's services use. Nothing here reads them.
#pragma once

struct Constants {
  static constexpr const char* PKG_PATH = "com.tavr.";
};

struct PanelType {
  static constexpr const char* Rank_UI = "RankUI";
};
