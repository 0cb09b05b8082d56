/*
 * Derives ranks from the stored points, and enters the result of a duel into the counts, the
 * points and the boxes.
 */
#include "ui/pk/ranks/ChallengeManager.h"

#include "core/items/ItemID.h"
#include "ui/pk/ranks/RankLevelManager.h"

// Players of earlier versions have a lower number there, which says nothing about a trial.
bool ChallengeManager::Is_OnTrial() {
  return RoleIndexBackup >= ItemID::Role1;
}

std::shared_ptr<RankLevel> ChallengeManager::UserRank() {
  return RankLogic::GetRankByScore(PlayerPoint);
}
std::shared_ptr<RankLevel> ChallengeManager::UserHighestRank() {
  return RankLogic::GetRankByScore(HighPoint);
}

void ChallengeManager::countDuel(bool hasWon) {
  PKGameTimes = PKGameTimes + 1;
  PKContinueWinTimes = hasWon ? PKContinueWinTimes + 1 : 0;
  PKContinueLoseTimes = hasWon ? 0 : PKContinueLoseTimes + 1;
  // A loss at 0 points leaves them at 0.
  PlayerPoint = std::max(0, PlayerPoint + (hasWon ? 1 : -1));
  if (PlayerPoint > HighPoint) HighPoint = PlayerPoint.get();
  // Stands last because the rank follows from the points just changed.
  RankLogic::RetGetBoxNum();
}
