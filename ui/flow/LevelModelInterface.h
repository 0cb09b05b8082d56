// Connects the level mode with the panels, scenes and managers around it.
#pragma once

#include "ui/levelmode/ModelLevelInterface.h"

class LevelModelInterface final : public ModelLevelInterface {
 public:
  void PlayWinMusic() override;
  void PlayFailMusic() override;
  void PlayMusic(PlayMusicID type) override;
  void EnterModelLevel() override;
  void OnGameOver(int destination) override;
  void HideGameRun() override;
  void SendGameOverLog(bool result) override;
  void ShowGameResultFailure(bool isSuccess, const GameOverMessage& message) override;
  bool IsBackMap() override;
};
