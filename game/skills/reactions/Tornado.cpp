// 龙卷风 carries enemies along, in circles that narrow, until it is gone.
#include "engine/animation/ClipPlayer.h"
#include "game/skills/SkillEnemyData.h"
#include "game/skills/SkillHelper.h"
#include "game/skills/reactions/Motions.h"
#include "game/skills/reactions/SkillReactions.h"

namespace {

using Data = SkillEnemyDataLJF;
enum { Carried, Released };

void beginCarried(ISkill& enemy) {
  const Data& data = Motions::dataOf<Data>(enemy);
  SkillDataSelf& own = enemy.IDataSelf();
  // Done even for an enemy that is already carried. Otherwise the first step would shift it by the
  // whole distance between the old tornado and the new one.
  if (enemy.ITransformSkill()) own.m_vec3PositionLast = enemy.ITransformSkill()->position();
  if (std::exchange(own.m_isCarried, true)) return;  // another tornado has only taken it over
  own.m_vec3PositionStart = enemy.IMono().position();
  enemy.ILostBlood();
  float scatter = SkillHelper::RandomRange();
  own.m_FrotateSpeed = scatter * data.m_Frotate;
  own.m_FrotateSpeedAdd = scatter * data.m_FrotateAdd;
  own.m_FmoveSpeed = scatter * data.m_FspeedMove;
  own.m_FmoveSpeedAdd = scatter * data.m_FspeedMoveAdd;
  own.m_vec3RotateDirection = kUp;
  if (enemy.IAnimation()) enemy.IAnimation()->stop();
}

void stepCarried(ISkill& enemy) {
  Ref<Object> piece = enemy.ITransformSkill();
  if (!piece || !piece->isActive()) return SkillReactions::enter(enemy, Released);
  SkillDataSelf& own = enemy.IDataSelf();
  Object& body = enemy.IMono();
  Vec3 centre = piece->position();
  // Follows the way the tornado has made since the last frame, and notes its present place for the
  // next one. Turning and narrowing then work around the new centre.
  body.translate(centre - std::exchange(own.m_vec3PositionLast, centre));
  Motions::spin(enemy, centre);

  // A copy, stored only if the step is made. With 0.3 left to the centre and a step of 0.5 the
  // enemy stays on its circle, and its speed does not grow either.
  float speed = own.m_FmoveSpeed;
  Vec3 way = centre - body.position();
  float step = Motions::advance(speed, own.m_FmoveSpeedAdd);
  if (step >= length(way)) return;  // it does not go through the middle
  own.m_FmoveSpeed = speed;
  body.translate(normalized(way) * step);
}

void beginReleased(ISkill& enemy) {
  // Cleared so that the next tornado picks it up afresh, with a new start position and new speeds.
  enemy.IDataSelf().m_isCarried = false;
  Motions::stand(enemy);
  // Comes after `stand`, since it looks for ground from the corrected place. Without ground in
  // reach the enemy stays at its present height.
  Motions::land(enemy, 1);
}
void stepReleased(ISkill& enemy) {
  enemy.ChangeSkillState();
}

// The rows follow the order of the enum.
constexpr SkillReactions::State kStates[] = {{beginCarried, stepCarried}, {beginReleased, stepReleased}};

}  // namespace

SkillReactions::States SkillReactions::tornado() {
  return {kStates, std::size(kStates)};
}
