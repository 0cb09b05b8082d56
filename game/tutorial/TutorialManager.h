// Teaches a new player on the first level: to walk, to strike, to strike a whole chain, and to use a skill. Meanwhile only the
// buttons of the present lesson work. The lessons themselves are in `GameRunTeachingUI`. Duels have their own, `PKTutorial`.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"
#include "ui/hud/lessons/GameRunTeachingUI.h"

// An enemy that comes for a lesson.
struct TutorialEnemyData {
  int enemyID = 1, actionID = 0;
  Vec3 offset{0};  // as seen from the hero
  bool isDirLeft = false;
  static const Record description;
};

class TutorialManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<TutorialManager> instance;

  // Set by the scene.
  bool isSkip = true;
  std::vector<TutorialEnemyData> attackEnemyData, skillEnemyData;
  float enemyDelay = 0.5f;  // seconds from when they come until the player may strike

  bool isTutorial = false;  // a lesson runs, here or in a duel
  bool IsTutorial() const;  // lessons are due

  void InitLevelModeTutorial();
  void ShowTutorial();  // the next lesson
  bool IsTeaching(TypeTeaching type) const;
  bool IsTeachingSkill() const { return isTutorial && m_curTeach.type == TypeTeaching::Skill; }
  bool CanPressedButton(TypeTeaching type) const { return !isTutorial || IsTeaching(type); }
  void SetButtonPressed();
  void AttacksEnd(bool closingAttackMade);

  void onCreated() override { instance = this; }
  void onLateFrame() override;

 private:
  enum class Press { None, Pressed, Released };

  static GameRunTeachingUI& overlay();
  bool isDone();
  bool hasWalked();
  void waitForEnemies();
  bool areEnemiesGone();
  void meet(const std::vector<TutorialEnemyData>& enemies);
  void CreateEnemy(const TutorialEnemyData& data);
  void EndTutorial();

  std::size_t m_teachIndex = 0;  // of the next lesson
  GameRunTeaching m_curTeach;
  Press m_curState = Press::None;
  Vec3 m_startPos{0};  // of the hero
  bool m_attacksEnd = false;
  bool m_isWaiting = false;  // its enemies have only just come
  float m_curTime = 0;       // seconds since then
};
