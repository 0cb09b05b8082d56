#include "ui/hud/rewards/DropBoxController.h"

#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/base/Utf8.h"
#include "engine/scene/Class.h"
#include "ui/flow/ServerSwitches.h"

const Class DropBoxController::description =
    Class::of<DropBoxController>("DropBoxController").field("box", &DropBoxController::box);

namespace {

constexpr int kSecondTime = 2, kThirdTime = 3;  // on these there is always a box

int percent() {
  return Random::range(0, 100);
}

}  // namespace

void DropBoxController::readRates() {
  int* rates[] = {&coinRate, &propRate, &payRate, &giftRate, &showRate};
  std::string text = ServerSwitches::GetDropBoxRate();
  if (text.empty()) return;
  auto parts = split(text, '_');
  for (std::size_t i = 0; i < std::min(parts.size(), std::size(rates)); ++i)
    *rates[i] = parseInt(parts[i]).value_or(0);
}

void DropBoxController::TryDrop(int enterMapTimes, bool isWin) {
  if (enterMapTimes == 1 || !ServerSwitches::ShowDropBox(false)) return;
  readRates();
  bool isSure = enterMapTimes == kSecondTime || enterMapTimes == kThirdTime;
  Hide();
  if (isSure || percent() >= showRate) curDropType = choose(enterMapTimes, isWin);
}

DropType DropBoxController::choose(int enterMapTimes, bool isWin) const {
  if (enterMapTimes == kSecondTime) return DropType::Coin;
  if (enterMapTimes == kThirdTime) return DropType::Prop;
  if (enterMapTimes < 0 && isWin) return percent() > coinRate ? DropType::Coin : DropType::Diamond_Pay;
  return percent() < 50 ? DropType::PetGift : DropType::Diamond_Pay;
}
