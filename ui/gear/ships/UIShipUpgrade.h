// Makes a ship stronger: its four bonuses now and on the next level. In a fishing contest that is paid with the coins of the
// contest.
#pragma once

#include "ui/gear/panels/GearPanel.h"

class Text;
struct ShipConfig;

class UIShipUpgrade final : public GearPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "UIShipUpgrade";

  static void Show(std::shared_ptr<ShipConfig> ship, Callback<> closed);

  Thing thing() const override;
  void Refresh(bool isModel) override;
  void buy(const Thing& thing, DealReason reason) override;

  // Set by the layout: the four bonuses now, then the four on the next level.
  std::vector<Ref<Text>> m_listTextProperty;

 private:
  void payWithCatch(int seen = 0);  // the price to which he has agreed, if he was asked

  std::shared_ptr<ShipConfig> m_shipConfig;
};
