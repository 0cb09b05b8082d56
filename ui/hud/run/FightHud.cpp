/*
 * Turns keys into moves, skills and blows, shows the hero's boosts, and reacts when gear is
 * upgraded during a fight. While enabled it listens for upgrades; onLevel redraws the health if
 * needed, saves, and tells the rest of the game by an event. ignoreGear ends the listening until
 * the HUD is enabled again. The role is asked for anew at each use, so no copy here can grow
 * stale.
 */
#include "ui/hud/run/FightHud.h"

#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/pools/UIBufferHelper.h"
#include "core/saved/Saved.h"
#include "engine/scene/Class.h"
#include "ui/flow/DataController.h"
#include "ui/flow/GameDataChangeEvent.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/pets/PetLevelUpEvent.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/hud/contest/GameRunFishUI.h"
#include "ui/hud/offers/GameRunPush.h"
#include "ui/hud/pieces/Bubble.h"
#include "ui/hud/pieces/BuffAdd.h"
#include "ui/hud/props/GameRunVideoProps.h"
#include "ui/hud/run/ComBo.h"
#include "ui/hud/run/GameRunTipsUI.h"
#include "ui/hud/run/PauseUI.h"
#include "ui/hud/skills/GameRunSkillUI.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class FightHud::description =
    Class::of<FightHud, IptvPanel>("FightHud")
        .FIELDS(FightHud, m_tipsUI, m_Combo, m_objectUI, m_objectPause, m_objectMoveRole, m_Score,
                m_buffAttack, m_buffDefense, propButtons);

namespace {

constexpr int kDigits = 50, kCoins = 50, kCrits = 20;  // that are made in advance

Saved<int> hasRun{"Game_run_ui_first", Store::Scrambled};

void addSkill(std::vector<int>& types, int skillID) {
  // A skill without attributes adds no type.
  if (auto skill = SkillManager::instance->getSkillAttrsBySkillID(skillID)) types.push_back(skill->skillType);
}

// What the role and his pet may do in this run.
std::vector<int> skillTypes() {
  auto role = RoleManager::instance->fighting();
  std::vector<int> types;
  for (int skill : role->skillInfoIds) addSkill(types, skill);
  // Without a pet configuration the list holds the role's skills alone.
  if (auto pet = GameRunSkillUI::s_petConfig()) addSkill(types, pet->skillID);
  return types;
}

}  // namespace

bool FightHud::s_isRunFirst() {
  return hasRun == 1;
}

void FightHud::fillPools() const {
  WQUIInterface::instance->mInf->initCacheSkill(skillTypes());
  // A layout without the damage digits skips the pools of the tips too. One that has them needs
  // m_tipsUI as well, which is used below without a test.
  if (!m_Score) return;
  GameHelper::initPoor(m_Score->object(), kDigits, false);
  GameHelper::initPoor(m_tipsUI->m_runCoinEffect->object(), kCoins, false);
  GameHelper::initPoor(m_tipsUI->m_runCoin->object(), kCoins, false);
  GameHelper::initPoor(m_tipsUI->m_crit->object(), kCrits, false);
}

void FightHud::onEnabled() {
  IptvPanel::onEnabled();
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &FightHud::onLevel);
  // From here on s_isRunFirst answers true. Code that wants to know whether this is the player's
  // first fight has to ask before the HUD is enabled.
  hasRun = 1;
}

void FightHud::ignoreGear() {
  GameEventDispatcher::removeListener<ItemUpgradeEvent>(*this, &FightHud::onLevel);
}

// Gear that has become stronger helps in this run already.
void FightHud::onLevel(const ItemUpgradeEvent& evt) {
  // Upgrades that arrive in another state than GAME change nothing here.
  if (!GameHelper::isPoorState("GAME")) return;
  auto item = ItemManager::instance->GetItem(evt.itemId);
  OstrunLog::Log("item.tag", item->tag);
  bool isRole = item->itemId == m_roleAttr()->itemID;
  // The 0 stands for no damage: the health is just drawn anew with the role's new level.
  if (isRole) RefreshBloods(0);
  if (item->tag == TagString::Pet) {
    auto offered = GameRunPush::getPushPet();
    // A pet matters here if it is the one on offer in this run; an upgrade of another pet ends at
    // this point.
    if (!offered || offered->itemID != item->itemId) return;
    // The pet becomes the current one first, then comes the save, then the event, so that
    // listeners are told after the choice has been made.
    PetManger::instance->setCurPetItemID(item->itemId);
    DataController::SaveGameData(true);
    GameEventDispatcher::dispatcherEvent(nullptr, PetLevelUpEvent());
  } else if (item->tag == TagString::Wing || item->tag == TagString::Equipment ||
             item->tag == TagString::Skin || (item->tag == TagString::Role && isRole)) {
    // A role gets here if he is the one who fights. Wings, equipment and skins get here without
    // such a test.
    DataController::SaveGameData(true);
    GameEventDispatcher::dispatcherEvent(nullptr, GameDataChangeEvent());
  }
}

// --- the role who fights

std::shared_ptr<RoleAttr> FightHud::m_roleAttr() const {
  return RoleManager::instance->fighting();
}

float FightHud::getCrit() const {
  auto role = m_roleAttr();
  // The chance depends on the role's present level, so an upgrade during the fight counts from the
  // next question on.
  return role->getCritDataByLevel(GameHelper::getLevel(*role));
}
float FightHud::getCritMultiple() const {
  auto role = m_roleAttr();
  return role->getCritMutipleByLevel(GameHelper::getLevel(*role));
}

float FightHud::getComboTime() {
  // Asking for the time also restarts the counter's effects, because getDurationMax does both.
  // Without a counter the time is one second.
  return m_Combo ? m_Combo->getDurationMax() : 1;
}

// --- what makes him stronger

void FightHud::hideHelp() {
  m_buffAttack->init(0, 0);
  m_buffDefense->init(0, 0);
  propButtons->ResetPropInfo();
}

void FightHud::ShowBuff(TypeBuff type, float progress, float add) {
  (type == TypeBuff::Attack ? m_buffAttack : m_buffDefense)->init(progress, add);
}

void FightHud::ShowPropButtons() {
  // A contest gets no help for videos.
  if (!GameRunFishUI::isContest()) propButtons->ShowPropButtons();
}
void FightHud::SwitchPropButtons() {
  propButtons->SwitchPropButtons();
}

// --- keys

bool FightHud::OnPressedLeft() {
  WQUIInterface::instance->MoveToLeft();
  return true;
}
bool FightHud::OnPressedRight() {
  WQUIInterface::instance->MoveToRight();
  return true;
}
bool FightHud::OnPressedConfirm() {
  // The skill is tried first; a blow follows when useSkill reports that none was used.
  if (!useSkill()) OnHoldConfirm();
  return true;
}
void FightHud::OnHoldConfirm() {
  // Holding the key comes straight here and so passes over the skill that a press would try.
  WQUIInterface::instance->ReleaseAttackSkill();
}

void FightHud::OnClose() {
  // The order of the tests matters: the game is asked to pause if the pause button is on show, and
  // the panel opens if the game agreed.
  if (m_objectPause->isActive() && WQUIInterface::instance->PauseGame()) PauseUI::Show();
}
