// A small stage far above the scene, on which a role or a pet shows what he can do: his blows, or a skill. Its camera films it
// for the panels, which reach it through `UIInterface`.
//
//   PreviewScenes::stage().initRoleSkill(role, 2, true, skillID, false);
//
// Roles and pets are numbers from 0 on, weapons 1 to 3.
#pragma once

#include "engine/base/Record.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Object.h"
#include "game/skills/SkillCaster.h"

class ModelControl;
class PetModelController;
class PlayerModelController;

struct PositionInfo {
  static const Record description;
  Vec3 localPosition{0};
};

class PreviewScenes final : public SkillCaster {
 public:
  static const Class description;
  static inline Singleton<PreviewScenes> instance;

  static void Show(bool isShow);
  static void DestroyScenes();
  static PreviewScenes& stage();  // made and shown when there is none

  // These begin to play, and the others wait for `RefreshPreviews`.
  void initRoleSkill(int roleID, int equipmentID, bool isWing, int skillID, bool isGoldDress);
  void initPetSkill(int petID, int skillID);
  void initRole(int roleID, int equipmentID, bool isWing, int skillID, bool isGoldDress);
  void initRoleBattle(int roleID, int equipmentID, bool isWing, bool isGoldDress);
  void initPet(int petID, int skillID);
  void SetLoop(bool isLoop) { m_isLoop = isLoop; }

  void Refresh();
  void RefreshModel();
  void RefreshPreviews();
  bool isPlaying() const { return m_playing.isRunning(); }

  // ---- Set by the template. Where they stand: for each kind of skill, for the blows of each role, for each pet. The last
  // place is also that of all who have none.
  std::vector<PositionInfo> m_positionRole, m_postionRoleBattle, m_positionPet;
  Ref<Object> m_transformContainerRole, m_transformContainerPet;
  Ref<Object> m_transformSkillParent;  // holds all that a skill shows
  Ref<Camera> m_camera;
  Ref<ShakeEffect> m_cameraShakeEffect;
  Ref<CameraColorEffect> m_cameraColorEffect;
  // Seconds: before the first skill, after each one; before the first blow, after each chain of them.
  float m_FdelayStart = 0, m_Fdela = 0, m_FdelayStartBatter = 0, m_FdelaBatter = 0;

  // ---- As a caster
  Object& body() const override { return *m_objectModelRole; }
  void gatherStrength() override;
  void perform(const SkillBase& skill) override;
  void performPart(int index) override;
  Ref<Camera> camera() const override { return m_camera; }
  void setCameraEnabled(bool isEnabled) override;
  void takeCamera(Camera& ofSkill) const override;
  Ref<ShakeEffect> shakeEffect() const override { return m_cameraShakeEffect; }
  Ref<CameraColorEffect> colorEffect() const override { return m_cameraColorEffect; }
  Ref<Object> parentOfPieces() const override { return m_transformSkillParent; }

  void onCreated() override { instance = this; }

 private:
  static constexpr int kNone = -1;

  void prepare();
  void clearSkill();
  void show(int roleID, int equipmentID, bool isWing, bool isGoldDress, int petID, int skillID);
  void refreshRole();
  void refreshPet();
  void stand();
  Routine playCombo();
  Routine playSkill();
  void playEffect(const std::string& name) const;

  int m_roleID = kNone, m_equipmentID = kNone, m_petID = kNone;
  int m_skillID = kNone, m_skillType = kNone;  // none: he strikes
  bool m_isWing = false, m_isGoldDress = false, m_isLoop = true;
  int attackGroundId = 0;  // which of his chains comes next, 0 or 1

  Ref<Object> m_objectModelRole, m_objectModelPet;
  Ref<PlayerModelController> m_modelControlRole;
  Ref<PetModelController> m_modelControlPet;
  Ref<ModelControl> m_modelControl;
  Ref<SkillBase> m_skill;
  RoutineSlot m_playing;
};
