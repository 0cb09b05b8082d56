#include "app/players/Controls.h"

#include "engine/input/Input.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Unseen.h"
#include "game/pk/PKTutorial.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/skills/GameRunSkillButton.h"
#include "ui/hud/skills/GameRunSkillUI.h"
#include "ui/pk/fight/PKGameRunPanel.h"
#include "ui/pk/fight/PKGameRunSkillUI.h"

namespace {

enum Finger { Steps, Blows };
constexpr float kArrow = 90;  // units from the middle of the strip

// Touches a widget, so many units beside its middle, or lifts the finger.
void touch(Finger finger, const Ref<Object>& widget, float aside, bool isDown) {
  if (!widget) return;
  Vec2 place = widget->getAbove<Canvas>()->toScreen(widget->toWorld({aside, 0, 0}));
  Input::feedTouch(finger, isDown ? Touch::Phase::Began : Touch::Phase::Ended, place);
}

Ref<Object> strip() {
  return FightHud::current ? FightHud::current->m_objectMoveRole : nullptr;
}
Ref<Object> blowButton() {
  return FightHud::current ? FightHud::current->m_objectUI->find("m_skillImage") : nullptr;
}

// It has a skill, and no shade covers it any more.
bool isReady(const GameRunSkillButton& skill) {
  return skill.object().isActive() && skill.m_imageIcon->sprite() && skill.m_imageCD->fillAmount() == 0;
}

// On a remote control the same key does both. A skill that did not answer the last press is left alone this time.
Ref<Object> skillOrBlow(const Ref<Object>& last) {
  auto isWanted = [&](const GameRunSkillButton& skill) {
    return isReady(skill) && last != Ref<Object>(skill.object());
  };
  if (GameRunUI::instance)
    for (const Ref<GameRunSkillButton>& skill : GameRunUI::instance->m_skillUI->m_listSkillButton)
      if (isWanted(*skill)) return skill->object();
  bool isLesson = PKTutorial::instance && PKTutorial::instance->isOn();  // it wants a blow
  if (PKGameRunPanel::instance && !isLesson) {
    const PKGameRunSkillUI& skills = *PKGameRunPanel::instance->m_skillUI;
    for (const auto& skill : {skills.pkSkillSelfButton, skills.pkSkillSpecialButton})
      if (isWanted(*skill)) return skill->object();
  }
  return blowButton();
}

}  // namespace

// To turn, the player lets go for a moment.
void Controls::walk(float direction) {
  int wanted = (direction > 0) - (direction < 0);
  if (wanted == m_side) return;
  bool isDown = m_side == 0;
  int side = isDown ? wanted : m_side;
  if (hasFingers && isDown && strip() && Unseen::hides(*strip())) return;
  m_side = isDown ? wanted : 0;
  if (hasFingers)
    touch(Steps, strip(), kArrow * float(side), isDown);
  else
    Input::feedKey(side < 0 ? kKeyLeft : kKeyRight, isDown);
}

void Controls::strike(bool isPressed) {
  if (std::exchange(m_isStriking, isPressed) == isPressed) return;
  if (!hasFingers) return Input::feedKey(kConfirm, isPressed);
  if (isPressed) m_button = skillOrBlow(m_button);
  touch(Blows, m_button, 0, isPressed);
}
