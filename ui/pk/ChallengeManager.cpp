#include "ui/pk/ChallengeManager.h"

#include "core/items/ItemID.h"
#include "ui/pk/RankLevelManager.h"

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
