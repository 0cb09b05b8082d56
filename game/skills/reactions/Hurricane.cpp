// 飓风 rolls enemies along the road to the end of the screen to which the hero looks.
#include "engine/animation/ClipPlayer.h"
#include "engine/base/Clock.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/skills/SkillEnemyData.h"
#include "game/skills/SkillHelper.h"
#include "game/skills/reactions/Motions.h"
#include "game/skills/reactions/SkillReactions.h"

namespace {

using Data = SkillEnemyDataJF;
// Takes a caught enemy through three states: it spins round a centre above its feet while it
// drifts along z, then falls, and then leaves through ChangeSkillState. The begin functions put
// speeds and limits into the enemy's own SkillDataSelf, where the steps use them, so this code
// keeps no state between calls.
enum { Spin, Fall, End };

void beginSpin(ISkill& enemy) {
  const Data& data = Motions::dataOf<Data>(enemy);
  SkillDataSelf& own = enemy.IDataSelf();
  enemy.ILostBlood();
  if (enemy.IAnimation()) enemy.IAnimation()->stop();
  Vec3 feet = enemy.IMono().position();
  // An enemy that is carried already keeps its first start; otherwise a place in mid-air would
  // replace it.
  if (!std::exchange(own.m_isCarried, true)) own.m_vec3PositionStart = feet;
  own.m_vec3Position = feet + kUp * data.m_centerHeight;
  // From the centre straight down by the radius: with feet at height 0, a centre at 2 and a radius
  // of 1.5, the body starts at 0.5.
  enemy.IMono().setPosition(own.m_vec3Position + normalized(feet - own.m_vec3Position) * data.m_radiusY);
  own.m_vec3RotateDirection = kForward;

  const CameraFollow& screen = *CameraFollow::instance;
  bool isLeft = PlayerControl::instance->IsDirectLeft();
  own.m_vec3PositionFinal = {0, 0, isLeft ? screen.leftScreenSide : screen.rightScreenSide};
  // One factor scales a speed and its gain alike, so enemies differ in pace but keep the
  // proportion of the two. The sign of carry sends them left or right.
  float turn = SkillHelper::RandomRange(), carry = SkillHelper::RandomRange() * (isLeft ? -1.f : 1.f);
  own.m_FrotateSpeed = turn * data.m_rotateSpeed;
  own.m_FrotateSpeedAdd = turn * data.m_rotateSpeedAdd;
  own.m_FmoveSpeed = carry * data.m_moveZ;
  own.m_FmoveSpeedAdd = carry * data.m_moveZAdd;
}

void stepSpin(ISkill& enemy) {
  SkillDataSelf& own = enemy.IDataSelf();
  Object& body = enemy.IMono();
  own.m_FDurationTime += Clock::delta();
  // The axis keeps the height and x of the centre but takes the present z, so it travels with the
  // enemy.
  Motions::spin(enemy, {own.m_vec3Position.x, own.m_vec3Position.y, body.position().z});
  body.translate(kForward * Motions::advance(own.m_FmoveSpeed, own.m_FmoveSpeedAdd));

  Vec3 place = body.position();
  float end = own.m_vec3PositionFinal.z;
  // The start tells from which side the end is reached. From 4 towards 10, a step to 10.3 counts
  // as there and is set back to 10.
  bool isThere = end > own.m_vec3Position.z ? place.z >= end : place.z <= end;
  if (isThere) body.setPosition({place.x, place.y, end});
  if (isThere || own.m_FDurationTime >= Motions::dataOf<Data>(enemy).m_duration)
    SkillReactions::enter(enemy, Fall);
}

void beginFall(ISkill& enemy) {
  const Data& data = Motions::dataOf<Data>(enemy);
  float scatter = SkillHelper::RandomRange();
  enemy.IDataSelf().m_FdropSpeedY = scatter * data.m_dropSpeed;
  enemy.IDataSelf().m_FdropSpeedYAdd = scatter * data.m_dropSpeedAdd;
  Motions::stand(enemy);
}
void stepFall(ISkill& enemy) {
  if (Motions::fall(enemy)) SkillReactions::enter(enemy, End);
}
void stepEnd(ISkill& enemy) {
  enemy.ChangeSkillState();
}

// In the order of Spin, Fall and End, which are the numbers given to enter. The last state needs
// no preparation.
constexpr SkillReactions::State kStates[] = {
    {beginSpin, stepSpin}, {beginFall, stepFall}, {nullptr, stepEnd}};

}  // namespace

SkillReactions::States SkillReactions::hurricane() {
  return {kStates, std::size(kStates)};
}
