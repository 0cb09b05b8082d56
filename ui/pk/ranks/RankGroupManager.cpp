#include "ui/pk/ranks/RankGroupManager.h"

#include "engine/base/Random.h"

const Record RankGroup::description =
    Record::of<RankGroup>("RankGroup")
        .field("ID", &RankGroup::ID)
        .field("Name", &RankGroup::Name)
        .field("RoleMinLevel", &RankGroup::RoleMinLevel)
        .field("RoleMaxLevel", &RankGroup::RoleMaxLevel)
        .field("SkinMinLevel", &RankGroup::SkinMinLevel)
        .field("SkinMaxLevel", &RankGroup::SkinMaxLevel)
        .field("WingMinLevel", &RankGroup::WingMinLevel)
        .field("WingMaxLevel", &RankGroup::WingMaxLevel)
        .field("WeaponMinEvolution", &RankGroup::WeaponMinEvolution)
        .field("WeaponMaxEvolution", &RankGroup::WeaponMaxEvolution)
        .field("WeaponMinLevel", &RankGroup::WeaponMinLevel)
        .field("WeaponMaxLevel", &RankGroup::WeaponMaxLevel)
        .field("PetMinID", &RankGroup::PetMinID)
        .field("PetMaxID", &RankGroup::PetMaxID)
        .field("PetMinLevel", &RankGroup::PetMinLevel)
        .field("PetMaxLevel", &RankGroup::PetMaxLevel)
        .field("PetMinSkinLevel", &RankGroup::PetMinSkinLevel)
        .field("PetMaxSkinLevel", &RankGroup::PetMaxSkinLevel);

std::shared_ptr<RankGroup> RankGroupManager::GetRankGroupByID(int id) const {
  return id >= 1 && id <= int(m_groups.rows().size()) ? m_groups.rows()[id - 1] : nullptr;
}

std::shared_ptr<RankGroup> RankGroupManager::GetRankGroupFirstTwoTimes() const {
  return GetRankGroupByID(int(m_groups.rows().size()) - Random::range(0, 2));
}
