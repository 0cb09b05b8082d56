// Fires a skill of the hero. Then it fills up again, while the fight runs.
#pragma once

#include <memory>

#include "engine/base/Routine.h"
#include "engine/scene/Component.h"

class Image;
class Text;
class TweenAnimation;
struct SkillConfig;

class GameRunSkillButton : public Component {
 public:
  static const Class description;

  // Set by the layout.
  int m_index = 0;                         // which of the role's skills, from 0 on
  Ref<Image> m_imageCD, m_imageIcon;       // the rest of the waiting time, and the skill
  Ref<Text> m_textCD;                      // its seconds
  Ref<TweenAnimation> m_tweenAniamtion;    // when it is over
  Ref<Object> m_objectActive;              // while the skill can be used
  Ref<Object> m_objectOnce, m_objectLoop;  // a blast when it can be used again, and a glow from then on
  float m_FloopDelay = 1;                  // seconds between the two

  virtual void init(const std::shared_ptr<SkillConfig>& skill);  // it can be used at once
  void Refresh();
  bool isGet() const;  // the player has the skill

  // The first is for fingers and says why nothing happens, the second for the remote control. It answers whether it has fired.
  virtual void OnClickSkill();
  bool OnIptvSkill() { return isReady() && isUsable() && fire(); }

  void onFrame() override;

 protected:
  bool isReady() const { return m_skill && m_time <= 0; }
  virtual bool isUsable() const { return isGet(); }
  virtual bool fire();
  void coolDown(float seconds);

  std::shared_ptr<SkillConfig> m_skill;  // may be none

 private:
  void RefreshProgressCD();
  void RefreshTextCD();
  void playOnce();
  Routine playLoop();

  float m_time = 0;  // seconds until it can be used
  RoutineSlot m_looping;
};
