#include "ui/flow/WQUIInterface.h"

#include "core/data/GameDataManager.h"
#include "core/log/OstrunLog.h"
#include "engine/scene/Class.h"
#include "ui/flow/TestUIInterface.h"
#include "ui/shell/panels/UIManager.h"

const Class WQUIInterface::description = Class::of<WQUIInterface>("WQUIInterface");

void WQUIInterface::onCreated() {
  GameDataManager::Initialize();
  SetUIInterface(std::make_shared<TestUIInterface>());
  instance = this;
}

void WQUIInterface::SetUIInterface(std::shared_ptr<UIInterface> inf) {
  mInf = std::move(inf);
  OstrunLog::Log("SetUIInterface  " + typeName(typeid(*mInf)));
}

void WQUIInterface::GotoGameScene() {}
void WQUIInterface::GoToLevelModelScene() {}
void WQUIInterface::GotoMenuScene(int) {}
void WQUIInterface::GoToMenuScenePKMainPanel() {}
void WQUIInterface::GoToPKGame() {}
float WQUIInterface::GetLevelLoadProgress() const {
  return 0;
}

void WQUIInterface::PlayerResurrection() {
  mInf->Resurrection();
}
bool WQUIInterface::ShowTipUI(bool) {
  return true;
}

bool WQUIInterface::CanFreeResurrect() const {
  return false;
}
bool WQUIInterface::isFirstFreeResurrect() const {
  return false;
}
int WQUIInterface::getResurrectCost() const {
  return 5;
}
void WQUIInterface::PayPlayerResurrection(bool) {}

int WQUIInterface::GetPlayerSingleRoundCurrency(int) const {
  return GameDataManager::getVali(G_DataType::Coin_Collection);
}
int WQUIInterface::GetPlayerSingleRoundCurrencyWithAdd(int type) const {
  return GetPlayerSingleRoundCurrency(type);
}
int WQUIInterface::GetPlayerRunScore() const {
  return int(DynamicData::RunScore);
}
int WQUIInterface::GetPlayerRunScoreWithAdd() const {
  return GetPlayerRunScore();
}
std::string WQUIInterface::GetPlayerRunTime() const {
  return "";
}

void WQUIInterface::PreviewScenes_initRole(
    int roleID, int equipmentID, bool isWing, int skillType, bool showGold) {
  mInf->PreviewScenes_initRole(roleID, equipmentID, isWing, skillType, showGold);
}
void WQUIInterface::PreviewScenes_initRoleSkill(
    int roleID, int equipmentID, bool isWing, int skillType, bool showGold) {
  mInf->PreviewScenes_initRoleSkill(roleID, equipmentID, isWing, skillType, showGold);
}
void WQUIInterface::PreviewScenes_initWeapon(int roleID, int equmentID, bool wingID, bool showGold) {
  mInf->PreviewScenes_initWeapon(roleID, equmentID, wingID, showGold);
}

bool WQUIInterface::IsMute() const {
  return false;
}
void WQUIInterface::IsMute(bool) {}

int WQUIInterface::GetTopDepth() const {
  return UIManager::instance->GetTopPanelZ();
}
