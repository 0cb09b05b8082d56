// Starts the managers of the game, and answers what the rest asks of the application as a whole.
#pragma once

#include "engine/base/Asset.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

struct RenderTexture;

class DataController final : public Component {
 public:
  static const Class description;
  static inline Singleton<DataController> instance;

  void initGameData();      // when a run's scene starts
  static void GCCollect();  // after much has been loaded
  static bool Is_IOS();

  int GameTimes = 0;              // runs since the game was started
  Asset<RenderTexture> m_render;  // what cameras film for panels that show models

  void onCreated() override;
};
