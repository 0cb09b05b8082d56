#include "ui/menu/UIMain.h"

#include "core/data/GameDataManager.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/menu/SelectModelUI.h"
#include "ui/shell/panels/PanelGroups.h"

const Class UIMain::description =
    Class::of<UIMain, IptvPanel>("UIMain").operation("OnClickStartGame", &UIMain::OnClickStartGame);

namespace {

constexpr int kFirstFight = 4;  // the level that can be played so far

}  // namespace

void UIMain::Show(bool, bool, int, bool) {
  GameDataManager::SetGameMode(GameModel::None);
  GameHelper::ShowPanelPoor(c_name, 0);
}

void UIMain::OnClickStartGame() {
  ModelLevelManager::instance->CurLevelID = kFirstFight;
  GameDataManager::SetGameMode(GameModel::冒险模式);
  (*ModelLevelUIController::ModelLevelImpl)->EnterModelLevel();
  GameDataManager::setVal(G_DataType::Game_Level, kFirstFight);
}

void UIMain::OnClose() {
  GameHelper::HidePanelPoor(c_name, false);
  SelectModelUI::Show();
}
