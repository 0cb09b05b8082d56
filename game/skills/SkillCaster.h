// Somebody who casts skills, and the place where he does: in a run the hero, elsewhere whoever derives from this. A skill asks
// him for all that differs between them, so it touches nothing else.
//
//   Ref<SkillBase> skill = SkillBase::create(TypeSkill::箭雨, record, *this, false);   // this caster
//   if (skill) skill->initSkill();
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class Camera;
class CameraColorEffect;
class ShakeEffect;
class SkillBase;

class SkillCaster : public Component {
 public:
  static const Class description;

  // ---- He
  virtual Object& body() const = 0;  // mirrored when he faces left
  virtual void turn(bool toLeft);
  virtual void gatherStrength() {}                   // only some skills need it
  virtual void perform(const SkillBase& skill) = 0;  // he plays its `m_animationID`, or his pet does
  virtual void performPart(int /*index*/) {}         // of a skill that has several

  // ---- The place
  virtual bool isInDuel() const { return false; }  // where some skills have templates of their own
  virtual Ref<Camera> camera() const = 0;          // films him
  virtual void setCameraEnabled(bool isEnabled) = 0;
  virtual Ref<ShakeEffect> shakeEffect() const;
  virtual Ref<CameraColorEffect> colorEffect() const;
  virtual int flashLayers(bool showsCaster) const;       // that a flash shows
  virtual void onFlash(bool /*showsCaster*/) {}          // it begins
  virtual void takeCamera(Camera& /*ofSkill*/) const {}  // a skill brings one of its own
  virtual Ref<Object> parentOfPieces() const;            // none: they stand in the scene

  // ---- Time
  virtual bool isInRun() const { return false; }  // its skills pause and end with the run
  virtual void onBegin(SkillBase& /*skill*/) {}
  virtual void onWork(const SkillBase& /*skill*/) {}  // its wait is over
  virtual void onEnd(SkillBase& /*skill*/) {}         // also when something has broken it off

  // ---- Whom he fights: nobody, unless he says so
  virtual Ref<Component> opponentAt(const Object& /*touched*/) const { return nullptr; }
  virtual void hurt(Component& /*opponent*/, const Ref<SkillBase>& /*skill*/, Object& /*piece*/,
                    bool /*isLastAttack*/) {}
  virtual void hurtAround(const Ref<SkillBase>& /*skill*/, Object& /*piece*/, Vec3 /*point*/,
                          float /*distance*/, bool /*isLastAttack*/) {}
};
