// The playing card of guess-the-size.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

class PuKePai final : public Component {
 public:
  static const Class description;
  static constexpr int kHighest = 10, kSmall = 5;  // up to here it is small

  Ref<Text> NumLT, NumRB;
  Ref<Image> HuaSeLT, HuaSeRB;

  void show(int number);  // in any suit
  void shuffle();

 private:
  void ShowNum(int number, const Rgba& colour);
  void ShowHuaSe(int suit);
  static Rgba GetHuaSeColor(int suit);
};
