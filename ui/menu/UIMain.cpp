#include "ui/menu/UIMain.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/menu/SelectModelUI.h"
#include "ui/shell/panels/UIManager.h"

const Class UIMain::description =
    Class::of<UIMain, IptvPanel>("UIMain").operation("OnClickStartGame", &UIMain::OnClickStartGame);

namespace {

constexpr int kLastLevel = 12;  // the last one that has roads so far

// The one after the last that was won. An update can have taken it away.
int nextLevel() {
  int level = std::min(ItemManager::instance->GetItem(ItemID::GameLevel)->Count() + 1, kLastLevel);
  while (level > 1 && !ModelLevelManager::instance->getModelLevelMessage(level)) --level;
  return level;
}

}  // namespace

void UIMain::Show(bool, bool, int, bool) {
  GameDataManager::SetGameMode(GameModel::None);
  UIManager::instance->ShowPanel(Name);
}

int UIMain::ShowIndex() {
  const RoleManager& roles = *RoleManager::instance;
  return roles.getRoleAttr(roles.curRoleID())->showIndex;
}

void UIMain::OnClickStartGame() {
  int level = nextLevel();
  ModelLevelManager::instance->CurLevelID = level;
  GameDataManager::SetGameMode(GameModel::冒险模式);
  (*ModelLevelUIController::ModelLevelImpl)->EnterModelLevel();
  GameDataManager::setVal(G_DataType::Game_Level, level);
}

void UIMain::OnClose() {
  UIManager::instance->HidePanel(Name);
  SelectModelUI::Show();
}
