/*
 * Picks the target on entry, measures the way to it and passes the result to measure() of the
 * derived action, which decides what it means.
 */
#include "game/enemies/actions/fight/DistanceAction.h"

const Names& names(EnemyDistanceCheckType) {
  static const Names table(
      {{"距离检测", EnemyDistanceCheckType::距离检测}, {"向量检测", EnemyDistanceCheckType::向量检测}});
  return table;
}

const ActionClass DistanceAction::description =
    ActionClass::of<DistanceAction, EnemyAction>("DistanceAction")
        .FIELDS(DistanceAction, checkType, finishEvent, everyFrame);

void DistanceAction::onEnter() {
  m_target = target();
  measure(distance());
  if (!everyFrame) finish();
}

float DistanceAction::distance() const {
  // For a target 4 metres straight behind, 向量检测 gives -4 and 距离检测 gives 4.
  return checkType == EnemyDistanceCheckType::向量检测
             ? wayTo(*m_target)
             : ::distance(m_target->position(), owner().position());
}
