// The ranks of duels, a ladder that the player climbs with his points.
//
//   auto rank = RankLogic::GetRankByScore(points);
//   int stars = RankLogic::GetWinPointByScore(points);
#pragma once

#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

enum class RankEnum {
  倔强青铜II = 1,
  倔强青铜I,
  秩序白银II,
  秩序白银I,
  荣耀黄金II,
  荣耀黄金I,
  尊贵铂金II,
  尊贵铂金I,
  永恒钻石II,
  永恒钻石I,
  最强王者,
};
const Names& names(RankEnum);

// A row of the table "PKRankConfig". They stand in the order of their scores.
struct RankLevel {
  static const Record description;

  int RankID = 0;  // from 1 on
  std::string RankName, RankDesc;
  RankEnum rankEnum = RankEnum::倔强青铜II;  // how well its fighters fight
  int NeedScore = 0;                         // its lowest points
  int GetBoxIndex = 0;                       // four for each box that it opens
  std::string RankIconName;                  // the sprite of its badge; the one with a "2" is an ornament
  int isFinalLevel = 0;                      // 1 on the top, where points count without end
};

class RankLevelManager {
 public:
  static inline Lazy<RankLevelManager> instance;
  RankLevelManager();

  const ConfigTable<RankLevel>::Rows& GetRankLevelList() const { return m_ranks.rows(); }
  std::shared_ptr<RankLevel> GetRankLevelByID(int id) const;  // by its place, from 1 on

 private:
  ConfigTable<RankLevel> m_ranks{"PKRankConfig", &RankLevel::RankID};
};

struct RankLogic {
  static std::shared_ptr<RankLevel> GetRankByScore(int score);  // none below 0
  static int GetWinPointByScore(int score);                     // above the first point of the rank
  static void RetGetBoxNum();  // opens the boxes of the player's rank; they stay open when he loses it
};
