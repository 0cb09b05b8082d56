// Shows a new player what to press: all else darkens, and a hand points at the button. The lessons stand here in their order;
// `TutorialManager` goes through them.
#pragma once

#include <vector>

#include "engine/animation/Motion.h"
#include "engine/base/Names.h"
#include "engine/base/Record.h"
#include "engine/math/Math.h"
#include "engine/scene/Object.h"

enum class TypeTeaching {
  None,
  Left,
  Right,
  Attack,
  Attacks,  // a whole chain
  Skill,
  Roll,  // this and the next one are for duels
  Defend
};
const Names& names(TypeTeaching);

// One lesson.
struct GameRunTeaching {
  TypeTeaching type = TypeTeaching::None;  // without one the lessons are over
  float distance = 0;                      // so far the hero has to walk; 0: a press is enough
  int speakID = -1;                        // what is said first
  int soundID = -1;
  Ref<Object> fingerParent;  // the button, and where the hand points on it
  Vec3 position{0};
  float timeFingerMove = 0.5f;
  std::vector<Ref<Object>> transformHightLight;  // they stay bright
  static const Record description;
};

class GameRunTeachingUI : public Component {
 public:
  static const Class description;

  std::vector<GameRunTeaching> m_listTeaching;
  int testID = 0;                                                    // the lesson that `test` shows
  Ref<Object> m_objectFinger, m_objectBackground, m_objectParticle;  // the hand, the dark, and a sparkle

  void init() { HideFinger(); }
  void HideFinger();
  void ShowTeching(const GameRunTeaching& teaching);
  void Hide() { m_objectBackground->setActive(false); }  // the hand stays
  void test() { ShowTeching(m_listTeaching.at(testID)); }

 protected:
  void RefreshFinger();
  void brighten();

  GameRunTeaching m_teaching;  // the present one

 private:
  void announce();

  Motion m_pointing;
  bool isSkill = false;
};
