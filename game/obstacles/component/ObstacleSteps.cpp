/*
 * Carries out the steps of one obstacle. Init applies those marked 初始化 together, and the sequence
 * plays those marked 激活 by index; both ways lead to Apply, which acts on the target of the step.
 */
#include "game/obstacles/component/ObstacleSteps.h"

#include "engine/animation/ClipPlayer.h"
#include "game/obstacles/ObstacleComponent.h"

void ObstacleSteps::Deserialize() {
  fill(m_obstacle.moreDataList, m_original, m_obstacle.data.moreDataList);
}

void ObstacleSteps::Init() {
  Rest();
  // Cleared before the loop, because a step in it that shows the obstacle itself may set the time
  // again.
  m_moreDataActiveTime = 0;
  for (const ObstacleStep& step : m_obstacle.moreDataList)
    if (step.state == ObstacleMoreState::初始化) Apply(step);
}

bool ObstacleSteps::IsTime() const {
  return m_moreDataActiveTime <= 0 || m_obstacle.IsHeroComing(m_moreDataActiveTime);
}

std::size_t ObstacleSteps::Count() const {
  return m_obstacle.moreDataList.size();
}

// The result is the gap after this step. A step of another state gives 0 and changes nothing, so
// every index still matches the list.
float ObstacleSteps::Play(std::size_t index) {
  const ObstacleStep& step = m_obstacle.moreDataList[index];
  if (step.state != ObstacleMoreState::激活) return 0;
  Apply(step);
  return step.gapTime;
}

void ObstacleSteps::Apply(const ObstacleStep& step) {
  // A step without a target is passed over, though Play still returns its gap.
  if (!step.target) return;
  Object& target = *step.target;
  bool isItself = &target == &m_obstacle.object();
  switch (step.type) {
    case ObstacleMoreItemType::显示:
    case ObstacleMoreItemType::隐藏:
      return isItself ? ApplyToItself(step) : target.setActive(step.type == ObstacleMoreItemType::显示);
    case ObstacleMoreItemType::移动:
      return Move(ObstacleMoreMovePosVO(target, step.Vec, step.time));
    case ObstacleMoreItemType::旋转:
      return Move(ObstacleMoreMoveRotVO(target, step.Vec, step.time));
    case ObstacleMoreItemType::动画:
      if (auto anim = target.get<ClipPlayer>()) anim->play(step.str);
  }
}

// To show the obstacle itself means when it begins, and to hide it means that it waits for the hero again.
void ObstacleSteps::ApplyToItself(const ObstacleStep& step) {
  if (step.type == ObstacleMoreItemType::显示)
    m_moreDataActiveTime = step.time;
  else
    m_obstacle.Enabled(false);
}
