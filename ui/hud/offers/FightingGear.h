// What the player fights with. Each of it can be offered to him. All but the role may be missing.
#pragma once

#include <memory>

struct EquipmentConfig;
struct GoldenSkinConfig;
struct PetAnimalConfigs;
struct RoleAttr;
struct WingConfig;

struct FightingGear {
  FightingGear();
  bool isBeginner() const;  // the first role on his first level

  std::shared_ptr<RoleAttr> role;
  std::shared_ptr<EquipmentConfig> weapon;
  std::shared_ptr<WingConfig> wing;
  std::shared_ptr<PetAnimalConfigs> pet;
  std::shared_ptr<GoldenSkinConfig> armour;
};
