// Asks once more, with the price and the words of the button that was pressed. It stays open until its owner hides it.
//
//   UIUniversalViewPayTwice::Show(*m_buttonBuy, {*this, &Shop::decided});
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

class ButtonPayConfig;

class UIUniversalViewPayTwice final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIUniversalViewPayTwice> instance;
  static constexpr const char* c_name = "UIUniversalViewPayTwice";

  static void Show(const Ref<ButtonPayConfig>& buttonConfig, const Callback<bool>& callback);
  static void Hide();

  void init(const Ref<ButtonPayConfig>& buttonConfig, const Callback<bool>& callback);
  void RefreshButton();
  void OnClickBuy() { m_callback(true); }
  void OnClose() override { m_callback(false); }

  Ref<ButtonPayConfig> m_buttonBuy;  // set by the layout

  void onCreated() override { instance = this; }

 private:
  Ref<ButtonPayConfig> m_buttonInfo;
  Callback<bool> m_callback;
};
