/*
 * Finds rows of golden armour and decides whether the game shows any.
 */
#include "ui/gear/armour/GoldenSkinManger.h"

#include "core/data/Channels.h"
#include "core/items/Item.h"
#include "core/items/ItemManager.h"
#include "ui/flow/ServerSwitches.h"

GoldenSkinManger::GoldenSkinManger() : RecordManager("goldSkin", {"skin_currents_id", Store::Plain, 4000}) {
  records.complaint = "加载皮肤配置文件出错";
}

std::shared_ptr<GoldenSkinConfig> GoldenSkinManger::getSkinAttrsByItemIDByIndex(int showIndex) const {
  return records.findBy(&GoldenSkinConfig::showIndex, showIndex);
}

bool GoldenSkinManger::s_isShowGoldSkin() {
  // This outweighs everything below, even armour that is owned. Otherwise one owned piece is
  // enough, and the server's switch counts only without one.
  if (GameHelper::isOperator()) return false;
  auto isOwned = [](const auto& armour) { return armour->isGet(); };
  return std::ranges::any_of(instance->shown(), isOwned) || ServerSwitches::IsShowGoldSkin();
}

int GoldenSkinManger::getRedPaperAbility() const {
  // Level 3 of the current armour gives 15.
  return 5 * ItemManager::instance->GetItem(getCurSkinItemID())->Level();
}
