// Offers one thing that helps, on a panel about something else: a role, weapon, backpack or companion that the player lacks or can
// make stronger. It stays until it cannot get any better.
#pragma once

#include "core/events/ItemEvents.h"
#include "core/items/IPayData.h"
#include "engine/scene/Object.h"
#include "ui/shop/pay/PayPosCustom.h"

class ButtonPayConfig;
class IptvPanel;
class Text;
class UILevelStar;
class UIModelHelper;
struct NextStep;

class UIPushHelper final : public Component {
 public:
  static const Class description;
  using Thing = std::shared_ptr<IPayData>;

  void init();  // chooses another thing
  Thing getData() const;
  void Refresh();
  void RefreshModel();
  void RefreshProperty();
  void RefreshButton();
  void OnClickUnlockAndQuickUpgrade();

  Thing m_data;

  // Set by the layout.
  PayPosCustom m_payPos = PayPosCustom::捕鱼争霸赛详情界面;
  Ref<UIModelHelper> m_model;
  Ref<Object> m_objectProperty4, m_objectProperty2;  // about a weapon, and about anything else
  std::vector<Ref<Text>> m_listTextProperty4, m_listTextProperty2;
  Ref<UILevelStar> m_star4, m_star2;
  Ref<ButtonPayConfig> m_buttonUnlockAndQuickUpgrade;  // may be missing
  std::string m_stringUnlock, m_stringReborn, m_stringQuickUpgrade, m_stringUpgrade, m_stringMax;
  Ref<IptvPanel> m_behaviour;  // the panel on which it lies

  void onEnabled() override;

 private:
  bool isByLevel() const;
  NextStep step() const;
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt) { refreshAfter(evt.itemId); }
  void OnItemCountChangeEvent(const ItemCountChangeEvent& evt) { refreshAfter(evt.itemId); }
  void refreshAfter(int itemID);
};
