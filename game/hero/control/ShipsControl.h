// Builds the hero at the start of a run: his model, his gear, and his pet.
#pragma once

#include "engine/base/Callback.h"
#include "engine/scene/Component.h"

class Healthy;

class ShipsControl final : public Component {
 public:
  static const Class description;

  Ref<Healthy> healthy;
  int playerId = -1, petId = -1, driverId = -1, weaponId = -1, skinId = -1, bagId = -1;
  bool isHavePet = false;

  void Init(const Callback<>& callback) { callback(); }  // called as soon as the hero exists
  void initShips() {}
  void createPet() {}
  void ResurrectionRefresh() {}
};
