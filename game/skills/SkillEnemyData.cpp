/*
 * Registers the records of how enemies react to skills, each under a class name and with the
 * fields that can be set by name. SkillManage looks a record up by exactly this class name, so a
 * name changed here must change in its table as well. Kinds with a motion of their own have their
 * own fields, while the thrown ones share those of SkillEnemyDataFSM.
 */
#include "game/skills/SkillEnemyData.h"

#include "engine/scene/Class.h"

const Class SkillEnemyData::description =
    Class::of<SkillEnemyData>("SkillEnemyData").field("m_duration", &SkillEnemyData::m_duration);

// Only the fields added here are listed; m_duration is described with the base class that is named
// beside it.
const Class SkillEnemyDataFSM::description =
    Class::of<SkillEnemyDataFSM, SkillEnemyData>("SkillEnemyDataFSM")
        .FIELDS(SkillEnemyDataFSM, m_maxHeight, m_distance, m_accelerate, m_gravity);

const Class SkillEnemyDataHLJ::description =
    Class::of<SkillEnemyDataHLJ, SkillEnemyData>("SkillEnemyDataHLJ")
        .FIELDS(SkillEnemyDataHLJ, m_range, m_moveSpeed, m_animationName, m_animationSpeed, m_rotateSpeed,
                m_rotateSpeedAdd, m_rotateUpSpeed, m_rotateUpSpeedAdd, m_rotateHeight, m_rotateOffsetZ,
                m_dropSpeedY, m_dropSpeedYAdd, m_dropSpeedZ, m_dropSpeedZAdd);

// Adds no fields. It is a class of its own so that its values can differ from those of
// SkillEnemyDataHLJ on the same object.
const Class SkillEnemyDataLJFQ::description =
    Class::of<SkillEnemyDataLJFQ, SkillEnemyDataHLJ>("SkillEnemyDataLJFQ");

const Class SkillEnemyDataJF::description =
    Class::of<SkillEnemyDataJF, SkillEnemyData>("SkillEnemyDataJF")
        .FIELDS(SkillEnemyDataJF, m_centerHeight, m_radiusY, m_rotateSpeed, m_rotateSpeedAdd, m_moveZ,
                m_moveZAdd, m_dropSpeed, m_dropSpeedAdd);

const Class SkillEnemyDataLJF::description =
    Class::of<SkillEnemyDataLJF, SkillEnemyData>("SkillEnemyDataLJF")
        .FIELDS(SkillEnemyDataLJF, m_Frotate, m_FrotateAdd, m_FspeedMove, m_FspeedMoveAdd);

const Class SkillEnemyDataLTWJ::description =
    Class::of<SkillEnemyDataLTWJ, SkillEnemyData>("SkillEnemyDataLTWJ")
        .FIELDS(SkillEnemyDataLTWJ, m_shakeY, m_shakeZ, m_shakeEnemyDela, m_shakeDropSpeed,
                m_shakeDropSpeedAdd, m_animationName, m_animationSpeed, m_maxHeight);

namespace {

// The other kinds throw enemies, each with values of its own.
template <int type>
class Thrown final : public SkillEnemyDataFSM {
 public:
  // Has no general definition, so each number in use needs its own one below; a number without one
  // fails to build as soon as its description is used.
  static const Class description;
};

}  // namespace

// The number only makes the type distinct, and the string is what a lookup finds: Thrown<1>
// answers to "SkillEnemyDataJGP". Gaps between the numbers do no harm, but two records cannot
// share one.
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
