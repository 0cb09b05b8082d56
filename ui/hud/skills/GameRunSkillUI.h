// The buttons of the hero's skills and of his pet's, and the banner that names a skill when it is used.
#pragma once

#include <memory>
#include <vector>

#include "engine/base/Callback.h"
#include "engine/base/Global.h"
#include "engine/math/Math.h"
#include "engine/scene/Object.h"

class GameRunSkillButton;
class Image;
class Text;
struct ItemUpgradeEvent;
struct PetAnimalConfigs;
struct SkillConfig;

class GameRunSkillUI final : public Component {
 public:
  static const Class description;

  // Set by the layout. There are two banners: for great skills, and for all others.
  std::vector<Ref<GameRunSkillButton>> m_listSkillButton;
  Ref<GameRunSkillButton> m_skillButtonPet;
  Ref<Object> m_animatorSkill, m_animatorSkill1;
  Ref<Image> m_imageSkill, m_imageSkill1;
  Ref<Text> m_imageSkillName, m_imageSkillName1;
  float m_FdurationGuid = 0.6f;
  Ref<Object> m_objectButtonGuid;  // from here the first button flies to its place when the player learns

  // Of the role who fights: his skills in their order, of which the fourth needs energy. Some may be none.
  static const std::vector<std::shared_ptr<SkillConfig>>& s_listSkill() { return *s_skills; }
  static std::shared_ptr<PetAnimalConfigs> s_petConfig();
  static std::shared_ptr<SkillConfig> s_skillPet();

  void init();
  void Refresh();  // all skills can be used at once
  void RefreshPetMsg();
  void Hide() { object().setActive(false); }
  void ShowButtonSkill(bool isShowButton);
  void showSkill(const std::string& spriteName, const std::string& skillName, int type);
  void hideSkill(Ref<Object> obj) { obj->setActive(false); }  // for motions of the banners
  bool useSkill();                                            // the first one that can be used

  // Lets the player learn a skill while the fight waits. The callback runs when he has it afterwards.
  static void offer(const std::shared_ptr<SkillConfig>& skill, const Callback<>& learned);

  // The first button flies to its place. Until then no button works.
  void ShowGuid(const Callback<>& callback);
  bool isLocked() const { return m_isGuid && m_isLockButton; }
  void endGuid() { m_isGuid = false; }

  void onEnabled() override;

 private:
  static void initSkill();
  void OnItemUpgrade(const ItemUpgradeEvent&);

  static inline Global<std::vector<std::shared_ptr<SkillConfig>>> s_skills;
  bool m_isGuid = false, m_isLockButton = false;
};
