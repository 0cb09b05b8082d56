/*
 * Keeps one distance task and compares the hero's progress with its end. Initialize or
 * GetRandomMission sets the kind and the end, UpdateDistance checks a reported distance against
 * it, and CompleteMission passes the kind to the HUD and clears it. Whether the pet is owned
 * decides between the first task and a random one.
 */
#include "ui/hud/rewards/RandomMissionManager.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/shell/panels/UIManager.h"

const Class RandomMissionManager::description =
    Class::of<RandomMissionManager>("RandomMissionManager")
        .field("pipkinDistance", &RandomMissionManager::pipkinDistance);

namespace {

constexpr int kNearest = 200, kFarthest = 500;  // from where the hero is to the end of a task

int distance() {
  return int(GameDataManager::getValf(G_DataType::Distance_Game));
}

}  // namespace

void RandomMissionManager::onCreated() {
  instance = this;
  object().keepAcrossScenes();
}

bool RandomMissionManager::IsCompletedPipkin() const {
  return ItemManager::instance->GetItem(ItemID::PetPipkin)->Count() > 0;
}

void RandomMissionManager::Initialize() {
  curMissionType = IsCompletedPipkin() ? RandomMissionType::None : RandomMissionType::Pipkin;
  if (!IsCompletedPipkin()) targetDistance = pipkinDistance + distance();
}

void RandomMissionManager::GetRandomMission() {
  // A task under way stays as it is, except PlayerRank, which a new draw may replace.
  if (curMissionType != RandomMissionType::None && curMissionType != RandomMissionType::PlayerRank) return;
  if (IsCompletedPipkin()) {
    curMissionType = RandomMissionType(
        Random::range(int(RandomMissionType::TresureBox), int(RandomMissionType::PlayerRank) + 1));
    // The draw is added to the distance already run: a draw of 300 at 1200 puts the end at 1500.
    targetDistance = Random::range(kNearest, kFarthest) + distance();
  } else {
    curMissionType = RandomMissionType::Pipkin;
    targetDistance = pipkinDistance;
  }
}

void RandomMissionManager::UpdateDistance(float distance) {
  if (curMissionType == RandomMissionType::None || distance < float(targetDistance)) return;
  if (curMissionType == RandomMissionType::Pipkin) {
    ItemManager::instance->AddItem(ItemID::PetPipkin, 1);
    WQUIInterface::instance->mInf->addPet();
    UIManager::instance->showAlertTip("获得Pipkin");
  }
  CompleteMission();
}

void RandomMissionManager::CompleteMission() {
  // The award needs the kind, so it is shown before the kind is cleared. Without a HUD the task
  // still ends.
  if (GameRunUI::instance) GameRunUI::instance->ShowRandomMissionAward(curMissionType);
  curMissionType = RandomMissionType::None;
}
