// Gifts that are sold by a question. No button leads to them: the package of roles gives more for the same price, and what is in the
// other one does nothing in a fight.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/ui/Text.h"
#include "ui/shell/remote/IptvPanel.h"

// All roles.
class UIBuyAllStar final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIBuyAllStar> instance;
  static constexpr const char* c_name = "UIBuyAllStar";
  static void Show();

  Ref<Text> m_labelInfo;  // gets the price

  void onClickBuy();
  void OnClose() override;

  void onCreated() override { instance = this; }
  void onEnabled() override;

 private:
  void OnBuyResult(bool result, int chargeId, int count);
};

// Props, during a run that stands still meanwhile.
class NoticeBuyBulletUI final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "NoticeBuyBulletUI";
  static void Show(int depth = -1);  // -1: in front of all others

  Ref<Text> m_labelInfo;  // gets the price
  Ref<Object> rlFinger;

  void OnConfirm();
  void OnClose() override;

  void onEnabled() override;

 private:
  void OnPayResult(bool result, int chargeId, int count);
};
