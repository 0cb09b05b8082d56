// What the maker's server says about this game. It is there soon after the start, or never: everything has a default.
//
//   int most = ServerData::GetIntParam("resurrectMax", 50);
#pragma once

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Global.h"

struct Item;

class ServerData {
 public:
  // Server parameters. One that is no such value reads as the default; a bool is true from 1 on.
  static bool GetBoolParam(std::string_view key, bool defaultVal);
  static int GetIntParam(std::string_view key, int defaultVal);
  static float GetFloatParam(std::string_view key, float defaultVal);
  static std::string GetStringParam(std::string_view key, std::string_view defaultVal);
  static inline Global<std::map<std::string, std::string, std::less<>>> Dynamicparams;

  // What treasure boxes hold, and how likely each of it is.
  using Rates = std::vector<std::vector<int>>;
  static inline Global<std::vector<std::shared_ptr<Item>>> TresureBoxItemTable;  // none: nothing
  static inline Global<Rates> TresureBoxDropTable1, TresureBoxDropTable2, TresureBoxDropTable3;
  static inline Global<std::vector<int>> TresureBoxNumTable;

  static inline Global<std::vector<float>> lotteryProperties;
  static inline Global<int> showResurrectGiftType, showResurrectGiftRate;  // the rate is in percent
  static inline Global<bool> isShowResurrectCloseBtn;
  static inline Global<std::vector<std::string>> initAddPages;
  static inline Global<std::optional<std::vector<int>>> autoPayPropLevelIds;  // none: all levels
};
