// A piece of a skill that hits. It can fly to a point, hit late, or hit again and again whoever stands in it.
//
//   collider->initSkill(1, 0, target, {*this, [this] { explode(); }});   // there after a second
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class Collider;
class SkillBase;
class SkillCaster;

class SkillCollider final : public Component {
 public:
  static const Class description;

  enum class TypeShake { None, Awake, MoveComplete, ColliderEnenemy, All };  // it sets out, arrives, or hits

  // ---- Set by the template. Times are seconds.
  TypeShake m_typeCollider = TypeShake::None;  // when the screen shakes
  float m_FshakeDuration = 0, m_FshakeRate = 0, m_FshakeShakeStrength = 0;
  TypeShake m_typeColor = TypeShake::None;  // when it flashes
  float m_FcolorDuration = 0, m_FcolorDela1 = 0, m_FcolorDela2 = 0;
  Rgba m_colorBackground;
  std::vector<Ref<Collider>> m_collider;  // its volumes; the ones on its own object need not be named
  float m_delay = 0;                      // from a touch to its hit
  bool m_isContinue = false;              // its volumes go on and off
  float m_FdelaCollider = 0.1f, m_FdelaColliderDisable = 0.5f;

  // Every object of a skill belongs to it from the moment when it leaves the pool.
  static void initSkillBase(Object& object, SkillBase& skill, bool isLastAttack);

  // Flies to `end`. Speeds are ways a second: with 1 it is there after a second. Without a callback it ends there.
  void initSkill(float speed, float acceleration, Vec3 end, const Callback<>& arrived = {});
  // Then it goes half round the centre, in degrees a second, and back to where it came from.
  void initSkill(float speed, float acceleration, Vec3 end, Vec3 centre, float rotateSpeed,
                 float rotateSpeedAdd);

  bool isLastTrigger = false;  // what it hits now is thrown away, if it carries the last attack
  void touch(Collider& other);

  void onContactEnter(Collider& other) override { touch(other); }
  void onEnabled() override;
  void onDisabled() override;

 private:
  void setOut(float speed, float acceleration, Vec3 end);
  Routine travel();
  Routine circle();
  Routine blink();
  Routine hitLater(Ref<Component> opponent);
  void hit(Component& opponent, bool isLast);
  void initCollider(TypeShake moment);
  void SetColliderEnable(bool isEnabled);
  bool m_isRun() const;
  bool isServing() const;  // false for what is left of a skill when somebody else casts it
  void leave();

  Ref<SkillBase> m_skillbase;
  Ref<SkillCaster> m_caster;
  bool isLastAttack = false;
  float m_Fspeed = 0, m_FspeedAdd = 0;
  Vec3 m_vec3Start{0}, m_vec3Final{0};
  Callback<> m_callback;
  bool m_isCircling = false;
  Vec3 m_vec3Center{0};
  float m_FrotateSpeed = 0, m_FrotateSpeedAdd = 0;
  std::vector<Ref<Component>> m_listEnemy;  // their hits are on the way; one entry for each touch
  RoutineSlot m_moving, m_blinking;
};
