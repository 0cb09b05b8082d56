#include "ui/gear/armour/GoldenSkinManger.h"

#include "core/data/Channels.h"
#include "core/items/Item.h"
#include "core/items/ItemManager.h"
#include "ui/flow/ServerSwitches.h"

namespace {

enum Show { Undecided, Owned, NoneOwned };
Saved<int> show{"skin_currents_show", Store::Plain};

}  // namespace

GoldenSkinManger::GoldenSkinManger() : RecordManager("goldSkin", {"skin_currents_id", Store::Plain, 4000}) {
  records.complaint = "加载皮肤配置文件出错";
}

void GoldenSkinManger::Initialize() {
  show = Undecided;
  RecordManager::Initialize();
}

std::shared_ptr<GoldenSkinConfig> GoldenSkinManger::getSkinAttrsByItemIDByIndex(int showIndex) const {
  return records.findBy(&GoldenSkinConfig::showIndex, showIndex);
}

bool GoldenSkinManger::s_isShowGoldSkin() {
  if (GameHelper::isOperator()) return false;
  const auto& armours = instance->GetSkinAttrs();
  if (show == Undecided && !armours.empty())
    show =
        std::ranges::any_of(armours, [](const auto& armour) { return armour->isGet(); }) ? Owned : NoneOwned;
  return show == Owned || ServerSwitches::IsShowGoldSkin();
}

int GoldenSkinManger::getRedPaperAbility() const {
  return 5 * ItemManager::instance->GetItem(getCurSkinItemID())->Level();
}
