// Hands out all that comes and goes during a run: enemies, obstacles, coins, props, traps and scenery. What was given back is
// used again.
//
//   Ref<Object> coin = SpawnManager::instance->GetSpawnObject(SpawnType::收集物, 1);   // switched off; none if unknown
//   coin->setPosition(here);
//   coin->setActive(true);
//   SpawnManager::instance->PutbackSpawnObject(coin);
#pragma once

#include "engine/base/Asset.h"
#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "leveldata/records/SpawnType.h"

class Object;
struct Template;

class SpawnManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<SpawnManager> instance;

  void Init(Callback<> callback);

  // Numbers count from 1. Whoever takes an object places it and switches it on.
  Ref<Object> GetSpawnObject(SpawnType type, int spawnID);
  Ref<Object> GetSpawnObject(int ID);          // an obstacle
  Ref<Object> GetSpawnObject(SpawnType type);  // the obstacle at that place of the table
  Ref<Object> GetSpawnObjectByPrefab(const Asset<Template>& prefab, bool isBuild = false);
  Asset<Template> GetBuildPrefab(const std::string& name);
  void PutbackSpawnObject(const Ref<Object>& obj);

  // The two walls that close a field.
  void ShowFieldWall(float left, float right);
  void HideFieldWall();

  // There is one of each in a run.
  Ref<Object> weaponIcon1, weaponIcon2, wingIcon, goldRewardBox, cuprumRewardBox;
  Asset<Template> independentCameraPrefab;

  void onCreated() override { instance = this; }
};
