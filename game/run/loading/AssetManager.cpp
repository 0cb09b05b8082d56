#include "game/run/loading/AssetManager.h"

#include "engine/scene/Class.h"

const Class AssetManager::description = Class::of<AssetManager>("AssetManager");

void AssetManager::LoadAsset(Callback<>) {}
Ref<Object> AssetManager::GetRoad(int, int) {
  return {};
}
void AssetManager::addObject(Object&, bool) {}
