// 火龙卷 and 龙卷风群 draw enemies near, lift them in circles and fling them away.
#include "engine/animation/ClipPlayer.h"
#include "engine/base/Clock.h"
#include "game/skills/SkillEnemyData.h"
#include "game/skills/SkillHelper.h"
#include "game/skills/reactions/Motions.h"
#include "game/skills/reactions/SkillReactions.h"

namespace {

using Data = SkillEnemyDataHLJ;
enum { Approach, Circle, Drop, Landed };

void goTo(ISkill& enemy, int state) {
  SkillReactions::enter(enemy, state);
}

// The fire whirl lets go when it ends; the group goes on by itself.
bool isLetGo(const ISkill& enemy) {
  return enemy.IType() == TypeSkill::火龙卷 && !SkillManage::isType(TypeSkill::火龙卷);
}
bool isOver(ISkill& enemy) {
  // The time is shared by Approach and Circle: it is not reset between them, so a long approach
  // shortens the circling.
  return enemy.IDataSelf().m_FDurationTime >= Motions::dataOf<Data>(enemy).m_duration;
}

void beginApproach(ISkill& enemy) {
  const Data& data = Motions::dataOf<Data>(enemy);
  SkillDataSelf& own = enemy.IDataSelf();
  own.m_vec3PositionStart = enemy.IMono().position();
  // Without a speed it could never come nearer, so it circles from where it stands.
  if (data.m_moveSpeed <= 0) return goTo(enemy, Circle);
  own.m_FmoveSpeed = data.m_moveSpeed;
  SkillHelper::LookAtVector3(enemy.IMono(), own.m_vec3Position);
  if (enemy.IType() == TypeSkill::火龙卷)
    Motions::play(enemy, data.m_animationName, data.m_animationSpeed);
  else if (enemy.IAnimation())
    enemy.IAnimation()->stop();
}

void stepApproach(ISkill& enemy) {
  enemy.IDataSelf().m_FDurationTime += Clock::delta();
  if (isLetGo(enemy)) return goTo(enemy, Drop);
  if (enemy.IType() == TypeSkill::火龙卷)
    Motions::suffer(enemy, Motions::dataOf<Data>(enemy).m_animationName);
  // Asked before the time, so an enemy that arrives in the last frame still enters Circle, and
  // drops from there after its first step.
  if (Motions::approach(enemy)) return goTo(enemy, Circle);
  if (isOver(enemy)) goTo(enemy, Drop);
}

void beginCircle(ISkill& enemy) {
  const Data& data = Motions::dataOf<Data>(enemy);
  SkillDataSelf& own = enemy.IDataSelf();
  // The group stopped the clip during the approach, so it starts here. For the fire whirl it may
  // be running already.
  if (enemy.IType() == TypeSkill::龙卷风群) Motions::play(enemy, data.m_animationName, data.m_animationSpeed);
  // Turning and rising get separate factors, which spreads the enemies out, but each factor serves
  // both a speed and its growth.
  float turn = SkillHelper::RandomRangeMax(), rise = SkillHelper::RandomRange();
  own.m_FrotateSpeed = turn * data.m_rotateSpeed;
  own.m_FrotateSpeedAdd = turn * data.m_rotateSpeedAdd;
  own.m_FmoveSpeed = rise * data.m_rotateUpSpeed;
  own.m_FmoveSpeedAdd = rise * data.m_rotateUpSpeedAdd;
  own.m_FrotateHeight = 0;
  own.m_FrotateHeightMax = SkillHelper::RandomRangeMax() * data.m_rotateHeight;
  float tilt = SkillHelper::RandomRange() * data.m_rotateOffsetZ;
  // Leans the axis from upright towards z: a tilt of 0.2 gives {0, 0.8, 0.2}. The parts add up to
  // 1, but the length is not 1 unless the tilt is 0 or 1.
  own.m_vec3RotateDirection = {0, 1 - tilt, tilt};
}

void stepCircle(ISkill& enemy) {
  enemy.IDataSelf().m_FDurationTime += Clock::delta();
  if (isLetGo(enemy)) return goTo(enemy, Drop);
  Motions::suffer(enemy, Motions::dataOf<Data>(enemy).m_animationName);
  Motions::circle(enemy);
  if (isOver(enemy)) goTo(enemy, Drop);
}

// It looks to the whirl while it flies away from it.
void beginDrop(ISkill& enemy) {
  const Data& data = Motions::dataOf<Data>(enemy);
  SkillDataSelf& own = enemy.IDataSelf();
  if (Ref<ClipPlayer> player = enemy.IAnimation()) {
    // Puts back the speed that this reaction may have changed, as the state of the clip would
    // otherwise keep it.
    player->state(data.m_animationName).setSpeed(1);
    player->stop();
  }
  own.m_FdropSpeedY = data.m_dropSpeedY;
  own.m_FdropSpeedYAdd = data.m_dropSpeedYAdd;
  bool isBehind = SkillHelper::isLeftByVec3(enemy.IMono(), own.m_vec3Position);
  SkillHelper::setLeft(enemy.IMono(), !isBehind);
  // The sign goes into both the speed and its growth. A fling of -1 with 6 and 3 gives -6 and -3;
  // `fallAside` negates the growth, so the speed climbs from -6 towards 0.
  float fling = SkillHelper::RandomRangeMax() * (isBehind ? -1.f : 1.f);
  own.m_FdropSpeedZ = fling * data.m_dropSpeedZ;
  own.m_FdropSpeedZAdd = fling * data.m_dropSpeedZAdd;
  Motions::stand(enemy);
}

void stepDrop(ISkill& enemy) {
  if (Motions::fallAside(enemy)) goTo(enemy, Landed);
}

void beginLanded(ISkill& enemy) {
  if (enemy.IAnimation()) enemy.IAnimation()->stop();
}
void stepLanded(ISkill& enemy) {
  enemy.ChangeSkillState();
}

// The rows follow the order of the enum, because `enter` uses the state as an index.
constexpr SkillReactions::State kStates[] = {
    {beginApproach, stepApproach},
    {beginCircle, stepCircle},
    {beginDrop, stepDrop},
    {beginLanded, stepLanded}};

}  // namespace

SkillReactions::States SkillReactions::whirl() {
  return {kStates, std::size(kStates)};
}
