// What the actions that measure the way to the hero have in common.
#pragma once

#include "engine/base/Names.h"
#include "game/enemies/actions/EnemyAction.h"

enum class EnemyDistanceCheckType { 距离检测, 向量检测 };  // as the crow flies, ahead of the enemy
const Names& names(EnemyDistanceCheckType);

class DistanceAction : public EnemyAction {
 public:
  static const ActionClass description;
  void onEnter() override;
  void onFrame() override { measure(distance()); }

 protected:
  virtual void measure(float distance) = 0;

  EnemyDistanceCheckType checkType = EnemyDistanceCheckType::距离检测;
  GraphEvent finishEvent;
  Bound<bool> everyFrame{true};

 private:
  float distance() const;
  Ref<Object> m_target;
};
