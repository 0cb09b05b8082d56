#include "game/run/loading/SpawnManager.h"

#include "engine/scene/Class.h"
#include "engine/scene/Template.h"

const Class SpawnManager::description = Class::of<SpawnManager>("SpawnManager");

void SpawnManager::Init(Callback<>) {}
Ref<Object> SpawnManager::GetSpawnObject(SpawnType, int) {
  return {};
}
Ref<Object> SpawnManager::GetSpawnObject(int) {
  return {};
}
Ref<Object> SpawnManager::GetSpawnObject(SpawnType) {
  return {};
}
Ref<Object> SpawnManager::GetSpawnObjectByPrefab(const Asset<Template>&, bool) {
  return {};
}
Asset<Template> SpawnManager::GetBuildPrefab(const std::string&) {
  return {};
}
void SpawnManager::PutbackSpawnObject(const Ref<Object>&) {}
void SpawnManager::ShowFieldWall(float, float) {}
void SpawnManager::HideFieldWall() {}
