// What `GameRunTipsUI` lets fly over the HUD. Each is a copy of the one in the layout, and goes back to it when its time is
// over.
#pragma once

#include "engine/animation/Motion.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/shell/widgets/UINumber.h"

// Something that was picked up, on its way to the counter.
class GameRunCoin final : public Component {
 public:
  static const Class description;

  Ref<Image> m_image;
  float m_duration = 0.4f;

  void init(int itemID, Vec3 posStart, Vec3 posFinal, const Callback<>& landed);
  void onDisabled() override { m_flight.stop(); }

 private:
  Motion m_flight;
};

// The sparks when it arrives.
class GameRunCoinEffect final : public Component {
 public:
  static const Class description;
  float duration = 2;
};

// The damage of a critical hit.
class GameRunCrit final : public Component {
 public:
  static const Class description;
  Ref<UINumber> m_number;
};

// What the hero has got, in words.
class GameRunBuff final : public Component {
 public:
  static const Class description;
  Ref<Text> m_text;
  float m_fduration = 1;
};
