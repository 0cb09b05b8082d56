#include "game/run/roads/GroundManager.h"

#include "engine/scene/Class.h"

const Class GroundManager::description = Class::of<GroundManager>("GroundManager");

void GroundManager::InitLevelModel(int) {}
void GroundManager::Initialize() {}
void GroundManager::InitScreenOffset() {}
void GroundManager::UpdateScreenOffset() {}
void GroundManager::ShowNextRoad() {}
bool GroundManager::HasNextRoad() const {
  return false;
}
void GroundManager::TrainModeFinished() {}
Vec3 GroundManager::StartPoint() const {
  return Vec3(0);
}
Vec3 GroundManager::EndPoint() const {
  return Vec3(0);
}
void GroundManager::UpdateFieldLimited(float, float) {}
void GroundManager::ResetFieldLimited() {}
void GroundManager::ShowGoAnimation() {}
void GroundManager::EndGoAnimation() {}
bool GroundManager::IsCurEnemyField(int, int) const {
  return false;
}
