// The end of a fishing contest: its coins and fish. A press on the fish tells more about them.
#pragma once

#include "core/tweens/TweenPop.h"
#include "engine/ui/Text.h"

class GameOverFishUI final : public Component {
 public:
  static const Class description;

  Ref<Text> m_textCoin, m_textFish, m_textTime;
  Ref<TweenPop> m_tweenPop;

  void Show();
  void Hide() { object().setActive(false); }
  void OnClickFish();
  void OnClickUpgradeShip();

  void onEnabled() override;

 private:
  void countCoins();
};
