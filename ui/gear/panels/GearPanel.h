// A panel about one thing that the player owns or could own. It shows the thing and sells what makes it stronger.
//
//   struct UIShipUpgrade final : GearPanel {
//     static const Class description;
//     Thing thing() const override { return m_ship; }
//   };
//
// The layout brings the rest: buttons that buy, by `<buy reason="Upgrade"/>`, and a card with the numbers, by
// `PropertyInterface`. All of them follow the thing. `GearPage` is for whole screens with a page for each thing.
#pragma once

#include "core/events/ItemEvents.h"
#include "core/items/IPayData.h"
#include "engine/base/Callback.h"
#include "services/logs/ButtonLog.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shop/pay/PayPosCustom.h"

class PropertyInterface;
class UIModelHelper;

class GearPanel : public IptvPanel {
 public:
  static const Class description;
  using Thing = std::shared_ptr<IPayData>;

  virtual Thing thing() const = 0;

  // It happens by itself when the panel opens, when the thing has changed, and when a table was updated. With `isModel` the
  // figure is another one, too. Whoever shows more overrides it and calls it first.
  virtual void Refresh(bool isModel);
  void RefreshModel() { Refresh(true); }

  // Every purchase on the panel goes through here. What was bought comes with an event of its item.
  virtual void buy(const Thing& thing, DealReason reason);
  virtual void logPress(ButtonID button, const IPayData& thing, DealReason reason);  // of a buy button
  void OnClickBigBuyCheck();  // a press beside the buy button; the server says whether it counts

  void OnClose() override;

  // Set by the layout. `m_payPos` and `m_pageID` are the names of the panel in the logs, `m_besideID` that of a press beside the
  // buy button.
  PayPosCustom m_payPos = PayPosCustom::None;
  PageID m_pageID = PageID::None;
  ButtonID m_besideID = ButtonID::None;
  Ref<PropertyInterface> m_propertyInterface;
  Ref<UIModelHelper> m_model;  // shows the thing
  // Seen while the player lacks the thing, while he has it, and when it cannot get any better.
  std::vector<Ref<Object>> m_listObjectUnlock, m_listObjectUpgrade;
  Ref<Object> m_objectMax;

  void onEnabled() override;

 protected:
  void OnTableUpdateEvent() { Refresh(false); }
  virtual void OnItemUpgradeEvent(const ItemUpgradeEvent& evt);
  virtual void OnItemCountChangeEvent(const ItemCountChangeEvent& evt);
  virtual void showModel(const std::shared_ptr<Item>& item);
  virtual void celebrate();  // after an upgrade
  std::string panelName() const;
  bool isAbout(int itemId) const;  // the panel can be seen and shows this item

  Callback<> m_callBack;  // of whoever waits for the panel to close
};
