/*
 * Loads the price table for this device and, on `UsePrices`, swaps it while the game runs and
 * tells listeners afterwards, so that they read the new prices.
 */
#include "services/prices/PayConfigManager.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/TableUpdateEvent.h"
#include "core/log/Log.h"
#include "services/facade/TavrinSDK.h"
#include "services/prices/TableVariants.h"

void PayConfigManager::Initialize() {
  using namespace TableVariants;
  // The name found replaces the field, so the event in `UsePrices` and the file of
  // `CreateDefaultPayConfig` carry the variant's name too.
  Pay_Config_File_Name = choose(Pay_Config_File_Name, {ofSimCard(), TavrinSDK::getChannelID(), ofBuild()});
  m_prices.complaint = "加载价格配置文件出错";
  m_prices.parse = [](PayConfigItem& price) {
    if (price.priceInFragment < 0) price.buyInFragmentId = -1;  // no price in fragments
  };
  // Cleared for this load, so that the message about an update is left to loads after this one.
  m_prices.loaded = {};
  m_prices.load(Pay_Config_File_Name);
  m_prices.loaded = [] { Log::d("计费配置文件更新"); };
}

void PayConfigManager::UsePrices(const std::string& cfgName) {
  Pay_Config_File_Name = cfgName;
  Initialize();
  GameEventDispatcher::dispatcherEvent(nullptr, TableUpdateEvent(Pay_Config_File_Name));
}

void PayConfigManager::CreateDefaultPayConfig() const {
  constexpr int kNone = 0, kFragment = 1040;
  const std::vector<PayConfigItem> prices{
      {1, "免费", 0, 0, 0, kNone, 0, 0},
      {2, "1000金币", 1000, 0, 0, kNone, 0, 10000},
      {3, "20钻石", 0, 20, 0, kNone, 0, 70},
      {4, "6元", 0, 0, 6, kNone, 0, 0},
      {5, "1040碎片", 0, 0, 0, kFragment, 10, 0},
      {6, "50钻石 或者 8元", 0, 50, 8, kNone, 0, 70},
      {7, "50000 或者 8元", 50000, 0, 8, kNone, 0, 60000},
      {8, "50钻石 或者 碎片", 0, 50, 0, kFragment, 10, 70},
  };
  FileUtil::writeConfigToFile(Pay_Config_File_Name, prices, false);
}
