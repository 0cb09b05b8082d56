#include "ui/pk/ChallengeManager.h"

#include "ui/pk/RankLevelManager.h"

std::shared_ptr<RankLevel> ChallengeManager::UserRank() {
  return RankLogic::GetRankByScore(PlayerPoint);
}
std::shared_ptr<RankLevel> ChallengeManager::UserHighestRank() {
  return RankLogic::GetRankByScore(HighPoint);
}
