// The model of a rider. It lies on the holder of the model; menus and the clips of the model call its operations by name.
#pragma once

#include "engine/audio/Sound.h"
#include "engine/base/Asset.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class AnimatorControl;
class PlayerControl;

class DriverModelController final : public Component {
 public:
  static const Class description;

  void Init(int driverId);                          // from 0 on
  void init(const Ref<PlayerControl>& playerCtrl);  // without one: the hero's
  void getAnimatorCtrl();
  void AutoFit();
  void setPetId(int id) { driverId = id; }

  // Called by the clips. During its skill it is larger.
  void onSkillStartAniStart();
  void onSkillStartAniOver() { playNormalParticle(); }
  void onSkillEnd() { isSkilling = false; }
  void onSkillEndAniStart();
  void onSkillEndAniOver();

  void playSkillParticle() { showParticles(false, true); }
  void playNormalParticle() { showParticles(true, false); }
  void stopAllParticle() { showParticles(false, false); }

  // Menus say these to every model; a rider has no answer.
  void playPetRollAroundPlayer() {}
  void startDriver() {}
  void UpdateSkin(int /*level*/) {}
  void updatePetDress() {}
  void playIdleAni(int /*number*/) {}
  void PlaySelectAnima() {}
  void PlayUpgradeAnima() {}

  Ref<PlayerControl> playerCtrl;
  Ref<AnimatorControl> aniControl;  // none before `init`
  Ref<Object> modelObject;          // what moves; without one the first child
  Vec3 originalPos{0};              // of the holder
  Ref<Object> playerDriverBoneTrans, normalParticle, skillParticle;
  std::string driverBoneName = "driverBone", normalParticleName = "lizi_pettrail",
              skillParticleName = "trail_pet2";
  Asset<Sound> skillAudio;
  int driverId = -1;
  Vec3 driverOriginalVec{0};  // the scale of the parent, before any skill
  bool isSkilling = false;

  void onCreated() override;

 private:
  void takeParentScale();
  void showParticles(bool isNormal, bool isSkill) const;
};
