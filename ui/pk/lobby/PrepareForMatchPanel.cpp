/*
 * Shows the fighting role and his equipment before a duel, and leads on to the gear panels, the
 * skill choice or the search. Whenever the panel is enabled it rebuilds the stage, the equipment
 * buttons and the rank from what ChallengeManager has stored. The page and the search are two
 * objects on this one panel, of which one is switched off as the other goes on. While the search
 * is on, OnClose does nothing.
 */
#include "ui/pk/lobby/PrepareForMatchPanel.h"

#include "services/logs/LogSender.h"
#include "ui/audio/MusicManager.h"
#include "ui/figures/UIModelShow.h"
#include "ui/flow/DataController.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/pets/PetUI.h"
#include "ui/gear/roles/OnTrialManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/weapons/WeaponUI.h"
#include "ui/gear/wings/WarWingUI.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/pk/lobby/PKGameMainPanel.h"
#include "ui/pk/lobby/PKRecordUserSkill.h"
#include "ui/pk/lobby/PKSkillPanel.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/pk/ranks/RankBadge.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class PKEquipButton::description =
    Class::of<PKEquipButton>("PKEquipButton").FIELDS(PKEquipButton, m_payPosCustom, m_icon, m_redPoint);

const Class PrepareForMatchPanel::description =
    Class::of<PrepareForMatchPanel, IptvPanel>("PrepareForMatchPanel")
        .FIELDS(PrepareForMatchPanel, m_ShowCustom, m_page, matchPanel, m_PKEquipBuuton, m_rank)
        .OPERATIONS(
            PrepareForMatchPanel, OnClickWeapon, OnClickWarWing, OnClickPet, OnClickSkill, OnStartMatchClick);

namespace {

constexpr Rgba kLacking{0.25f, 0.29f, 0.44f, 1};  // the picture of the kind, in the dark

void logPreparation(const char* button) {
  GameHelper::sendLogButton("PK赛准备界面", button, "");
}

std::string skillIcon(const RoleAttr& role) {
  int chosen = PKRecordUserSkill::GetRoleSkillID(role.showIndex), count = int(role.skillInfoIds.size());
  // Also catches a role without skills: the chosen 0 is not below a count of 0, so the list is not
  // read at its first place further down.
  if (chosen < 0 || chosen >= count) return "";
  auto skill = SkillManager::instance->getSkillAttrsBySkillID(role.skillInfoIds[chosen]);
  // The recorded skill need not be owned. The first one of the role then stands in, and its icon
  // is given without asking whether that one is owned.
  if (!skill || !skill->isGet()) skill = SkillManager::instance->getSkillAttrsBySkillID(role.skillInfoIds[0]);
  return skill ? skill->highSkillName : "";
}

}  // namespace

// --- what the role takes along

std::string PKEquipButton::ownedIcon(int roleIndex) const {
  auto role = RoleManager::instance->getRolesbyShowIndex(roleIndex);
  if (!role) return "";
  switch (m_payPosCustom) {
    case PayPosCustom::武器界面: {
      auto weapon = EquipmentManage::instance->getEquipmentByItemID(role->getCurWeaponItemID());
      // A weapon that is not owned counts like none at all: both give the empty name from which
      // Init makes the red point.
      return weapon && weapon->isGet() ? weapon->smallLogo : "";
    }
    case PayPosCustom::宠物界面: {
      // The current pet is asked for without the role, while weapon and wing are looked up for
      // him.
      auto pet = PetManger::instance->current();
      return pet && pet->isGet() ? pet->petIcon : "";
    }
    case PayPosCustom::翅膀界面: {
      auto wing = WingManger::instance->getWingAttrsByItemIDByIndex(roleIndex);
      return wing && wing->isGet() ? wing->WingIcon : "";
    }
    // Any other value set by the layout makes this the skill button.
    default:
      return skillIcon(*role);
  }
}

void PKEquipButton::Init(int roleIndex) {
  std::string icon = ownedIcon(roleIndex);
  m_redPoint->setActive(icon.empty());
  // Without an icon the sprite already there stays and is only darkened. White takes the tint away
  // again once there is something to show.
  m_icon->setColour(icon.empty() ? kLacking : Rgba{1, 1, 1, 1});
  if (!icon.empty()) ImageUtil::SetSprite(*m_icon, icon);
}

// --- the panel

void PrepareForMatchPanel::Show() {
  UIManager::instance->ShowPanel(Name);
}

void PrepareForMatchPanel::Close() {
  UIManager::instance->HidePanel(Name);
}

void PrepareForMatchPanel::onEnabled() {
  // OnStartMatchClick leaves these two the other way round, so they have to be set back at each
  // showing.
  matchPanel->setActive(false);
  m_page->setActive(true);
  IptvPanel::onEnabled();
  int fighter = ChallengeManager::SelectRoleIndex;
  auto shown = Showcase::thingOf(m_ShowCustom, fighter);
  // With the pet as the subject of the stage, no second one is passed along as company.
  auto pet = m_ShowCustom == PayPosCustom::宠物界面 ? nullptr : PetManger::instance->current();
  UIModelShow::Show();
  UIModelShow::instance->init(
      shown ? Showcase::figureOf(*shown) : nullptr, pet ? pet->Iitem() : nullptr,
      m_ShowCustom == PayPosCustom::武器界面);
  for (const auto& button : m_PKEquipBuuton) button->Init(fighter);
  m_rank->show(ChallengeManager::PlayerPoint);
}

void PrepareForMatchPanel::OnClickWeapon() {
  logPreparation("武器按钮");
  Close();
  WeaponUI::Show();
}

// These two put themselves in the place of this panel, and give it back.
void PrepareForMatchPanel::OnClickWarWing() {
  logPreparation("战翅按钮");
  WarWingUI::Show();
}
void PrepareForMatchPanel::OnClickPet() {
  logPreparation("Vornak按钮");
  PetUI::Show();
}

void PrepareForMatchPanel::OnClickSkill() {
  logPreparation("技能按钮");
  // The skill panel is opened with the item of the role, but ChallengeManager holds his showIndex,
  // hence the lookup.
  auto role = RoleManager::instance->getRolesbyShowIndex(ChallengeManager::SelectRoleIndex);
  Close();
  PKSkillPanel::Show(role->itemID, {}, -1, PayPosCustom::匹配准备界面);
}

void PrepareForMatchPanel::OnStartMatchClick() {
  logPreparation("开始匹配按钮");
  DataController::SaveGameData(false);
  MusicManager::StopUIAudio();
  m_page->setActive(false);
  matchPanel->setActive(true);
}

void PrepareForMatchPanel::OnClose() {
  if (!matchPanel->isActive()) OnBackClick();
}

void PrepareForMatchPanel::OnBackClick() {
  // The trial ends before SelectRoleIndex is read below, so the main panel gets the role that is
  // selected after it.
  OnTrialManager::instance->OnTrialEnd(OnTrialManager::kRole);
  Close();
  PKGameMainPanel::Show(true, ChallengeManager::SelectRoleIndex);
}
