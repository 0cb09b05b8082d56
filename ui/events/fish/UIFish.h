// The fish market: what each kind costs now, and how long that holds.
#pragma once

#include "core/time/Countdown.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

class Text;
class UIButtonFish;

class UIFish final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIFish> instance;
  static constexpr const char* Name = "UIFish";
  static constexpr int kAbovePage = 800;

  static void Show();
  void init();
  void OnClose() override;

  // Set by the layout.
  std::vector<Ref<UIButtonFish>> m_buttonfish;  // the first row
  float m_buttonInterval = 100;                 // from row to row
  Ref<Text> m_labelTime;
  float m_second = 3600;  // for which prices hold

  void onCreated() override { instance = this; }
  void onEnabled() override;
  void onDisabled() override;

 private:
  Routine watch();
  void Refresh();

  static constexpr const char* kPriceTime = "UIFish_price_time";
  Countdown m_prices{kPriceTime, Store::Scrambled};
};
