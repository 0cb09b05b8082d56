/*
 * Shows a bar that runs on time alone, while a routine beside it loads the menu. onFirstFrame
 * starts loadScene, onFrame raises progress, and loadScene reads that same progress to decide when
 * the load may begin. When the scene is there, OnGameLoaded opens the first panels and the object
 * removes itself.
 */
#include "ui/flow/start/LoadingGameUI.h"

#include "core/data/Channels.h"
#include "core/log/OstrunLog.h"
#include "core/models/GameModelHelper.h"
#include "engine/base/Clock.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "services/ads/ZLQSDK.h"
#include "services/facade/TavrinSDK.h"
#include "services/logs/DevieceLogManager.h"
#include "services/payment/PaymentSDK.h"
#include "ui/flow/DataController.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/flow/scenes/PercentText.h"
#include "ui/menu/SelectModelUI.h"
#include "ui/menu/platform/CUUserPanel.h"
#include "ui/menu/platform/UINetworkLink.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shop/push/PackagePushManage.h"

const Class LoadingGameUI::description =
    Class::of<LoadingGameUI>("LoadingGameUI").FIELDS(LoadingGameUI, slider, m_percent, m_percentStr);

namespace {

constexpr int kMenu = 1;

constexpr float kSpeed = 0.5f;  // of the bar, a second
constexpr float kFull = 0.99f;
constexpr float kLoadsFrom = 0.9f;  // by then the player has seen the title

bool arePanelsReady() {
  // Without a DataController there is no wait for the menu's panels.
  return !DataController::instance || GameHelper::isPoorState("UI");
}

}  // namespace

void LoadingGameUI::onCreated() {
  OstrunLog::Log("LoadingGameUI");
}

void LoadingGameUI::onFirstFrame() {
  ZLQSDK::Init();
  SetProgress(0);
  OstrunLog::Log("LoadingGameUI Start");
  DevieceLogManager::instance->SendEnterGameStep();
  loadScene();
}

void LoadingGameUI::onFrame() {
  // The bar reaches 0.9 after 1.8 seconds and stops at 0.99 after about two, so it reads 99% for
  // as long as the load still takes.
  progress = std::min(progress + Clock::delta() * kSpeed, kFull);
  *GameModelHelper::m_Progress = progress;
  SetProgress(progress);
}

void LoadingGameUI::SetProgress(float p) {
  slider->setValue(p);
  m_percent->setText(percentText(m_percentStr, p));
}

Routine LoadingGameUI::loadScene() {
  OstrunLog::Log("============loadScene======");
  DevieceLogManager::instance->SendLoadingStart();
  // In the loop below Graphics::prepare stands first, so it is called on each frame of the wait,
  // even while the panels or the bar are not ready.
  co_await nextFrame();
  while (!Graphics::prepare() || !arePanelsReady() || progress <= kLoadsFrom) co_await nextFrame();
  async = Scene::load(kMenu);
  co_await async;
  OnGameLoaded();
  // This comes last, since OnGameLoaded still works on this object.
  object().destroy();
}

void LoadingGameUI::OnGameLoaded() {
  DevieceLogManager::instance->SendLoadingFinish();
  SelectModelUI::Show();
  if (!GameHelper::IsIOS()) UINetworkLink::Show();
  PackagePushManage::Show(TypePos::loading到封面);
  WQUIInterface::instance->PreviewScenes_Show(false);
  if (PaymentSDK::isCUCard() || TavrinSDK::IsCU()) CUUserPanel::Show();
}
