// Where a finger walks the hero and strikes: a strip whose halves lead to the left and to the right, and the attack button. A
// finger that stops on its way keeps the hero walking; in a duel he stands as soon as it leaves the strip.
#pragma once

#include "engine/scene/Object.h"

struct Pointer;

class GamePlayerMove final : public Component {
 public:
  static const Class description;

  Ref<Object> m_drgaImage;        // the strip
  Ref<Object> m_moveImage;        // a knob, which follows a finger that drags
  Ref<Object> m_skillImage;       // the attack button
  float minX = -120, maxX = 120;  // the ends of the knob's way
  bool isForDuel = false;         // the hero looks at his opponent, wherever he walks

  void init();  // as if no finger were down

  void onCreated() override;
  void onFrame() override;
  void onDisabled() override { init(); }  // the finger may go up unheard

 private:
  enum class Hold { Nothing, Left, Right, Drag };

  Hold sideOf(const Pointer& pointer) const;
  void OnPointDown(const Pointer& pointer) { m_hold = sideOf(pointer); }
  void OnDrag(const Pointer& pointer);
  void letGo();

  Hold m_hold = Hold::Nothing;
  bool m_SkillClick = false;  // the attack button is held
};
