// 雷霆万钧 jolts enemies about, around the place where it has struck them.
#include "engine/animation/ClipPlayer.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "game/skills/SkillEnemyData.h"
#include "game/skills/SkillHelper.h"
#include "game/skills/reactions/Motions.h"
#include "game/skills/reactions/SkillReactions.h"

namespace {

using Data = SkillEnemyDataLTWJ;
enum { Jolted, Fall, End };

void beginJolted(ISkill& enemy) {
  const Data& data = Motions::dataOf<Data>(enemy);
  SkillDataSelf& own = enemy.IDataSelf();
  // `m_vec3Position` is the fixed point of all jolts; `m_vec3PositionStart` gives `Motions::stand`
  // the x to return to.
  own.m_vec3Position = own.m_vec3PositionStart = enemy.IMono().position();
  own.m_FDurationTime = own.m_Fdela = 0;
  Motions::play(enemy, data.m_animationName, data.m_animationSpeed);
  enemy.ILostBlood();
}

void stepJolted(ISkill& enemy) {
  constexpr float kOffGround = 0.001f;
  const Data& data = Motions::dataOf<Data>(enemy);
  SkillDataSelf& own = enemy.IDataSelf();
  own.m_FDurationTime += Clock::delta();
  own.m_Fdela += Clock::delta();
  if (own.m_Fdela >= data.m_shakeEnemyDela) {
    // Subtracting keeps the remainder: with a delay of 0.1 and frames of 0.04 the third frame
    // reaches 0.12, jolts, and leaves 0.02 for the next. A frame makes one jolt at most.
    own.m_Fdela -= data.m_shakeEnemyDela;
    float up = Random::range(0.f, 2 * data.m_shakeY) + kOffGround;
    float aside = Random::range(-data.m_shakeZ, data.m_shakeZ);
    // Measured from the struck place and not from the present one, so the jolts do not add up and
    // carry the enemy off.
    enemy.IMono().setPosition(own.m_vec3Position + Vec3(0, up, aside));
  }
  if (own.m_FDurationTime >= data.m_duration) return SkillReactions::enter(enemy, Fall);
  Motions::suffer(enemy, data.m_animationName);
}

void beginFall(ISkill& enemy) {
  const Data& data = Motions::dataOf<Data>(enemy);
  SkillDataSelf& own = enemy.IDataSelf();
  // Has to be asked before `stand`, which may change x. It holds, for instance, when the duration
  // ended before the first jolt.
  bool isStanding = same(enemy.IMono().position(), own.m_vec3Position);
  Motions::stand(enemy);
  if (isStanding) return SkillReactions::enter(enemy, End);
  // Once this clip runs, `suffer` in `stepFall` does nothing until it has ended.
  if (Ref<ClipPlayer> player = enemy.IAnimation(); player && !player->isPlaying())
    Motions::play(enemy, data.m_animationName, 1);  // the fall itself does not hurt
  // One factor for both values keeps the proportion between speed and growth.
  float scatter = SkillHelper::RandomRange();
  own.m_FdropSpeedY = scatter * data.m_shakeDropSpeed;
  own.m_FdropSpeedYAdd = scatter * data.m_shakeDropSpeedAdd;
}
void stepFall(ISkill& enemy) {
  Motions::suffer(enemy, Motions::dataOf<Data>(enemy).m_animationName, 1);
  if (Motions::fall(enemy)) SkillReactions::enter(enemy, End);
}
void stepEnd(ISkill& enemy) {
  enemy.ISetMaxHeight(Motions::dataOf<Data>(enemy).m_maxHeight);
  enemy.ChangeSkillState();
}

// `enter` uses the state as an index, so the rows must keep the order of the enum.
constexpr SkillReactions::State kStates[] = {
    {beginJolted, stepJolted}, {beginFall, stepFall}, {nullptr, stepEnd}};

}  // namespace

SkillReactions::States SkillReactions::thunder() {
  return {kStates, std::size(kStates)};
}
