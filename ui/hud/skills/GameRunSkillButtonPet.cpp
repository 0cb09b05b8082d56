// The button of the pet's skill. A pet that the player tries out in this run counts as his own.
#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "engine/scene/Class.h"
#include "services/logs/ButtonLog.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/pets/PetAnimalConfigs.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/skills/GameRunSkillButton.h"
#include "ui/hud/skills/GameRunSkillUI.h"
#include "ui/menu/supply/CustomPassUI.h"
#include "ui/shell/tips/Refusal.h"

// Ownership and use are separate here: isUsable is also true for a pet on trial, while isGet stays
// false. The shade, the glow and the remote control go by isUsable.
class GameRunSkillButtonPet final : public GameRunSkillButton {
 public:
  static const Class description;

  void OnClickSkill() override {
    Sdk::DebugLog::SendButtonLog(PageID::游戏界面, ButtonID::游戏界面_助战按钮, "");
    OstrunLog::Log("isPushPet", !isTried());
    // This also catches a button without a skill, so the branches below can count on m_skill.
    if (!isUsable()) return offer();
    if (!isReady())
      GameHelper::refuse(GameRunSkillUI::s_petConfig()->Iitem()->name + "休息中，无法释放技能");
    else if (!fire())
      GameHelper::refuse("暂时不可用");
  }

 private:
  // The run waits meanwhile. Whoever has got the pet wanted his help at once.
  void offer() {
    // If the run cannot be paused, nothing is opened.
    if (!WQUIInterface::instance->PauseGame()) return;
    GameRunUI::instance->SetActive(false);
    CustomPassUI::Show(PayPosCustom::宠物界面, GameRunSkillUI::s_petConfig(), PayPosCustom::游戏中界面,
                       {*this, &GameRunSkillButtonPet::goOn}, nullptr);
  }
  // Brings the run and the HUD back before anything fires. RefreshPetMsg must come before isGet,
  // which reads m_skill, because the shop may have changed the pet. It also makes the button
  // ready, so the repeated click can fire at once.
  void goOn() {
    WQUIInterface::instance->PreviewScenes_Destroy();
    WQUIInterface::instance->ResumeGame();
    GameRunUI::instance->SetActive(true);
    GameRunUI::instance->m_skillUI->RefreshPetMsg();
    if (isGet()) OnClickSkill();
  }

  static bool isTried() {
    int tried = *GameRunUI::s_pushItemID;
    // -1 stands for no item on trial and is ruled out before the lookup.
    return tried != -1 && ItemManager::instance->GetItem(tried)->tag == TagString::Pet;
  }
  bool isUsable() const override { return m_skill && (isGet() || isTried()); }
  // Unlike the base, it shows no banner and has no exception for the lesson.
  bool fire() override {
    if (!WQUIInterface::instance->mInf->UseSkillPet(m_skill)) return false;
    coolDown(m_skill->cdTime());
    return true;
  }
};

const Class GameRunSkillButtonPet::description =
    Class::of<GameRunSkillButtonPet, GameRunSkillButton>("GameRunSkillButtonPet");
