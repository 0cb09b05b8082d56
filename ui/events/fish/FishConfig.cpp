/*
 * Describes the table's columns and keeps what changes for a fish, its two prices and the weight
 * held, in saved values named after its item. The row itself holds none of them, which is why the
 * setters can be const. Setting a weight tells the listeners of FishManager; setting a price does
 * not.
 */
#include "ui/events/fish/FishConfig.h"

#include "core/items/ItemManager.h"
#include "core/saved/Saved.h"
#include "engine/base/Format.h"
#include "ui/events/fish/FishManager.h"

const Record FishConfig::description =
    Record::of<FishConfig>("FishConfig")
        .FIELDS(FishConfig, itemID, fishID, lengthMin, lengthMax, weightMin, weightMax, coinNumberShow,
                coinNumber, priceMin, priceMax, Quality, probabilityWithShipLevel);

namespace {

Saved<int> price(const FishConfig& fish) {
  // Item 1200 has the key "fish_price_1200". Both prices start at priceMin, so an undrawn price
  // shows no rise.
  return {"fish_price_" + toText(fish.itemID), Store::Scrambled, fish.priceMin};
}
Saved<int> previousPrice(const FishConfig& fish) {
  return {"fish_price_previous_" + toText(fish.itemID), Store::Scrambled, fish.priceMin};
}
Saved<float> heldWeight(const FishConfig& fish) {
  return {"fish_weigh_" + toText(fish.itemID), Store::Scrambled};
}

}  // namespace

std::shared_ptr<Item> FishConfig::Iitem() const {
  return ItemManager::instance->GetItem(itemID);
}

int FishConfig::getCurrentPrice() const {
  return price(*this);
}
void FishConfig::setCurrentPrice(int value) const {
  price(*this) = value;
}
int FishConfig::getPreviousPrice() const {
  return previousPrice(*this);
}
void FishConfig::setPreviousPrice(int value) const {
  previousPrice(*this) = value;
}

float FishConfig::weight() const {
  return heldWeight(*this);
}
void FishConfig::weight(float value) const {
  heldWeight(*this) = value;
  // Told after the write, so that listeners read the new weight.
  FishManager::instance->upgradeWeight();
}
