// The ships for the fishing contest, a page for each. At the first visit a board explains what they are for.
#pragma once

#include "engine/animation/Motion.h"
#include "ui/gear/panels/GearPage.h"

class ButtonPayConfig;
class Text;
struct ShipConfig;

class UIShip final : public GearPage {
 public:
  static const Class description;
  static constexpr const char* Name = "UIShip";

  static void Show();

  std::vector<int> pages() const override;
  Thing thingOn(int page) const override;
  int firstPage() const override;  // the ship that the player steers
  void Refresh(bool isModel) override;

  void OnClickUnlockUpgrade();
  void OnClickStarGame();
  void OnClickFish();
  void OnClickOpenUrl();
  void OnClickDescription();
  void OnClickKnow();

  // Set by the layout.
  int m_coinCost = 500;  // the coins that a contest begins with
  Ref<ButtonPayConfig> m_buttonUnlock;
  std::string m_stringUnlock = "购 买", m_stringUpgrade = "升 级", m_stringUpgradeMax = "已满级";
  std::vector<Ref<Text>> m_listProperty;
  Ref<Object> m_objectDescription, m_objectIconDescirption, m_objectIconShip;
  Ref<Object> m_covered;        // by the description
  float m_intervalIcon = 0.4f;  // seconds that the icon takes from the board to its place

  void onEnabled() override;

 private:
  std::shared_ptr<ShipConfig> ship() const;
  void askToBuy();
  void StartGame();
  void explain(bool isExplaining);

  Motion m_flight;  // of the icon
};
