// Builds the hero at the start of a run: his model, his gear, and his pet. The blackboard says who he is.
#pragma once

#include "engine/base/Callback.h"
#include "engine/scene/Component.h"

class Healthy;

class ShipsControl final : public Component {
 public:
  static const Class description;

  // Set by the scene.
  Ref<Healthy> healthy;
  Ref<Object> PlayerContainer, PetContainer;
  Ref<Object> shadowObj;

  Ref<Object> Player, Pet;  // the models; none before the run has begun
  bool isHavePet = false, isHaveDriver = false;
  int playerId = -1;              // the role, from 0 on
  int petId = -1, driverId = -1;  // from 0 on; -1 for none
  int weaponId = -1, skinId = -1, bagId = -1;

  void Init(const Callback<>& callback);  // called as soon as the hero exists
  void initShips();
  void createPet();
  void initPet();  // it looks and fights as its level says
  void ResurrectionRefresh();
  void dress();  // weapon, armour and wings
  void UpgradeRoleInGame() { initShips(); }
  void hideShadow();
  void showShadow();

 private:
  void readLoadout();
  void createPlayer();
  void initModel(Object& body);

  Callback<> m_initialized;
};
