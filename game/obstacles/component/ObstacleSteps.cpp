#include "game/obstacles/component/ObstacleSteps.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/base/Clock.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/obstacles/movers/ObstacleMoreMoveVO.h"

ObstacleSteps::ObstacleSteps(ObstacleComponent& obstacle) : m_obstacle(obstacle) {}
ObstacleSteps::~ObstacleSteps() = default;

void ObstacleSteps::Deserialize() {
  std::vector<ObstacleStep>& own = m_obstacle.moreDataList;
  const std::vector<ObstacleMoreData>& stored = m_obstacle.data.moreDataList;
  for (std::size_t i = 0; i < std::min(own.size(), stored.size()); ++i) own[i].SetData(stored[i]);
}

void ObstacleSteps::Init() {
  m_moreDataMoveList.clear();
  m_moreDataActiveTime = 0;
  m_moreDataInd = m_obstacle.moreDataList.size();
  for (const ObstacleStep& step : m_obstacle.moreDataList)
    if (step.state == ObstacleMoreState::初始化) Apply(step);
}

bool ObstacleSteps::IsTime() const {
  return m_moreDataActiveTime <= 0 || m_obstacle.IsHeroComing(m_moreDataActiveTime);
}

void ObstacleSteps::Begin() {
  m_moreDataInd = 0;
  m_moreGapTime = 0;
  PlayNext();
}

void ObstacleSteps::Update() {
  for (auto& move : m_moreDataMoveList) move->Update(Clock::delta());
  std::erase_if(m_moreDataMoveList, [](const auto& move) { return move->IsComplete(); });
  m_moreGapTime -= Clock::delta();
  PlayNext();
}

void ObstacleSteps::PlayNext() {
  const std::vector<ObstacleStep>& steps = m_obstacle.moreDataList;
  for (; m_moreDataInd < steps.size() && m_moreGapTime <= 0; ++m_moreDataInd) {
    const ObstacleStep& step = steps[m_moreDataInd];
    if (step.state != ObstacleMoreState::激活) continue;
    Apply(step);
    m_moreGapTime = step.gapTime;
  }
}

void ObstacleSteps::Apply(const ObstacleStep& step) {
  if (!step.target) return;
  Object& target = *step.target;
  bool isItself = &target == &m_obstacle.object();
  switch (step.type) {
    case ObstacleMoreItemType::显示:
    case ObstacleMoreItemType::隐藏:
      return isItself ? ApplyToItself(step) : target.setActive(step.type == ObstacleMoreItemType::显示);
    case ObstacleMoreItemType::移动:
      m_moreDataMoveList.push_back(std::make_unique<ObstacleMoreMovePosVO>(target, step.Vec, step.time));
      return;
    case ObstacleMoreItemType::旋转:
      m_moreDataMoveList.push_back(std::make_unique<ObstacleMoreMoveRotVO>(target, step.Vec, step.time));
      return;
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
