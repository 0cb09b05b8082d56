/*
 * Runs the linked parts of an obstacle as a sequence. `Deserialize` merges the record into the
 * links, and `Init`, which reads them, must follow it to put each part back into its first pose.
 * Once `IsTime` holds, the base class can begin: it calls `Play` for one link after the other and
 * waits for as many seconds as each answers.
 */
#include "game/obstacles/component/ObstacleChain.h"

#include "core/log/OstrunLog.h"
#include "engine/animation/ClipPlayer.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/obstacles/component/ObstacleComponentTestTool.h"

void ObstacleChain::Deserialize() {
  fill(m_obstacle.multiAnimList, m_original, m_obstacle.data.multiAnimList);
  for (const ObstacleChainLink& link : m_obstacle.multiAnimList)
    if (link.animTarget) link.animTarget->setLocalPosition(link.animTargetPos);
}

// Copies link by link up to the shorter list: with 5 own links and 3 tuned ones, the last two keep
// their values.
void ObstacleChain::CopyFrom(const ObstacleComponent& tuned) {
  m_obstacle.data.multiAnimTriggerData.SetData(tuned.data.multiAnimTriggerData);
  m_obstacle.data.multiAnimDef.SetData(tuned.data.multiAnimDef);
  std::vector<ObstacleChainLink>& own = m_obstacle.multiAnimList;
  for (std::size_t i = 0; i < std::min(own.size(), tuned.multiAnimList.size()); ++i)
    own[i].SetData(tuned.multiAnimList[i]);
}

// It comes from a pool, so its parts may have turned at an earlier place.
void ObstacleChain::Init() {
  // Tuned values go in first, since the loop below already uses the links' visibility and clip
  // names.
  if (ObstacleComponentTestTool::CheckItem(m_obstacle))
    CopyFrom(*ObstacleComponentTestTool::instace->GetTarget());
  const std::vector<ObstacleChainLink>& links = m_obstacle.multiAnimList;
  // Drops moves left from an earlier place, which would otherwise go on shifting the parts reset
  // below.
  Rest();
  bool isFirstTime = m_rotations.empty();
  for (std::size_t i = 0; i < links.size(); ++i) {
    const Ref<Object>& target = links[i].animTarget;
    // Stored on the first call only, before the sequence has turned anything. A link without a
    // target gets an entry too, so that both lists keep the same index.
    if (isFirstTime) m_rotations.push_back(target ? target->localRotation() : Quat::none());
    if (!target) continue;
    target->setLocalRotation(m_rotations[i]);
    target->setActive(links[i].defShow);
    Ref<ClipPlayer> anim = AnimOf(links[i]);
    if (!anim) continue;
    ClipState clip = links[i].animName.empty() ? anim->defaultState() : anim->state(links[i].animName);
    clip.setTime(0);
    anim->pose(clip.name());
  }
}

bool ObstacleChain::IsTime() const {
  return m_obstacle.IsHeroComing(m_obstacle.data.multiAnimTriggerData.activeTime);
}

std::size_t ObstacleChain::Count() const {
  return m_obstacle.multiAnimList.size();
}

// The pause counts only for a part that is shown and names a clip. Otherwise the answer is 0, and
// the next link follows at once, even if this one has just begun to move.
float ObstacleChain::Play(std::size_t index) {
  const ObstacleChainLink& link = m_obstacle.multiAnimList[index];
  if (!link.animTarget) return 0;
  link.animTarget->setActive(link.activeShow);
  if (!link.activeShow) return 0;
  if (link.isMove || link.isRot) MovePart(link);
  if (link.animName.empty()) return 0;
  PlayClip(index);
  return link.nextTime;
}

// The link must have a target, which `Play` has checked.
void ObstacleChain::PlayClip(std::size_t index) {
  const ObstacleChainLink& link = m_obstacle.multiAnimList[index];
  Ref<ClipPlayer> anim = AnimOf(link);
  if (!anim) return OstrunLog::Log("找不到动画", index, link.animTarget->name());
  anim->state(link.animName).setSpeed(link.speed);
  anim->state(link.animName).setTime(0);
  anim->play(link.animName);
}

void ObstacleChain::MovePart(const ObstacleChainLink& link) {
  ObstacleMultAnimMoveVO part;
  part.SetTrans(link.animTarget);
  if (link.isMove) part.SetPosMove(link.moveVec, link.moveTime);
  if (link.isRot) part.SetRotMove(link.rotVec, link.rotTime);
  Move(part);
}

Ref<ClipPlayer> ObstacleChain::AnimOf(const ObstacleChainLink& link) {
  return link.anim ? link.anim : link.animTarget->getBelow<ClipPlayer>();
}
