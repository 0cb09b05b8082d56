// A row of the table "FishAttr": a kind of fish, with what it brings in a contest and on the market. Its item names it and has its
// picture.
#pragma once

#include <memory>

#include "core/tables/LevelValues.h"
#include "engine/base/Record.h"

struct Item;

struct FishConfig {
  static const Record description;

  int itemID = 1200;
  int fishID = 0;  // the kind, as the contest knows it
  float lengthMin = 40, lengthMax = 50;
  float weightMin = 40, weightMax = 50;

  // For each level of the cannon: the coins that a catch shows, those that it pays, and how likely it is.
  LevelValues<int> coinNumberShow, coinNumber;
  LevelValues<float> probabilityWithShipLevel;

  int priceMin = 0, priceMax = 0;  // on the market; the highest is never reached
  int Quality = 0;                 // stars

  std::shared_ptr<Item> Iitem() const;
  int getCoinNumberShowByLevel(int level) const { return coinNumberShow.nearest(level); }
  int getCoinNumberByLevel(int level) const { return coinNumber.nearest(level); }
  float getProbalityByShipLevel(int level) const { return probabilityWithShipLevel.nearest(level); }

  int getCurrentPrice() const;
  void setCurrentPrice(int price) const;
  int getPreviousPrice() const;
  void setPreviousPrice(int price) const;

  float weight() const;  // that the player holds
  void weight(float value) const;
};
