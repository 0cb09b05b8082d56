/*
 * Moves one enemy by a single frame for the states of the reactions. The running speeds live in
 * the enemy's own `SkillDataSelf`, and `advance` both uses and changes them, so a second call in
 * one frame would move and speed it up twice. The falls ask `land` for ground before they move the
 * body, so that a fast fall does not pass through it.
 */
#include "game/skills/reactions/Motions.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/base/Clock.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Project.h"
#include "game/skills/SkillHelper.h"

float Motions::advance(float& speed, float add) {
  float seconds = Clock::delta();
  // Exact for a steady growth: speed 2, add 4 and half a second give a way of 1 + 0.5 = 1.5, and
  // the speed becomes 4.
  float way = seconds * speed + seconds * seconds * add / 2;
  speed += seconds * add;
  return way;
}

bool Motions::approach(ISkill& enemy) {
  SkillDataSelf& own = enemy.IDataSelf();
  Object& body = enemy.IMono();
  if (distance(body.position(), own.m_vec3Position) <= own.m_FskillRange) return true;
  body.setPosition(moveTowards(body.position(), own.m_vec3Position, own.m_FmoveSpeed * Clock::delta()));
  return false;
}

void Motions::spin(ISkill& enemy, Vec3 centre) {
  SkillDataSelf& own = enemy.IDataSelf();
  float degrees = advance(own.m_FrotateSpeed, own.m_FrotateSpeedAdd);
  SkillHelper::turnAround(enemy.IMono(), centre, own.m_vec3RotateDirection, degrees);
}

void Motions::circle(ISkill& enemy) {
  SkillDataSelf& own = enemy.IDataSelf();
  spin(enemy, own.m_vec3Position);
  if (own.m_FrotateHeight >= own.m_FrotateHeightMax) return;
  own.m_FrotateHeight += Clock::delta() * own.m_FmoveSpeed;
  enemy.IMono().translate(kUp * advance(own.m_FmoveSpeed, own.m_FmoveSpeedAdd));
}

bool Motions::land(ISkill& enemy, float depth, Vec3 aside) {
  constexpr float kAbove = 1, kBelow = 0.1f;  // the ray starts above its feet and ends a little below them
  Vec3 feet = enemy.IMono().position();
  // With a depth of 0.5 the ray is 1.6 long and ends 0.6 below the feet. It starts from the old
  // place; `aside` only shifts the point that it hits.
  auto ground =
      Physics::ray(feet + kUp * kAbove, -kUp, depth + kAbove + kBelow, Project::layerMask("Ground"));
  if (!ground) return false;
  enemy.IResetHeight();
  enemy.IMono().setPosition(ground->point + aside);
  return true;
}

bool Motions::fall(ISkill& enemy) {
  SkillDataSelf& own = enemy.IDataSelf();
  float depth = advance(own.m_FdropSpeedY, own.m_FdropSpeedYAdd);
  if (land(enemy, depth)) return true;
  enemy.IMono().translate(-kUp * depth);
  return false;
}

// What flings it aside only slows down: it never brings it back.
bool Motions::fallAside(ISkill& enemy) {
  SkillDataSelf& own = enemy.IDataSelf();
  float depth = advance(own.m_FdropSpeedY, own.m_FdropSpeedYAdd);
  float before = own.m_FdropSpeedZ;
  Vec3 aside = kForward * advance(own.m_FdropSpeedZ, -own.m_FdropSpeedZAdd);
  if (land(enemy, depth, aside)) return true;
  enemy.IMono().translate(aside - kUp * depth);
  // A change of sign, say from 1 to -1, means that the fling is used up. The growth is cleared
  // too, or the next frame would speed it up backwards.
  if ((before > 0) != (own.m_FdropSpeedZ > 0)) own.m_FdropSpeedZ = own.m_FdropSpeedZAdd = 0;
  return false;
}

void Motions::stand(ISkill& enemy) {
  Vec3 place = enemy.IMono().position();
  place.x = enemy.IDataSelf().m_vec3PositionStart.x;
  enemy.IMono().setPosition(place);
  enemy.IMono().setRotation(Quat::none());
}

void Motions::play(ISkill& enemy, const std::string& clip, float speed) {
  Ref<ClipPlayer> player = enemy.IAnimation();
  if (!player) return;
  player->state(clip).setSpeed(speed);
  player->play(clip);
}

void Motions::suffer(ISkill& enemy, const std::string& clip, float speed) {
  Ref<ClipPlayer> player = enemy.IAnimation();
  // A running clip also holds back the loss of health, which thus comes once per run of the clip
  // and not once a frame.
  if (!player || player->isPlaying()) return;
  if (speed > 0) player->state(clip).setSpeed(speed);
  player->play(clip);
  enemy.ILostBlood();
}
