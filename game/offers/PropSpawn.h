// A prop on the road. It heals the hero who touches it, makes him stronger for a while, or offers him a weapon or wings.
//
//   PropSpawn::Drop(1, enemy, ground);                                      // jumps out of an enemy
//   if (auto offer = PropSpawn::Drop(PropSpawn::kWings, here, here)) offer->speakID = 12;
#pragma once

#include "engine/base/Record.h"
#include "engine/scene/Component.h"
#include "game/pickups/DropPath.h"

enum class PropSpawnType {
  血量,
  防御,
  攻击,
  怒气,
  武器,
  翅膀
};  // health, defence, attack, anger, weapon, wings
const Names& names(PropSpawnType);

// One thing that a prop does.
struct PropSpawnData {
  PropSpawnType type = PropSpawnType::血量;
  int num = 0;
  float duration = 0;  // seconds

  static const Record description;
};

class PropSpawn : public Component {
 public:
  static const Class description;

  static constexpr int kWeapon = 5, kWings = 6;  // the numbers of the offers in the pool

  // A hero who has the best weapon, or wears wings, is not offered any.
  static bool isOfUse(int spawnID);
  // Takes one out of the pool. None when there is no such prop.
  static Ref<PropSpawn> Drop(int spawnID, Vec3 from, Vec3 target);

  // Set by the template.
  int spawnID = 0;
  std::vector<PropSpawnData> propSpawnData;
  float gravity = 0, minHeight = 0, maxHeight = 0;  // of its jump out of an enemy
  std::vector<float> bounceHeight;

  int speakID = -1;   // the dialogue of an offer; -1 for none
  int weaponId = -1;  // what is offered

  void Init(Vec3 target);  // jumps to that point; an offer stays where it is
  void SetWeaponId(int weaponId);
  void PutAway();  // nobody gets it

  void onFrame() override;
  void onContactEnter(Collider& other) override { onContactStay(other); }
  void onContactStay(Collider& other) override;

 private:
  bool isOffer() const { return spawnID == kWeapon || spawnID == kWings; }
  void mark(const Ref<Object>& marker);
  void GetProp(Vec3 place);
  void WeaponPushCallBack(bool show);
  void WingPushCallBack(bool show);

  DropPath m_path;
  bool isBounce = false;  // it has landed, so the hero can touch it
  Ref<Object> m_marker;   // shows what is offered
};
