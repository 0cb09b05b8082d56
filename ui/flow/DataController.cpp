#include "ui/flow/DataController.h"

#include "core/data/GameDataManager.h"
#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "core/tables/ShareTable.h"
#include "engine/base/Guard.h"
#include "engine/device/Platform.h"
#include "engine/input/Input.h"
#include "engine/render/Texture.h"
#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/GameHelperUIInterface.h"
#include "ui/flow/LevelModelInterface.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"

const Class DataController::description =
    Class::of<DataController>("DataController")
        .field("is_ios", &DataController::is_ios)
        .field("cameraWidth", &DataController::cameraWidth)
        .field("cameraHeight", &DataController::cameraHeight)
        .field("m_panelMusic", &DataController::m_panelMusic);

namespace {

constexpr int kFramesBeforePanels = 2;  // painting them would hold up the first picture of the game

Saved<int> version{"current_version", Store::Scrambled};

void installLevelMode() {
  *ModelLevelUIController::ModelLevelImpl = std::make_shared<LevelModelInterface>();
}

void installHelpers() {
  *GameHelperUIController::GameHelperUI = std::make_shared<GameHelperUIInterface>();
}

void installMusicPause() {
  *GameHelper::s_callbackPauseMuisc = Callback<>(MusicManager::PauseBGM);
  *GameHelper::s_callbackUnPauseMusic = Callback<>(MusicManager::ResumeBGM);
}

// All that starts with the game, in this order. One that fails is logged, and the next ones start all the same.
constexpr struct {
  const char* name;
  void (*start)();
} kManagers[] = {
    {"the blackboard", GameDataManager::Initialize},
    {"the level mode", installLevelMode},
    {"the helpers of panels", installHelpers},
    {"the pause of the music", installMusicPause},
};

}  // namespace

void DataController::onCreated() {
  instance = this;
  object().keepAcrossScenes();
  if (version != CurVerCode) version = CurVerCode;
  Input::setMultiTouch(false);
  m_render = RenderTexture::make(cameraWidth, cameraHeight);
  GameHelper::InitShareConfig({});
}

void DataController::onFirstFrame() {
  for (const auto& manager : kManagers) guarded(manager.name, this, manager.start);
  initPoorUI();
}

// The panels of the menu and those of a run are never needed together.
Routine DataController::initPoorUI() {
  GameHelper::addPoor("PanelMusic", m_panelMusic);
  GameHelper::addPoor("UI", {"SelectModelUI", "UIMain"});
  GameHelper::addPoor("GAME", {});
  GameHelper::addPoorDontClear({"UIUniversalView", "UIUniversalViewSpecial"});
  for (int i = 0; i < kFramesBeforePanels; ++i) co_await nextFrame();
  GameHelper::initPoor("UI", true);
}

void DataController::initGameData() {}

void DataController::GCCollect() {
  OstrunLog::Log("DO GC Collect");
  Resources::releaseUnused();
}

bool DataController::Is_IOS() {
  return platform.isEditor ? instance->is_ios : platform.system == Platform::System::Ios;
}

bool DataController::DistinguishPayUI() {
  Ref<Object> panel = UIManager::instance->GetPanel("PayTwiceInterfaceUI");
  return panel && panel->isActive();
}

void DataController::OnLogin(bool isSuccess) {
  *s_Is_LoginSuccess = isSuccess;
}
