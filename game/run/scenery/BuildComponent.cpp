/*
 * Waits until the hero is near, fixes the direction and the end of the motion once, and then moves
 * or turns the object by the time that passes. A clip can be played along with it a single time.
 * showEffect opens this second phase and isMoveEnd closes it; both are cleared when the object is
 * switched off, so a piece from the pool starts over.
 */
#include "game/run/scenery/BuildComponent.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/hero/control/PlayerControl.h"

const Class BuildComponent::description =
    Class::of<BuildComponent>("BuildComponent")
        .FIELDS(BuildComponent, moveType, rotateType, animType, target, speed, acceration, activeDis, anim,
                animClip);

const Names& names(BuildComponent::AnimType) {
  static const Names table{
      {"无", BuildComponent::AnimType::无}, {"暂停后播放一次", BuildComponent::AnimType::暂停后播放一次}};
  return table;
}

void BuildComponent::Deserialize(const BuildComponentInfoData& info) {
  copyShared(*this, info);
}
void BuildComponent::Serialize(BuildComponentInfoData& info) const {
  copyShared(info, *this);
}

void BuildComponent::onEnabled() {
  isPlayAnim = false;
  if (animType != AnimType::暂停后播放一次 || !hasClip()) return;
  // Played from time 0 at speed 0, the clip stays on its first picture until playOnce gives it its
  // speed.
  ClipState clip = anim->state(animClip->name);
  clip.setTime(0);
  clip.setSpeed(0);
  anim->play(animClip->name);
}

void BuildComponent::onDisabled() {
  showEffect = isMoveEnd = false;
}

void BuildComponent::onFrame() {
  if (!showEffect) {
    if (isNear()) start();
    return;
  }
  if (isMoveEnd) return;
  float seconds = Clock::delta();
  if (moveType == MoveType::两点移动) move(seconds);
  // The speed is in radians per second and is turned into degrees here: a speed of pi gives half a
  // turn each second.
  if (moveType == MoveType::旋转)
    object().setLocalRotation(
        object().localRotation() * Quat::fromAxis(direction, speed * seconds * 180 / kPi));
  playOnce();
}

bool BuildComponent::isNear() const {
  const Ref<PlayerControl>& hero = PlayerControl::instance;
  if (!hero) return false;
  // Measures only along the hero's view, so the distance to the side does not count. A piece
  // behind him gives a negative value and also starts, unless activeDis is lower still.
  return glm::dot(hero->trans->forward(), object().position() - hero->trans->position()) <= activeDis;
}

void BuildComponent::start() {
  showEffect = true;
  if (moveType == MoveType::旋转) {
    direction = axisOf(rotateType, object());
  } else if (moveType == MoveType::两点移动) {
    direction = normalized(target);
    startSpeed = speed;
    // `target` is a way, not a place. The end is fixed in world space at the moment of the start.
    endPos = object().position() + target;
  }
}

void BuildComponent::move(float seconds) {
  // The way under constant acceleration. With a speed of 2, an acceleration of 4 and half a second
  // it is 1 + 0.5 = 1.5, and the speed is 4 afterwards.
  float way = startSpeed * seconds + acceration * seconds * seconds / 2;
  startSpeed += acceration * seconds;
  Vec3 next = object().position() + direction * way;
  // When the rest of the way no longer points forward, the end is reached or passed. The object is
  // then put exactly on it, so a long frame cannot carry it too far.
  isMoveEnd = glm::dot(direction, endPos - next) <= 0;
  object().setPosition(isMoveEnd ? endPos : next);
}

void BuildComponent::playOnce() {
  if (animType != AnimType::暂停后播放一次 || isPlayAnim) return;
  // Set even when there is no clip, so that the question is settled after the first frame.
  isPlayAnim = true;
  if (!hasClip()) return;
  ClipState clip = anim->state(animClip->name);
  clip.setSpeed(animClip->speed);
  clip.setWrapMode(WrapMode::Once);
  anim->play(animClip->name);
}

bool BuildComponent::hasClip() const {
  return anim && animClip && !animClip->name.empty();
}
