#include "ui/hud/run/GameRunUI.h"

#include "engine/render/Camera.h"
#include "ui/hud/offers/GameRunPush.h"
#include "ui/hud/run/GameRunBossUI.h"
#include "ui/hud/run/GameRunEnemyUI.h"
#include "ui/hud/run/GameRunEnergyUI.h"
#include "ui/hud/run/GameRunSkillUI.h"
#include "ui/hud/run/GameRunTargetUI.h"
#include "ui/hud/run/GameRunTipsUI.h"
#include "ui/hud/run/UIShakeManger.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/roles/RoleManager.h"

const Class GameRunUI::description = Class::of<GameRunUI, IptvPanel>("GameRunUI");
const Class GameRunBossUI::description = Class::of<GameRunBossUI>("GameRunBossUI");
const Class GameRunEnemyUI::description = Class::of<GameRunEnemyUI>("GameRunEnemyUI");
const Class GameRunEnergyUI::description = Class::of<GameRunEnergyUI>("GameRunEnergyUI");
const Class GameRunPush::description = Class::of<GameRunPush>("GameRunPush");
const Class GameRunSkillUI::description = Class::of<GameRunSkillUI>("GameRunSkillUI");
const Class GameRunTargetUI::description = Class::of<GameRunTargetUI>("GameRunTargetUI");
const Class GameRunTipsUI::description = Class::of<GameRunTipsUI>("GameRunTipsUI");
const Class UIShakeManger::description = Class::of<UIShakeManger>("UIShakeManger");

std::shared_ptr<PetAnimalConfigs> GameRunPush::getPushPet() {
  return nullptr;
}

Camera& GameRunUI::UICamera() {
  return *Camera::main();
}
std::shared_ptr<ModelLevelMessage> GameRunUI::s_levelMessage() {
  return ModelLevelManager::instance->getModelLevelMessage();
}
void GameRunUI::Show() {}
void GameRunUI::Hide() {}
void GameRunUI::initBufferPool() {}
float GameRunUI::getCoefficientEnemyBlood() {
  return 1;
}
float GameRunUI::getCoefficientEnemyAttack() {
  return 1;
}
void GameRunUI::init() {}
void GameRunUI::initExceptTarget() {}
void GameRunUI::SetActive(bool) {}
void GameRunUI::setObjectUI(bool) {}
void GameRunUI::HideAllUI() {}
void GameRunUI::HideUIExceptPush() {}
void GameRunUI::ShowTargetPanel(bool) {}
void GameRunUI::SetStatePause(bool) {}
void GameRunUI::Pause(const Callback<>&) {}
void GameRunUI::RefreshBloods(int) {}
void GameRunUI::OnPlayerDropBlood(int) {}
void GameRunUI::ShowBuff(TypeBuff, float, float) {}
void GameRunUI::ShowCombo(int) {}
float GameRunUI::getComboTime() {
  return 0;
}
void GameRunUI::MonsterFlyToBlood(Vec3, int, Vec3) {}
void GameRunUI::ShowBlackViewAni(const Callback<>& callback) {
  callback();
}
void GameRunUI::ShowCountDown(int) {}
void GameRunUI::PlayWaringAniTip(const Callback<>& callback, bool) {
  callback();
}
void GameRunUI::PlayGoAnimation() {}
void GameRunUI::EndGoAnimation() {}
bool GameRunUI::m_isPushItem() const {
  return false;
}
void GameRunUI::ShowLevelEndPush(const Callback<bool>& callback) {
  callback(false);
}
void GameRunUI::ShowPropButtons() {}
void GameRunUI::SwitchPropButtons() {}
bool GameRunUI::isPushWing() const {
  return false;
}
bool GameRunUI::isPushEquipment() const {
  return false;
}
std::shared_ptr<RoleAttr> GameRunUI::m_roleAttr() const {
  return RoleManager::instance->getRoleAttr(RoleManager::instance->curRoleID());
}
float GameRunUI::getCrit() const {
  return 0;
}
float GameRunUI::getCritMultiple() const {
  return 1;
}
