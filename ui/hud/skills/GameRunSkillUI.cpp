/*
 * Fills the skill buttons of the fighting role and of the pet, and shows a banner when a skill is
 * used. initSkill loads the shared list s_skills, and Refresh hands its entries to the buttons by
 * index, so the list must be loaded first. An upgrade during the run reloads the list but leaves
 * running waits alone. offer and ShowGuid each hold back normal play for a while and go on through
 * a callback.
 */
#include "ui/hud/skills/GameRunSkillUI.h"

#include "core/data/GameDataManager.h"
#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "core/log/OstrunLog.h"
#include "engine/animation/Motion.h"
#include "engine/scene/Class.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/skills/SkillUI.h"
#include "ui/hud/pieces/PopUps.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/skills/GameRunEnergyUI.h"
#include "ui/hud/skills/GameRunSkillButton.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class GameRunSkillUI::description =
    Class::of<GameRunSkillUI>("GameRunSkillUI")
        .FIELDS(GameRunSkillUI, m_listSkillButton, m_skillButtonPet, m_animatorSkill, m_animatorSkill1,
                m_imageSkill, m_imageSkill1, m_imageSkillName, m_imageSkillName1, m_FdurationGuid,
                m_objectButtonGuid)
        .operation("hideSkill", &GameRunSkillUI::hideSkill);

// --- the skills

void GameRunSkillUI::initSkill() {
  // The list is static and is loaded again on each upgrade; without this it would grow every time.
  s_skills->clear();
  auto role = RoleManager::instance->fighting();
  for (int id : role->skillInfoIds) s_skills->push_back(SkillManager::instance->getSkillAttrsBySkillID(id));
}

std::shared_ptr<PetAnimalConfigs> GameRunSkillUI::s_petConfig() {
  int pet = GameDataManager::getVali(G_DataType::Pet_ID);
  auto role = RoleManager::instance->fighting();
  // -1 means that no pet is chosen, and the role's own suggestion is taken. Any other value counts
  // from ItemID::Pet1, so 2 gives Pet1 + 2.
  return PetManger::instance->getPetAttrsByItemID(pet == -1 ? role->getPushPetID() : pet + ItemID::Pet1);
}

std::shared_ptr<SkillConfig> GameRunSkillUI::s_skillPet() {
  auto pet = s_petConfig();
  return pet ? SkillManager::instance->getSkillAttrsBySkillID(pet->skillID) : nullptr;
}

// What was paid for may arrive while he fights. A new pet takes the place of the one before.
void GameRunSkillUI::OnItemUpgrade(const ItemUpgradeEvent&) {
  initSkill();
  // Here refresh is used and not init, which would end the wait of a button that is still cooling.
  for (const Ref<GameRunSkillButton>& button : m_listSkillButton) button->refresh();
  m_skillButtonPet->follow(s_skillPet());
}

// --- the bar

void GameRunSkillUI::onEnabled() {
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &GameRunSkillUI::OnItemUpgrade);
  // Or the name of the last skill would be seen again whenever the HUD comes back from a shop.
  m_animatorSkill->setActive(false);
  m_animatorSkill1->setActive(false);
}

void GameRunSkillUI::init() {
  object().setActive(true);
  initSkill();
  Refresh();
}

void GameRunSkillUI::Refresh() {
  // Buttons beyond the end of the list get no skill.
  for (std::size_t i = 0; i < m_listSkillButton.size(); ++i)
    m_listSkillButton[i]->init(i < s_skills->size() ? (*s_skills)[i] : nullptr);
  RefreshPetMsg();
}
void GameRunSkillUI::RefreshPetMsg() {
  OstrunLog::Log("petID", GameDataManager::getVali(G_DataType::Pet_ID));
  m_skillButtonPet->init(s_skillPet());
}

void GameRunSkillUI::ShowButtonSkill(bool isShowButton) {
  for (const Ref<GameRunSkillButton>& button : m_listSkillButton) button->object().setActive(isShowButton);
  m_skillButtonPet->object().setActive(isShowButton);
  GameRunUI::instance->m_energyUI->SetActive(isShowButton);
}

void GameRunSkillUI::showSkill(const std::string& spriteName, const std::string& skillName, int type) {
  // Type 0 takes the first banner, and every other type the second.
  GameHelper::SetSpriteCustom(type == 0 ? *m_imageSkill : *m_imageSkill1, spriteName);
  (type == 0 ? m_imageSkillName : m_imageSkillName1)->setText(skillName);
  PopUps::replay(type == 0 ? *m_animatorSkill : *m_animatorSkill1);
}

bool GameRunSkillUI::useSkill() {
  // A hidden button is passed over, even if its skill is ready.
  auto use = [](const Ref<GameRunSkillButton>& button) {
    return button->object().isActive() && button->OnIptvSkill();
  };
  // The search stops at the first button that fires, so one key press uses one skill at most. The
  // pet has its turn last.
  return object().isActive() && (std::ranges::any_of(m_listSkillButton, use) || use(m_skillButtonPet));
}

void GameRunSkillUI::ShowGuid(const Callback<>& callback) {
  // The lock holds only while both flags are set, so either the end of the flight or endGuid lifts
  // it.
  m_isGuid = m_isLockButton = true;
  Object& button = m_listSkillButton.at(0)->object();
  button.setActive(true);
  // The button's own place is read as the target before the motion puts it at the guide's place.
  Motion::move(button, button.localPosition(), m_FdurationGuid)
      .from(m_objectButtonGuid->localPosition())
      .onDone(*this, [this, callback] {
        m_isLockButton = false;
        callback();
      });
}

void GameRunSkillUI::offer(const std::shared_ptr<SkillConfig>& skill, const Callback<>& learned) {
  if (!WQUIInterface::instance->PauseGame()) return;
  GameRunUI& hud = *GameRunUI::instance;
  hud.SetActive(false);
  const Callback<> closed(hud, [&hud, skill, learned] {
    WQUIInterface::instance->ResumeGame();
    hud.SetActive(true);
    WQUIInterface::instance->PreviewScenes_Destroy();
    // This comes last because the callback may be the repeated click, which needs the run and the
    // HUD back.
    if (skill->isGet()) learned();
  });
  SkillUI::Show(hud.m_roleAttr()->itemID, closed, skill->skillID, PayPosCustom::游戏中界面);
}
