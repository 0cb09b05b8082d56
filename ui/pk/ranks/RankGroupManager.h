// What the opponents of each rank fight with.
#pragma once

#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

// A row of the table "RankGroupConfig". Each pair is the lowest and the highest value that an opponent can have.
struct RankGroup {
  static const Record description;

  int ID = 0;
  std::string Name;
  int RoleMinLevel = 1, RoleMaxLevel = 1;  // the highest level itself only when both are equal
  // 0 is none.
  int SkinMinLevel = 0, SkinMaxLevel = 0;
  int WingMinLevel = 0, WingMaxLevel = 0;
  int PetMinID = 0, PetMaxID = 0;                      // by its place on the panel
  int WeaponMinEvolution = 0, WeaponMaxEvolution = 0;  // 0 to 2
  int WeaponMinLevel = 1, WeaponMaxLevel = 1;          // within that evolution
  int PetMinLevel = 1, PetMaxLevel = 1;
  int PetMinSkinLevel = 0, PetMaxSkinLevel = 0;  // how the pet looks, 0 to 2
};

class RankGroupManager {
 public:
  static inline Lazy<RankGroupManager> instance;
  RankGroupManager() { m_groups.load(); }

  // Each answers none when the table lacks the row.
  const ConfigTable<RankGroup>::Rows& GetRankGroupList() const { return m_groups.rows(); }
  std::shared_ptr<RankGroup> GetRankGroupByID(int id) const;     // by its place, from 1 on: that of the rank
  std::shared_ptr<RankGroup> GetRankGroupFirstTwoTimes() const;  // one of the last two rows, by chance

 private:
  ConfigTable<RankGroup> m_groups{"RankGroupConfig", &RankGroup::ID};
};
