/*
 * Turns a score into a rank, points within that rank, and a number of opened boxes. The table is
 * loaded once by the manager, and the functions of RankLogic search its rows on each call.
 */
#include "ui/pk/ranks/RankLevelManager.h"

#include "engine/base/EnumNames.h"
#include "ui/pk/ranks/ChallengeManager.h"

// The argument only selects the overload; its value is ignored.
const Names& names(RankEnum) {
  static const Names table = namesOf<RankEnum, int(RankEnum::倔强青铜II), int(RankEnum::最强王者)>();
  return table;
}

const Record RankLevel::description =
    Record::of<RankLevel>("RankLevel")
        .FIELDS(RankLevel, RankID, RankName, rankEnum, NeedScore, GetBoxIndex, RankIconName, RankDesc,
                isFinalLevel);

RankLevelManager::RankLevelManager() {
  // Set before load() so that it is in place when the rows are read. A RankID without a name keeps
  // the default rankEnum.
  m_ranks.parse = [](RankLevel& rank) {
    if (names(RankEnum{}).nameOf(rank.RankID)) rank.rankEnum = RankEnum(rank.RankID);
  };
  m_ranks.load();
}

std::shared_ptr<RankLevel> RankLevelManager::GetRankLevelByID(int id) const {
  return id >= 1 && id <= int(m_ranks.rows().size()) ? m_ranks.rows()[id - 1] : nullptr;
}

std::shared_ptr<RankLevel> RankLogic::GetRankByScore(int score) {
  std::shared_ptr<RankLevel> reached;
  // The last row that matches wins, so the rows must ascend by NeedScore. With starts at 0, 3 and
  // 6, a score of 4 gives the second row.
  for (const auto& rank : RankLevelManager::instance->GetRankLevelList())
    if (score >= rank->NeedScore) reached = rank;
  return reached;
}

int RankLogic::GetWinPointByScore(int score) {
  auto rank = GetRankByScore(score);
  return rank ? score - rank->NeedScore : 0;
}

void RankLogic::RetGetBoxNum() {
  auto rank = ChallengeManager::UserRank();
  // Whole division: an index of 7 opens one box, 8 opens two. The maximum below only ever rises
  // here.
  ChallengeManager::CanGetBoxNum = rank ? rank->GetBoxIndex / 4 : 0;
  if (ChallengeManager::MaxBoxNum < ChallengeManager::CanGetBoxNum)
    ChallengeManager::MaxBoxNum = ChallengeManager::CanGetBoxNum.get();
}
