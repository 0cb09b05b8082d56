// Starts the managers of the game, one after the other, and answers what others ask of the application as a whole.
#pragma once

#include "engine/base/Asset.h"
#include "engine/base/Global.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

struct RenderTexture;

class DataController final : public Component {
 public:
  static const Class description;
  static inline Singleton<DataController> instance;

  static constexpr int CurVerCode = 2;  // of the data that the player keeps

  int GameTimes = 0;              // runs since the game was started
  Asset<RenderTexture> m_render;  // what cameras film for panels that show models
  static inline Global<bool> s_Is_LoginSuccess;

  void initGameData();      // when the scene of a run begins
  static void GCCollect();  // after much has been loaded
  static bool Is_IOS();
  static bool DistinguishPayUI();  // that panel is open, so models stand elsewhere
  void OnLogin(bool isSuccess);

  // Set by the scene.
  bool is_ios = false;  // what the level editor plays
  int cameraWidth = 512, cameraHeight = 512;
  std::vector<std::string> m_panelMusic;  // panels that open with a sound

  void onCreated() override;
  void onFirstFrame() override;

 private:
  Routine initPoorUI();
};
