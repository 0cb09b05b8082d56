#include "game/run/control/LevelModelManager.h"

#include "engine/scene/Class.h"

const Class LevelModelManager::description = Class::of<LevelModelManager>("LevelModelManager");

void LevelModelManager::Initialize() {}
void LevelModelManager::AdjustCamera(int) {}
void LevelModelManager::StartCountdown() {}
void LevelModelManager::SetEnemyProgress(int) {}
void LevelModelManager::Resurrection() {}
void LevelModelManager::ShowLevelStory() {}
void LevelModelManager::LevelComplete() {}
bool LevelModelManager::IsProtectedNpcExist() const {
  return false;
}
void LevelModelManager::OnCreateProtectedNpc(Object&, int, int) {}
void LevelModelManager::OnProtectedNpcHurt(int) {}
void LevelModelManager::OnRewardBoxHurt(const PlayerAttackData&) {}
void LevelModelManager::UpdateRewardBox() {}
void LevelModelManager::InitRewardBoxHurt() {}
