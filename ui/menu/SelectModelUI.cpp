#include "ui/menu/SelectModelUI.h"

#include "core/data/GameDataManager.h"
#include "core/saved/Saved.h"
#include "engine/device/Application.h"
#include "services/logs/LogSender.h"
#include "ui/audio/MusicManager.h"
#include "ui/menu/UIMain.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/UIAlertItem.h"

const Class SelectModelUI::description =
    Class::of<SelectModelUI, IptvPanel>("SelectModelUI")
        .field("legalObj", &SelectModelUI::legalObj)
        .field("legalTutArrow", &SelectModelUI::legalTutArrow)
        .operation("OnClickStart", &SelectModelUI::OnClickStart)
        .operation("OnClickPolicyChange", &SelectModelUI::OnClickPolicyChange);

namespace {

constexpr const char* kAgreeFirst = "请阅读并勾选同意下方的游戏许可服务协议和隐私保护指引，即可进入游戏";
constexpr float kAboveConsent = 83;  // where the tip stands, so that it covers no button

Saved<int> FirstLoading{"FirstLoading", Store::Plain};  // 1 once the player has agreed

}  // namespace

void SelectModelUI::Show() {
  UIManager::instance->ShowPanel(Name);
}

void SelectModelUI::onCreated() {
  s_instance = this;
  AgreePrivetePolicy = FirstLoading != 0;
  legalTutArrow->setActive(!AgreePrivetePolicy);
  RefreshLegalToogle();
}

void SelectModelUI::onEnabled() {
  IptvPanel::onEnabled();
  GameDataManager::SetGameMode(GameModel::None);
  if (MusicManager::isLoginBGM()) return;
  MusicManager::PauseBGM();
  MusicManager::PlayLoginBGM();
}

void SelectModelUI::OnClickPolicyChange() {
  legalTutArrow->setActive(false);
  AgreePrivetePolicy = !AgreePrivetePolicy;
  FirstLoading = AgreePrivetePolicy;
  if (AgreePrivetePolicy) UIManager::instance->HideAlertTips();  // they ask for it
  RefreshLegalToogle();
}

void SelectModelUI::RefreshLegalToogle() {
  legalObj->setActive(AgreePrivetePolicy);
}

void SelectModelUI::OnClickStart() {
  if (AgreePrivetePolicy) return StartGame();
  UIManager& manager = *UIManager::instance;
  Vec3 place{0, manager.AlertTipPanel->toLocal(legalObj->position()).y + kAboveConsent, 0};
  // Without a turn of its own: whoever presses often sees it once.
  manager.ShowAlertTip(kAgreeFirst, UIAlertItem::kStands, manager.defaultTime, place, place, place);
}

void SelectModelUI::StartGame() {
  UIManager::instance->HidePanel(Name);
  UIMain::Show(true, true, 0, true);
  if (!MusicManager::isMenuBGM()) {
    MusicManager::PauseBGM();
    MusicManager::PlayMenuBGM();
  }
  GameHelper::sendLogButton("主界面", "开始冒险按钮", "");
}

void SelectModelUI::OnClose() {
  Application::quit();
}
