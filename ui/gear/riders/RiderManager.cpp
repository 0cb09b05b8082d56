/*
 * Loads the riders and the address of their models, and keeps track of which rider is in use and
 * how far its upgrades are.
 */
#include "ui/gear/riders/RiderManager.h"

#include "core/items/ItemManager.h"

namespace {

// The count and level are part of the key: item 930 with count 1 and level 2 uses
// rider_upgrade_count_93012. So a new level starts again at 1.
Saved<int> riderSteps(int id) {
  auto item = ItemManager::instance->GetItem(id);
  return {fmt::format("rider_upgrade_count_{}{}{}", id, item->Count(), item->Level()), Store::Scrambled, 1};
}

void loadServer() {
  FileUtil::loadConfig("rideUrlrCfg", RiderManager::instance->mConfig,
                       FileUtil::CallBack_Void_S([](const std::string&) { loadServer(); }));
}

}  // namespace

void RiderManager::Initialize() {
  loadServer();
  RecordManager::Initialize();
}

void RiderManager::setCurRiderId(int itemID) {
  if (itemID == ICurrentID()) return;
  // The old id must be noted before setICurrentID overwrites it. Choosing the same rider again
  // returns early and keeps the last real change.
  mOnEquipChangeEvent.preEquipId = ICurrentID();
  mOnEquipChangeEvent.curEquipId = itemID;
  setICurrentID(itemID);
}

int RiderManager::curRiderSkillID() const {
  auto rider = records.find(ICurrentID());
  return rider ? rider->skillId : -1;
}

// Both tests let this run again without adding a second rider or lowering a level.
void RiderManager::UnLockAllRider() const {
  for (const auto& rider : records.rows()) {
    auto item = rider->Iitem();
    if (item->Count() < 1) ItemManager::instance->AddItem(rider->itemID, 1);
    if (item->Level() < rider->minLevel) ItemManager::instance->UpgradeItemTo(rider->itemID, rider->minLevel);
  }
}

int RiderManager::getRiderUpgradeCount(int riderID) const {
  return riderSteps(riderID);
}
void RiderManager::setRiderUpgradeCount(int riderID, int count) const {
  riderSteps(riderID) = count;
}
