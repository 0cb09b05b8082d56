// Somebody in the crowd of a duel: a flat figure that always turns to the camera. It cheers when the opponent is thrown into the air,
// and moans when the hero is.
#pragma once

#include "core/events/GameEvent.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class Animator;

struct PKAudienceEvent : GameEvent {
  static constexpr const char* Tag = "PKAudienceEvent";
  enum AudienceMotion { 欢呼, 失望 };  // cheers; is disappointed
  explicit PKAudienceEvent(AudienceMotion motion) : GameEvent(Tag), motion(motion) {}
  AudienceMotion motion;
};

class PKAudience final : public Component {
 public:
  static const Class description;

  // Set by the scene.
  std::vector<Ref<Object>> weapons;  // holds one of these
  Ref<Animator> anim;
  int RoleID = -1;  // the role that it looks like; it is not there when he fights himself

  void onCreated() override;
  void onEnabled() override;
  void onFrame() override;

 private:
  void ShowRandomWeapon();
  void OnAudienceMotion(const PKAudienceEvent& evt);

  float oriSize_Z = 1;
};
