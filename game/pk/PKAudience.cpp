/*
 * Gives a spectator one random weapon, lets it react to events through animation triggers and
 * turns it to the camera in each frame. If its role is one of the two fighters, it switches itself
 * off when enabled. Its depth is read once at creation, before `onFrame` starts to overwrite it.
 */
#include "game/pk/PKAudience.h"

#include "core/events/GameEventDispatcher.h"
#include "engine/animation/Animator.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "game/run/control/GameControl.h"

const Class PKAudience::description =
    Class::of<PKAudience>("PKAudience").FIELDS(PKAudience, weapons, anim, RoleID);

void PKAudience::onCreated() {
  ShowRandomWeapon();
  oriSize_Z = object().localScale().z;
  if (anim) anim->setTrigger("StandTrigger");
}

void PKAudience::ShowRandomWeapon() {
  if (weapons.empty()) return;
  int chosen = Random::range(0, int(weapons.size()));
  for (int i = 0; i < std::ssize(weapons); ++i)
    if (weapons[i]) weapons[i]->setActive(i == chosen);
}

void PKAudience::onEnabled() {
  GameEventDispatcher::listen<PKAudienceEvent>(*this, &PKAudience::OnAudienceMotion);
  const auto& control = GameControl::instance;
  if (control && (RoleID == control->playerId || RoleID == control->PKAIID)) object().setActive(false);
}

void PKAudience::OnAudienceMotion(const PKAudienceEvent& evt) {
  if (!anim) return;
  if (evt.motion == PKAudienceEvent::欢呼) anim->setTrigger("GoodTrigger");
  if (evt.motion == PKAudienceEvent::失望) anim->setTrigger("BadTrigger");
}

// Its right side looks into the camera; it is so thin that it has no other.
void PKAudience::onFrame() {
  const auto& control = GameControl::instance;
  if (!control || !control->PKAudienceCameraTrans) return;
  const Object& camera = *control->PKAudienceCameraTrans;
  Vec3 place = object().position(), eye = camera.position();
  // The camera is taken at the figure's own height, so the figure turns about the vertical axis
  // and does not tilt.
  Vec3 way = normalized(Vec3(eye.x, place.y, eye.z) - place);
  object().setRotation(Quat::looking(cross(way, kUp)));
  Vec3 scale = object().localScale();
  // Starts from the stored depth, as scaling the present one would add up from frame to frame. A
  // level camera looking straight at it gives a factor of 1, one turned 60 degrees aside 0.5.
  object().setLocalScale({scale.x, scale.y, oriSize_Z * dot(camera.forward(), -way)});
}
