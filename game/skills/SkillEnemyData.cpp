#include "game/skills/SkillEnemyData.h"

#include "engine/scene/Class.h"

const Class SkillEnemyData::description =
    Class::of<SkillEnemyData>("SkillEnemyData").field("m_duration", &SkillEnemyData::m_duration);

const Class SkillEnemyDataFSM::description =
    Class::of<SkillEnemyDataFSM, SkillEnemyData>("SkillEnemyDataFSM")
        .field("m_maxHeight", &SkillEnemyDataFSM::m_maxHeight)
        .field("m_distance", &SkillEnemyDataFSM::m_distance)
        .field("m_accelerate", &SkillEnemyDataFSM::m_accelerate)
        .field("m_gravity", &SkillEnemyDataFSM::m_gravity);

const Class SkillEnemyDataHLJ::description =
    Class::of<SkillEnemyDataHLJ, SkillEnemyData>("SkillEnemyDataHLJ")
        .field("m_range", &SkillEnemyDataHLJ::m_range)
        .field("m_moveSpeed", &SkillEnemyDataHLJ::m_moveSpeed)
        .field("m_animationName", &SkillEnemyDataHLJ::m_animationName)
        .field("m_animationSpeed", &SkillEnemyDataHLJ::m_animationSpeed)
        .field("m_rotateSpeed", &SkillEnemyDataHLJ::m_rotateSpeed)
        .field("m_rotateSpeedAdd", &SkillEnemyDataHLJ::m_rotateSpeedAdd)
        .field("m_rotateUpSpeed", &SkillEnemyDataHLJ::m_rotateUpSpeed)
        .field("m_rotateUpSpeedAdd", &SkillEnemyDataHLJ::m_rotateUpSpeedAdd)
        .field("m_rotateHeight", &SkillEnemyDataHLJ::m_rotateHeight)
        .field("m_rotateOffsetZ", &SkillEnemyDataHLJ::m_rotateOffsetZ)
        .field("m_dropSpeedY", &SkillEnemyDataHLJ::m_dropSpeedY)
        .field("m_dropSpeedYAdd", &SkillEnemyDataHLJ::m_dropSpeedYAdd)
        .field("m_dropSpeedZ", &SkillEnemyDataHLJ::m_dropSpeedZ)
        .field("m_dropSpeedZAdd", &SkillEnemyDataHLJ::m_dropSpeedZAdd);

const Class SkillEnemyDataLJFQ::description =
    Class::of<SkillEnemyDataLJFQ, SkillEnemyDataHLJ>("SkillEnemyDataLJFQ");

const Class SkillEnemyDataJF::description =
    Class::of<SkillEnemyDataJF, SkillEnemyData>("SkillEnemyDataJF")
        .field("m_centerHeight", &SkillEnemyDataJF::m_centerHeight)
        .field("m_radiusY", &SkillEnemyDataJF::m_radiusY)
        .field("m_rotateSpeed", &SkillEnemyDataJF::m_rotateSpeed)
        .field("m_rotateSpeedAdd", &SkillEnemyDataJF::m_rotateSpeedAdd)
        .field("m_moveZ", &SkillEnemyDataJF::m_moveZ)
        .field("m_moveZAdd", &SkillEnemyDataJF::m_moveZAdd)
        .field("m_dropSpeed", &SkillEnemyDataJF::m_dropSpeed)
        .field("m_dropSpeedAdd", &SkillEnemyDataJF::m_dropSpeedAdd);

const Class SkillEnemyDataLJF::description =
    Class::of<SkillEnemyDataLJF, SkillEnemyData>("SkillEnemyDataLJF")
        .field("m_Frotate", &SkillEnemyDataLJF::m_Frotate)
        .field("m_FrotateAdd", &SkillEnemyDataLJF::m_FrotateAdd)
        .field("m_FspeedMove", &SkillEnemyDataLJF::m_FspeedMove)
        .field("m_FspeedMoveAdd", &SkillEnemyDataLJF::m_FspeedMoveAdd);

const Class SkillEnemyDataLTWJ::description =
    Class::of<SkillEnemyDataLTWJ, SkillEnemyData>("SkillEnemyDataLTWJ")
        .field("m_shakeY", &SkillEnemyDataLTWJ::m_shakeY)
        .field("m_shakeZ", &SkillEnemyDataLTWJ::m_shakeZ)
        .field("m_shakeEnemyDela", &SkillEnemyDataLTWJ::m_shakeEnemyDela)
        .field("m_shakeDropSpeed", &SkillEnemyDataLTWJ::m_shakeDropSpeed)
        .field("m_shakeDropSpeedAdd", &SkillEnemyDataLTWJ::m_shakeDropSpeedAdd)
        .field("m_animationName", &SkillEnemyDataLTWJ::m_animationName)
        .field("m_animationSpeed", &SkillEnemyDataLTWJ::m_animationSpeed)
        .field("m_maxHeight", &SkillEnemyDataLTWJ::m_maxHeight);

namespace {

// The other kinds throw enemies, each with values of its own.
template <int type>
class Thrown final : public SkillEnemyDataFSM {
 public:
  static const Class description;
};

}  // namespace

template <>
const Class Thrown<1>::description = Class::of<Thrown<1>, SkillEnemyDataFSM>("SkillEnemyDataJGP");
template <>
const Class Thrown<2>::description = Class::of<Thrown<2>, SkillEnemyDataFSM>("SkillEnemyDataBFX");
template <>
const Class Thrown<3>::description = Class::of<Thrown<3>, SkillEnemyDataFSM>("SkillEnemyDataDHWL");
template <>
const Class Thrown<4>::description = Class::of<Thrown<4>, SkillEnemyDataFSM>("SkillEnemyDataXYD");
template <>
const Class Thrown<5>::description = Class::of<Thrown<5>, SkillEnemyDataFSM>("SkillEnemyDataYQD");
template <>
const Class Thrown<9>::description = Class::of<Thrown<9>, SkillEnemyDataFSM>("SkillEnemyDataJY");
template <>
const Class Thrown<10>::description = Class::of<Thrown<10>, SkillEnemyDataFSM>("SkillEnemyDataDD");
template <>
const Class Thrown<12>::description = Class::of<Thrown<12>, SkillEnemyDataFSM>("SkillEnemyDataYSTJ");
template <>
const Class Thrown<13>::description = Class::of<Thrown<13>, SkillEnemyDataFSM>("SkillEnemyDataDGYS");
template <>
const Class Thrown<15>::description = Class::of<Thrown<15>, SkillEnemyDataFSM>("SkillEnemyDataWJJ");
template <>
const Class Thrown<22>::description = Class::of<Thrown<22>, SkillEnemyDataFSM>("SkillEnemyDataLJFYD");
template <>
const Class Thrown<23>::description = Class::of<Thrown<23>, SkillEnemyDataFSM>("SkillEnemyDataLLBD");
