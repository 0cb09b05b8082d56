#include "services/prices/PayConfigManager.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/TableUpdateEvent.h"
#include "core/log/Log.h"
#include "services/facade/TavrinSDK.h"
#include "services/prices/TableVariants.h"

void PayConfigManager::Initialize() {
  using namespace TableVariants;
  Pay_Config_File_Name = choose(Pay_Config_File_Name, {ofSimCard(), TavrinSDK::getChannelID(), ofBuild()});
  m_prices.complaint = "加载价格配置文件出错";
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
  std::vector<PayConfigItem> prices;
  FileUtil::loadConfig("pay_config", prices, {}, true);
  FileUtil::writeConfigToFile(Pay_Config_File_Name, prices, false);
}
