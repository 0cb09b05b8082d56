// The screen of a duel: the health of both fighters, and the time that is left. The fight tells it what happens.
//
//   if (PKGameRunPanel::instance) PKGameRunPanel::instance->OnAIDropBlood(health);
#pragma once

#include "engine/ui/Image.h"
#include "ui/hud/pieces/Gauge.h"
#include "ui/hud/run/FightHud.h"

class UIPlayerMsg;

class PKGameRunPanel final : public FightHud {
 public:
  static const Class description;
  static inline Singleton<PKGameRunPanel> instance;
  static constexpr const char* Name = "PKGameRunPanel";

  // Set by the layout. Times are seconds.
  float fightSoundTime = 0.5f, VSShowTime = 2, VSHideTime = 1;
  float startTime = 120;
  Ref<UIPlayerMsg> m_playeBlood;
  Ref<Gauge> m_enemyUI;
  Ref<Text> countTimeText;

  static void initBufferPool();  // makes the panel ready while the duel loads
  static void Show();            // after the opening
  static void Hide();            // the duel is decided
  void init();

  static bool IsTutorialChallenge();  // one of the first duels, in which the opponent has no skills
  float delayAttackTime() const { return fightSoundTime + VSShowTime + VSHideTime; }  // until both may fight

  void RefreshBloods(int number) override;
  void OnPlayerDropBlood(int tcurLife) override;  // the damage
  void OnAIDropBlood(int curLife);                // what the opponent has left
  bool GameWinStatus() const;                     // the player has the larger share of his health left
  void SetRollCDTime(float /*current*/, float /*maximum*/) {}  // seconds until the hero can roll again
  void SetEnegyPoint(float /*anger*/) {}                       // at 100 he can begin his finisher

  void SetFinisher(bool isOn);  // it has the screen for itself, and stops the clock
  void PauseCountDown() { isCountDown = false; }
  void ContinueCountDown() { isCountDown = true; }

  void onCreated() override;
  void onFrame() override;

 private:
  bool useSkill() override { return false; }
  void endByTime();

  float currentTime = 0;
  int currentAIBlood = 0;
  bool isCountDown = false, m_isDecided = false;
};
