// What was caught in the last contest: a row for each kind, which opens to show each fish.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

class Rectangle;
class UIFishRewardButton;

class UIFishReward final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIFishReward> instance;
  static constexpr const char* Name = "UIFishReward";

  static void Show();
  void measure();  // the room that all rows take
  void OnClose() override;

  // Set by the layout.
  std::vector<Ref<UIFishRewardButton>> m_listButton;  // the first row
  float m_buttonInterval = 100;                       // from row to row
  Ref<Rectangle> m_transformContent;                  // what scrolls

  void onCreated() override { instance = this; }

 private:
  void init();
};
