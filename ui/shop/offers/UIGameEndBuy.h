// Offers one thing over a run or at its end, with its figure and what it brings. Whoever opens it pauses the run before.
//
//   UIGameEndBuy::Show(wings, {*this, &GameRunUI::goOn, false});
#pragma once

#include "core/toolkit/Answer.h"
#include "engine/base/Singleton.h"
#include "ui/gear/panels/GearPanel.h"
#include "ui/shop/offers/OfferCard.h"

class UIGameEndAttribute final : public OfferCard {
 public:
  static const Class description;
  void Init(const std::shared_ptr<IPayData>& offered) { show(offered); }
};

class UIGameEndBuy final : public GearPanel {
 public:
  static const Class description;
  static inline Singleton<UIGameEndBuy> instance;
  static constexpr const char* c_name = "UIGameEndBuy";
  using CallBack_Void_B = Answer<bool>;  // hears `false` once, when the panel has closed

  static void Show(const Thing& payData, CallBack_Void_B callback);

  void init(const Thing& payData, CallBack_Void_B callback);
  Thing thing() const override { return m_payData; }
  void Refresh(bool isModel) override;
  void buy(const Thing& thing, DealReason reason) override;  // without a word where nothing can be bought
  void OnClose() override;

  // Set by the layout.
  Ref<UIGameEndAttribute> m_endAttribute;
  std::string m_stringBuy = "购买";

  void onCreated() override { instance = this; }

 protected:
  void showModel(const std::shared_ptr<Item>& item) override;
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt) override;
  void OnItemCountChangeEvent(const ItemCountChangeEvent& evt) override;

 private:
  void followWeapon();

  Thing m_payData;
  CallBack_Void_B m_callback;
};
