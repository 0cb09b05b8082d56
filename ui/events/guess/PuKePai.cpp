/*
 * A card is a given number in a random suit, and the suit decides both the picture and the colour,
 * the same in both corners.
 */
#include "ui/events/guess/PuKePai.h"

#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class PuKePai::description =
    Class::of<PuKePai>("PuKePai").FIELDS(PuKePai, NumLT, NumRB, HuaSeLT, HuaSeRB);

void PuKePai::show(int number) {
  int suit = Random::range(0, 4);
  ShowNum(number, GetHuaSeColor(suit));
  ShowHuaSe(suit);
}

void PuKePai::shuffle() {
  // The upper end is not drawn, hence the 1 added.
  show(Random::range(1, kHighest + 1));
}

void PuKePai::ShowNum(int number, const Rgba& colour) {
  for (const Ref<Text>& corner : {NumLT, NumRB}) {
    corner->setText(number == 1 ? "A" : toText(number));
    corner->setColour(colour);
  }
}

void PuKePai::ShowHuaSe(int suit) {
  for (const Ref<Image>& corner : {HuaSeLT, HuaSeRB})
    ImageUtil::SetSprite(*corner, "daxiao_pukepai_" + toText(suit));
}

Rgba PuKePai::GetHuaSeColor(int suit) {
  // Even suits are red, so the pictures must be numbered to match.
  return suit % 2 == 0 ? Rgba{1, 0, 0, 1} : Rgba{0, 0, 0, 1};
}
