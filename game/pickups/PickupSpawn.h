// A coin, diamond, stone or fruit that the hero can collect. An enemy or a reward box throws it onto the road, where it
// bounces, or it lies there as a member of a `PickupSpawnGroup`.
//
//   Ref<Object> coin = SpawnManager::instance->GetSpawnObject(SpawnType::收集物, 1);
//   coin->setPosition(box);
//   coin->setActive(true);
//   coin->get<PickupSpawn>()->InitLostItemAttribute();
//   coin->get<PickupSpawn>()->Init(target, angle);
#pragma once

#include "engine/base/Record.h"
#include "engine/scene/Component.h"
#include "game/pickups/DropPath.h"

// What it is worth.
struct PickupData {
  int type = 2;  // the item: 1 for diamonds, 2 for coins
  int num = 0;

  static const Record description;
};

class PickupSpawn : public Component {
 public:
  static const Class description;

  int spawnID = 0;  // its number in the pool, counted from 1
  PickupData pickupData;
  float gravity = 0, minHeight = 0, maxHeight = 0;  // of its jump out of an enemy
  std::vector<float> bounceHeight;                  // one for each time that it bounces
  bool autoPickup = true;                           // it collects itself when it has lain for a while
  Ref<Object> model, bombEffect, flyEffect;         // each may be none

  // How it jumps: as its template says, or as a reward box wants it. To be called before `Init`.
  void InitLostItemAttribute();
  void InitRewardItemAttribute(float minHeight, float maxHeight, float gravity);

  void Init(Vec3 target, float angle);  // throws it to that point, but always onto the hero's lane
  void Place();                         // it waits where it is for the hero
  void AutoPickup(float delay);         // collects it after so many seconds
  void DestroySelf(bool showUI);        // collects it now

  void onFrame() override;
  void onContactEnter(Collider& other) override { onContactStay(other); }
  void onContactStay(Collider& other) override;

 private:
  enum class State { None, Flying, Bouncing, Resting, Placed };

  void Renew(State state);
  void Fly();
  void Rest();

  State m_curState = State::None;
  float m_height = 0, m_curGravity = 0;
  DropPath m_path;
  float m_restTime = 0;                    // seconds for which it has lain still
  std::optional<float> m_autoPickupDelay;  // seconds that are left
};
