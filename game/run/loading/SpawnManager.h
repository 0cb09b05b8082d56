// Hands out all that comes and goes during a run: enemies, obstacles, coins, props, traps and scenery. What was given back is
// used again, and what a level needs at once is made before the run starts.
//
//   Ref<Object> coin = SpawnManager::instance->GetSpawnObject(SpawnType::收集物, 1);   // switched off; none if unknown
//   coin->setPosition(here);
//   coin->setActive(true);
//   SpawnManager::instance->PutbackSpawnObject(coin);
#pragma once

#include <set>

#include "core/pools/ObjectPool.h"
#include "engine/base/Asset.h"
#include "engine/base/Callback.h"
#include "engine/base/Record.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "leveldata/track/RoadRules.h"

struct Template;

// What a level needs, as a text for tools.
struct ObstacleLoadInfo {
  static const Record description;
  int levelId = 0;
  std::string obstacleInfo, buildInfo;
};

class SpawnManager final : public Component, public RoadStock {
 public:
  static const Class description;
  static inline Singleton<SpawnManager> instance;

  // Set by the scene: the tables that the numbers of the level data count in, from 1 on. Names are those of files in the
  // folders "Obstacle", "Enemy" and "Trap".
  std::vector<std::string> prefabNames, enemyNames, trapNames;
  std::vector<Asset<Template>> pickups;  // the coin comes first
  std::vector<Asset<Template>> props, bossPrefabs;
  int CoinNum = 50;  // made before the run starts
  std::vector<ObstacleLoadInfo> obstacleLoadInfo;

  void Init(const Callback<>& callback);
  void LoadSceneObject(int sceneID, const Callback<>& _callback);  // all anew, without the list of the level

  // Whoever takes an object places it and switches it on.
  Ref<Object> GetSpawnObject(SpawnType type, int spawnID);
  Ref<Object> GetSpawnObject(int ID);          // an obstacle
  Ref<Object> GetSpawnObject(SpawnType type);  // the obstacle at that place of the table
  Ref<Object> GetBossObject(int bossID) { return GetSpawnObject(SpawnType::Boss1, bossID); }
  Ref<Object> GetSpawnObjectByPrefab(const Asset<Template>& prefab, bool isBuild = false);
  Asset<Template> GetBuildPrefab(const std::string& name);
  void PutbackSpawnObject(const Ref<Object>& obj);

  // What does not exist is asked for again and again. These tell about it only the first time.
  std::string missing(SpawnType type, int number) override;
  std::string missingBuild(const std::string& name) override;

  // For a scene that is edited: new objects, which belong to no pool. None, with a log line, for what does not exist.
  Ref<Object> GetSpawnObjectInEdit(int ID);          // an obstacle
  Ref<Object> GetSpawnObjectInEdit(SpawnType type);  // the obstacle at that place of the table
  Ref<Object> GetSpawnObjectInEdit(SpawnType type, int spawnID);
  Ref<Object> GetBuildObjectInEdit(const std::string& name);
  Asset<Template> GetBuildPrefabInEditor(const std::string& name);
  Asset<Template> GetTrapPrefabByEditor(int ID);
  std::string GetObstacleLoadInfo(int levelId) const;  // empty when there is none
  void UpdateObstacleID();                             // numbers the pickups by their places in the table

  // The two walls that close a field.
  void ShowFieldWall(float left, float right);
  void HideFieldWall();

  // There is one of each in a run.
  Ref<Object> weaponIcon1, weaponIcon2, wingIcon, goldRewardBox, cuprumRewardBox;
  Ref<Object> leftFieldWall, rightFieldWall;
  Asset<Template> independentCameraPrefab;

  void onCreated() override;

 private:
  struct Stock {
    Asset<Template> of;
    int count;
  };

  // Where the numbers of one kind count: among templates, or among the names of files in a folder.
  struct Shelf {
    const char *complaint = "{}", *list = "";  // for the log
    std::span<const Asset<Template>> templates;
    std::span<const std::string> names;
    const char* folder = "";

    int count() const { return int(std::max(templates.size(), names.size())); }
    std::string path(int number) const { return folder + names[number - 1]; }
  };

  Routine LoadAsset(Callback<> loaded);
  Routine LoadObjectAsset(Callback<> loaded);
  void LoadSpecialAsset();
  std::vector<Stock> stocks();
  int coinCount() const;
  Shelf shelfOf(SpawnType type) const;
  Asset<Template> templateOf(SpawnType type, int number);
  Asset<Template> wanted(SpawnType type, int number);
  Asset<Template> load(const std::string& path);  // none, without a log line, when there is no such file
  std::string toldOnce(const std::string& complaint, const std::string& path);
  Ref<Object> make(const Template& original);

  // Two templates can have one name: a copied file often keeps the old one.
  ObjectPool<std::string> m_pool{Reuse::Oldest};       // by the path of the template
  std::map<Ref<Object>, std::string> m_origins;        // this path, for all that was made here
  std::map<std::string, Asset<Template>> m_templates;  // those that were used, by path
  std::set<std::string> m_missing;                     // what was told
};
