// Changes the scene behind a loading panel and opens the first panel of the new one. Only one change goes on at a time: what is
// asked for meanwhile is ignored, like a second press on the same button.
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Task.h"
#include "ui/flow/doors/UIInterface.h"

class SceneChanger : public Component {
 public:
  static const Class description;

  static constexpr int kMainMenu = 0, kMap = 1, kActivities = 2;  // with what the menu opens

  void GotoGameScene();        // an endless run
  void GoToLevelModelScene();  // the level that is chosen
  void GotoMenuScene(int menu_map_activity);
  void GoToMenuScenePKMainPanel();
  void GoToPKGame();

  bool isChanging() const { return m_change.isRunning(); }
  int sceneNumber() const { return m_sceneNumber; }  // another one after each change
  float GetLevelLoadProgress() const;                // 0 to 1

  std::shared_ptr<UIInterface> mInf;  // the game's answers
  void SetUIInterface(std::shared_ptr<UIInterface> inf);

 private:
  enum Load { Menu = 1, EndlessRun, Level, PKFight };

  void begin(Load load);
  void enterFight(int scene);

  Routine LoadGameScene();
  Routine LoadLevelModelScene();
  Routine LoadPKScene();
  Routine LoadMenuScene(std::function<void()> openFirstPanel);

  RoutineSlot m_change;
  int m_sceneNumber = 1;
  Load loadScene = Menu;              // the latest one
  std::shared_ptr<const Task> async;  // its scene; none until that begins to load
};
