// A ship that brings free coins.
//
//   <copy of="UI/Widgets/GiftShip" position="300 120"/>
#pragma once

#include "engine/base/Record.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class Text;

// On a map it can lie where the player is: between two levels.
struct ShipPoint {
  static const Record description;
  Vec3 m_fromPosition{0}, m_toPosition{0};
  int m_minLevel = 0, m_maxLevel = 0;
};

class ButtonShipUI final : public Component {
 public:
  static const Class description;
  static inline Singleton<ButtonShipUI> instance;

  void onClickButton();

  std::vector<ShipPoint> m_listShip;
  Ref<Text> m_labelTime;

  void onCreated() override { instance = this; }
  void onEnabled() override;

 private:
  void place();
  Routine refresh();
  bool showCoins() const;  // or the wait for them; true when the player can claim them
};
