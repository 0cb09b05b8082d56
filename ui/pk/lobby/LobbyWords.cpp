// Opens the lobby of duels in play scripts:
//
//   duel lobby 17             as a player with so many points, who has fought several duels
#include "engine/play/PlayWords.h"
#include "ui/pk/lobby/PKGameMainPanel.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/pk/ranks/RankLevelManager.h"
#include "ui/shell/panels/UIManager.h"

namespace {

const PlayCommand openLobby("duel lobby", [](PlayLine& line) {
  ChallengeManager::NormalGameTimes = 1;
  ChallengeManager::IsRegistered = true;
  ChallengeManager::NickName = "提灯人";
  ChallengeManager::PlayerIconName = "game_head3";
  ChallengeManager::CurrentBoxNum = 1;
  ChallengeManager::PKGameTimes = 2;
  ChallengeManager::PlayerPoint = line.integer();
  RankLogic::RetGetBoxNum();
  UIManager::instance->HidePanels();
  PKGameMainPanel::Show(true, 0);
});

}  // namespace
