/*
 * Finds the fighting ranges for opponents by the position of a table row. The random choice goes
 * through the lookup by position, so both share its range check.
 */
#include "ui/pk/ranks/RankGroupManager.h"

#include "engine/base/Random.h"

const Record RankGroup::description =
    Record::of<RankGroup>("RankGroup")
        .FIELDS(RankGroup, ID, Name, RoleMinLevel, RoleMaxLevel, SkinMinLevel, SkinMaxLevel, WingMinLevel,
                WingMaxLevel, WeaponMinEvolution, WeaponMaxEvolution, WeaponMinLevel, WeaponMaxLevel,
                PetMinID, PetMaxID, PetMinLevel, PetMaxLevel, PetMinSkinLevel, PetMaxSkinLevel);

std::shared_ptr<RankGroup> RankGroupManager::GetRankGroupByID(int id) const {
  // The ID field is not consulted here, so reordering the table changes the answers.
  return id >= 1 && id <= int(m_groups.rows().size()) ? m_groups.rows()[id - 1] : nullptr;
}

std::shared_ptr<RankGroup> RankGroupManager::GetRankGroupFirstTwoTimes() const {
  // With 11 rows this asks for 11 or 10. An empty table leads to 0 or -1, which the lookup answers
  // with null.
  return GetRankGroupByID(int(m_groups.rows().size()) - Random::range(0, 2));
}
