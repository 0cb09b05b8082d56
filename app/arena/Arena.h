// Runs one game in the arena: from the moment the curtain opens until it has closed again.
#pragma once

#include "engine/base/Routine.h"
#include "engine/scene/Component.h"

class Curtain;
class EndPanel;
class FightPanel;
class Hero;
class HeroControls;
class PausePanel;
class FoeSpawner;

class Arena : public Component {
 public:
  static const Class description;

  Ref<Hero> hero;
  Ref<FoeSpawner> spawner;
  Ref<Curtain> curtain;
  Ref<HeroControls> controls;
  Ref<FightPanel> fightPanel;
  Ref<PausePanel> pausePanel;
  Ref<EndPanel> endPanel;

  void OnPause();
  void OnGoOn();
  void OnAgain();

  void onFirstFrame() override;
  void onFrame() override;

 private:
  Routine play();
  Routine goOn();
  Routine playAgain();
  void count(int beaten);
  void setPaused(bool isPaused);

  int m_beaten = 0;
  bool m_isFighting = false;
  RoutineSlot m_leavingPanel;
};
