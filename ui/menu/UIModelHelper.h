// Shows an item as a figure on a panel. So far it only stands there.
//
//   <object name="m_model" position="0 -150 0" rotation="0 180 0" scale="150"><UIModelHelper/></object>
//
// With `isHero` it is the role who fights.
#pragma once

#include "core/items/Item.h"
#include "engine/base/Callback.h"
#include "engine/scene/Object.h"

class UIModelHelper final : public Component {
 public:
  static const Class description;

  bool isHero = false;

  void init(int itemID, bool isTouch);
  void init(const std::shared_ptr<Item>& item, bool isTouch, bool isHightWeapon);  // none clears it
  void RefreshAnimation(bool /*isTouch*/) {}
  Ref<Object> getModel() const { return m_model; }

  // Nothing is played yet, so all of it is over at once.
  void PlayTreasureAnimation(const Callback<>& callback, bool /*isStop*/, bool /*isParticle*/) { callback(); }
  void PlayRoleUpgradeEffect() {}
  void playUpgradeAnimation() {}

  void onEnabled() override;
  void onDisabled() override { clear(); }

 private:
  void clear();

  std::shared_ptr<Item> m_item;
  Ref<Object> m_model;
};
