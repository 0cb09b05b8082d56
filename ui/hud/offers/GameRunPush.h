// Lends the hero a pet, a weapon or wings for the rest of the run. Whoever asks for it hears true when the hero has it.
#pragma once

#include <memory>

#include "engine/base/Callback.h"
#include "engine/base/Global.h"
#include "engine/math/Math.h"
#include "engine/scene/Object.h"

class UIModelHelper;
struct PetAnimalConfigs;

class GameRunPush final : public Component {
 public:
  static const Class description;

  Ref<UIModelHelper> m_model;
  float m_Fduration = 0.8f, m_Fdelay = 0.2f;  // of the wings' flight to the hero, and before it

  void init() { Hide(); }
  void Hide() { object().setActive(false); }

  static std::shared_ptr<PetAnimalConfigs> getPushPet();  // the player's own, or that of the role
  static bool initPetData();  // it comes along; false when it cannot become better
  static void dropPetData();  // the player does not take it

  void ShowPet(const Callback<bool>& callback, Vec3 position);
  void ShowEquipment(const Callback<bool>& callback, Vec3 position);
  void ShowWingCollider(const Callback<bool>& callback, Vec3 position);

  // In three steps: all else disappears, the wings are there, and they fly to that point of the screen.
  void ShowWing(const Callback<bool>& callback, Vec3 position, const Callback<>& callbackWingShow);
  void ShowWingModel();
  void ShowWingMove();

  void onCreated() override;

 private:
  static void tryPet(int item);
  void initPush(const Callback<bool>& callback);
  void pushEndPet();
  void pushEnd();

  static inline Global<int> s_triedBefore{-1};  // instead of the pet

  Callback<bool> m_callback;
  Vec3 m_vec3StartModel{0}, m_vec3Final{0};
};
