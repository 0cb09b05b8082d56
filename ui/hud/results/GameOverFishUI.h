// The end of a fishing contest. So far nobody can fish, so it says nothing about a catch.
#pragma once

#include "core/tweens/TweenPop.h"
#include "engine/ui/Text.h"

class GameOverFishUI final : public Component {
 public:
  static const Class description;

  Ref<Text> m_textCoin, m_textTime;
  Ref<TweenPop> m_tweenPop;

  void Show();
  void Hide() { object().setActive(false); }
};
