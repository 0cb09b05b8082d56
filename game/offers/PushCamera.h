// The close-up in which the hero shows what an offer has given him: wings that unfold, a new weapon, or his pet. Texts tell
// meanwhile what it is good for. It hangs on the hero; the clips of its own `ClipPlayer` move it.
#pragma once

#include "engine/base/Record.h"
#include "engine/base/Routine.h"
#include "engine/scene/Component.h"
#include "game/offers/PropSpawn.h"

class Camera;
class ClipPlayer;

// What a text announces. Attack and defence also show on the HUD afterwards.
struct PushPropText {
  PropSpawnType propType = PropSpawnType::血量;
  std::string text;

  static const Record description;
};

struct PushTextConfig {
  int textId = 0;        // its place among the texts, from 0 on
  float appearTime = 0;  // seconds after the first picture

  static const Record description;
};

class PushCamera final : public Component {
 public:
  static const Class description;

  // Set by the template. Clips and effects may be missing.
  Ref<Camera> cam;
  std::string wingPushAniName, weaponPushAniName, petPushAniName;
  std::vector<PushTextConfig> wingTextCfg, weaponTextCfg;
  std::vector<PushPropText> pushText;
  std::string groundEffectName, changeWeaponEffectName;
  Ref<Object> bgImg;  // behind the hero

  void ShowWeaponPushCamera(int weaponId);
  void ShowWingPushCamera(bool isWakeUp);  // true in the opening of a level, which goes on afterwards
  void ShowPetPushCamera();
  void PlayPetSelect();  // the clip of the pet calls it, and waits
  void HidePushCamera(bool isWakeUp);
  bool isOpen() const { return showPushCamera; }

  void ShowGroundEffect();
  void ShowChangeWeaponEffect();
  void DestroyEffect();

  void onCreated() override;

 private:
  void OpenPushCamera();
  void openStage();

  Routine filmWeapon(int weaponId);
  Routine filmWings(bool isWakeUp);
  Routine filmPet();
  Routine selectPet();

  Routine showWeapon(int weaponId);
  Routine showWings();
  Routine showPet();

  void film(const std::string& clip, const std::vector<PushTextConfig>& texts);
  bool isOver(std::string_view state) const;
  Routine showTexts(std::vector<PushTextConfig> texts);
  float announce(const PushPropText& text);

  Vec3 initPos{0};
  Quat initRot;
  Ref<ClipPlayer> camAni;
  int cullingMask = 0;
  bool showPushCamera = false;
  bool isAttack = false, isDefend = false;  // the texts have announced them
  Ref<Object> groundEffect, changeWeaponEffect;
  RoutineSlot m_filming, m_texts, m_selecting;
};
