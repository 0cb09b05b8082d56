// The end of an endless run: what it has brought, and how far it went.
#pragma once

#include "core/tweens/TweenPop.h"
#include "engine/ui/Text.h"

class GameOverRunUI final : public Component {
 public:
  static const Class description;

  Ref<Text> m_textCoin, m_textScore, m_textDistance, m_textTime;
  Ref<TweenPop> m_tweenPop;

  void Show();
  void Hide() { object().setActive(false); }
};
