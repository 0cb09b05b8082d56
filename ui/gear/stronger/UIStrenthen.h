// Offers one thing that makes the player stronger, with one button for whatever comes next: to get it, or to raise it.
//
//   UIStrenthen::Show(PayPosCustom::关卡结算界面, backpack, {}, {}, false);
#pragma once

#include "ui/gear/panels/GearPanel.h"

class ButtonPayConfig;
class Text;
class TweenPop;

class UIStrenthen final : public GearPanel {
 public:
  static const Class description;
  static constexpr const char* c_name = "UIStrenthen";
  static inline Ref<UIStrenthen> instance;

  // Without a thing it chooses one itself. `callback` hears that the thing was unlocked, `callback1` that the panel has closed.
  // `other` shows one more row.
  static void Show(PayPosCustom payPos, const Thing& payData, const Callback<>& callback,
                   const Callback<>& callback1, bool other);
  static void Hide();
  static bool isUseful(const IPayData& thing);  // no weapon of somebody whom the player lacks

  void init(PayPosCustom payPos, const Thing& payData, const Callback<>& callback,
            const Callback<>& callback1, bool other);
  Thing thing() const override { return m_data; }
  void Refresh(bool isModel) override;
  void OnClicUnlock();
  void OnClickQuickUpgrade();

  // Set by the layout.
  Ref<ButtonPayConfig> m_buttonUnlock, m_buttonQuickUpgrade;
  std::string m_stringUnlock, m_stringUpgrade, m_stringQuickUpgrade, m_stringUpgradeMax;
  Ref<TweenPop> m_tweenPop;
  Ref<Text> m_textMessage;
  Ref<Object> m_objectOther;

  void onCreated() override;
  void onEnabled() override;

 private:
  static Thing getData();
  DealReason nextReason() const;
  void RefreshButton();
  void RefreshMessage();
  void onUnlocked(bool isPaid);

  Thing m_data;
  Callback<> m_callback;
  bool m_other = false;
};
