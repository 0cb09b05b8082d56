// Builds the roads of a level before the run starts, and keeps those that are not shown.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class Object;

class AssetManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<AssetManager> instance;

  float loadedAssetPercent = 0;  // 0 to 1

  void LoadAsset(Callback<> callBack);
  Ref<Object> GetRoad(int themeId, int id);  // none when there is no such road
  void addObject(Object& road, bool isActive = false);

  void onCreated() override { instance = this; }
};
