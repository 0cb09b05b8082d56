// Walks to the place where the hero's finisher begins.
#include "engine/base/Clock.h"
#include "game/enemies/actions/EnemyAction.h"
#include "game/enemies/figures/Enemy.h"
#include "game/skills/SkillHelper.h"

namespace {

class EnemyMoveToPosition : public EnemyAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    m_start = enemy().GetEndSkillStartPoint();
    if (!m_start) return finish();
    face(m_start);
    m_offset = enemy().endSkillOffset;
    // The side is read after face() has turned the enemy: an offset of 1.5 along z becomes -1.5 if
    // it now looks left.
    if (SkillHelper::isLeft(owner())) m_offset.z = -m_offset.z;
  }

  void onFrame() override {
    // Worked out in each frame, so the enemy follows a start point that moves.
    Vec3 goal = m_start->position() + m_offset;
    owner().setPosition(moveTowards(owner().position(), goal, speed * Clock::delta()));
    // The goal can be met exactly because moveTowards does not step beyond it.
    if (same(owner().position(), goal)) raise(finishEvent);
  }

 private:
  Bound<float> speed;
  GraphEvent finishEvent;
  Ref<Object> m_start;
  Vec3 m_offset{0};
};

const ActionClass EnemyMoveToPosition::description =
    ActionClass::of<EnemyMoveToPosition, EnemyAction>("EnemyMoveToPosition")
        .FIELDS(EnemyMoveToPosition, speed, finishEvent);

}  // namespace
