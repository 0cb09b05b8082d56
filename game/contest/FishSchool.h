// All fish of the lake. Some are always in sight, and now and then a shoal comes by.
#pragma once

#include "core/pools/ObjectPool.h"
#include "engine/base/Record.h"
#include "ui/events/fish/FishManager.h"

class LakeFish;

// How a kind of fish lives in the lake.
struct SwimmingKind {
  static const Record description;
  int fish = 0;   // its `fishID`
  int share = 0;  // so many of a hundred fish are of this kind
  float size = 1;
  Vec2 speed{1, 2}, height{1, 4};  // the least and the most
};

class FishSchool final : public Component {
 public:
  static const Class description;

  // Set by the layout.
  std::vector<SwimmingKind> m_kinds;
  int m_inSight = 8;
  int m_leader = 2, m_follower = 1, m_followers = 9;  // of a shoal: kinds, and how many follow

  void begin();                 // the lake is full at once
  void advance(float seconds);  // all of them
  void sendShoal();

  Ref<LakeFish> at(Vec3 place, float margin) const;  // the nearest one there, or none
  const std::vector<Ref<LakeFish>>& fish() const { return m_fish; }

  void onCreated() override;

 private:
  const SwimmingKind& drawKind() const;
  const SwimmingKind& kindOf(int fish) const;
  void add(const SwimmingKind& kind, Vec3 from, float speed, bool isInShoal);
  void addSingle(bool isAnywhere);
  Ref<LakeFish> make(int kind);
  float halfWidth() const;  // of what can be seen, and a little more

  std::map<int, ModelGamePoor> m_models;
  ObjectPool<int> m_resting;
  std::vector<Ref<LakeFish>> m_fish;
  float m_pause = 0;  // seconds until the next one may come
};
