// A box that a level may leave, and what would be in it. So far nothing comes out.
#pragma once

#include "engine/scene/Object.h"

enum class DropType { Coin, Prop, Diamond_Pay, PetGift };

class DropBoxController final : public Component {
 public:
  static const Class description;

  Ref<Object> box;
  DropType curDropType = DropType::Coin;
  int coinRate = 35, propRate = 5, payRate = 30, giftRate = 30;  // percents
  int showRate = 50;

  // `enterMapTimes` says how often the player has come to the map; below 0 he comes from a level.
  void TryDrop(int enterMapTimes, bool isWin);
  void OpenBox() { Hide(); }
  void Hide() { box->setActive(false); }

 private:
  void readRates();
  DropType choose(int enterMapTimes, bool isWin) const;
};
