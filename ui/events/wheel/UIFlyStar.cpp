/*
 * Moves and scales its object, then destroys it on arrival. SetParams has to come before the
 * object is enabled, because onEnabled starts both motions from the fields as they are then.
 */
#include "ui/events/wheel/UIFlyStar.h"

#include "engine/animation/Motion.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class UIFlyStar::description = Class::of<UIFlyStar>("UIFlyStar");

void UIFlyStar::SetParams(Vec3 postion, Ease type, float time, float delayTime, Vec3 Scale) {
  targetposition = postion;
  moveType = type;
  movetime = time;
  delay = delayTime;
  changescale = Scale;
}

void UIFlyStar::onEnabled() {
  Motion::moveInWorld(object(), targetposition, movetime).delay(delay).ease(moveType).onDone(*this, [this] {
    AnimationEnd();
  });
  Motion::scale(object(), changescale, movetime);
}

void UIFlyStar::AnimationEnd() {
  object().destroy();
}
