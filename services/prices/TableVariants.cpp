/*
 * Picks a table by suffix: a symbol, such as that of the SIM card or the build, is appended after
 * "-v", and the name counts only if such a table exists.
 */
#include "services/prices/TableVariants.h"

#include "core/data/GameDataManager.h"
#include "core/log/OstrunLog.h"
#include "core/tables/FileUtil.h"
#include "services/payment/IPay.h"
#include "services/server/ServerLibControl.h"

// The order of the variants is their priority.
std::string TableVariants::choose(const std::string& table, std::initializer_list<std::string> variants) {
  for (const std::string& variant : variants)
    if (std::string name = table + "-v" + variant; FileUtil::HasCfg(name)) return name;
  return table;
}

std::string TableVariants::ofSimCard() {
  return ServerLibControl::getPay().GetPhoneCardSymbol();
}
std::string TableVariants::ofBuild() {
  std::string symbol = GameDataManager::getValstr(G_DataType::Channel_ScriptDefineSymbol);
  OstrunLog::Log("ScriptDefineSymbol => " + symbol);
  return symbol;
}
