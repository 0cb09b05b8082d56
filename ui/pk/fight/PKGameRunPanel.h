// The screen of a duel: both fighters' health, the time that is left, the buttons, and how the duel ends. The fight tells it what
// happens.
//
//   if (PKGameRunPanel::instance) PKGameRunPanel::instance->OnAIDropBlood(health);
#pragma once

#include "engine/base/Routine.h"
#include "engine/ui/Image.h"
#include "ui/hud/pieces/Gauge.h"
#include "ui/hud/run/FightHud.h"

class PKGameRunEnergyUI;
class PKGameRunSkillUI;
class PKGameRunTeachingUI;
class PKSkillRoll;
class TweenAnimation;
class UIPlayerMsg;

class PKGameRunPanel final : public FightHud {
 public:
  static const Class description;
  static inline Singleton<PKGameRunPanel> instance;
  static constexpr const char* Name = "PKGameRunPanel";

  // Set by the layout. Times are seconds, stretched while the last blow is seen in slow motion.
  float VSShowTime = 2, VSHideTime = 1, fightSoundTime = 0.5f;  // the opening has three parts
  float koSoundTime = 1.5f, gameoverTime = 0.5f;  // from the last blow to a sound, and on to the words
  float timeOut = 1;                              // for which the player reads that it is over
  float startTime = 120;
  Ref<Object> root;  // all that is hidden while a fighter has the screen for himself
  Ref<Object> VSImage, timeOutImage, winImage, failedImage;
  Ref<Text> countTimeText, roleNickName, enemyNickName;
  Ref<TweenAnimation> m_hurry;  // of each of the last seconds
  Ref<UIPlayerMsg> m_playeBlood;
  Ref<Gauge> m_enemyUI;
  Ref<Image> m_imageEnemy;
  Ref<PKGameRunSkillUI> m_skillUI;
  Ref<PKGameRunEnergyUI> m_energyUI;
  Ref<PKSkillRoll> rollButton;
  Ref<PKGameRunTeachingUI> m_teachUI;

  static void initBufferPool();  // makes the panel ready while the duel loads
  static void Show();            // after the opening of the fighters
  static void Hide();            // one of them has fallen
  void init();

  static bool IsTutorialChallenge();  // one of the first duels, in which the opponent has no skills
  float delayAttackTime() const { return VSShowTime + VSHideTime + fightSoundTime; }  // until both may fight

  void RefreshBloods(int number) override;
  void OnPlayerDropBlood(int tcurLife) override;     // the damage
  void OnAIDropBlood(int curLife);                   // what the opponent has left
  bool GameWinStatus() const;                        // the player has the larger share of his health left
  void SetRollCDTime(float current, float maximum);  // seconds until the hero can roll again
  void SetEnegyPoint(float anger);                   // at 100 he can begin his finisher

  bool isTimeOver() const { return currentTime <= 0; }

  void SetFinisher(bool isOn);  // it has the screen for itself, and stops the clock
  void PauseCountDown() { isCountDown = false; }
  void ContinueCountDown() { isCountDown = true; }

  void onCreated() override;
  void onFrame() override;

 private:
  bool useSkill() override;
  Routine ShowVSSprite();
  Routine ShowTimeOut();
  Routine ShowWinOrFailed();
  void showSeconds(int seconds);
  void endCount();

  float currentTime = 0;
  int currentAIBlood = 0;
  bool isCountDown = false;   // no lesson and no finisher holds the clock
  bool m_isCounting = false;  // the duel is neither in its opening nor decided
  RoutineSlot m_course;
};
