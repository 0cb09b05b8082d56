#include "ui/hud/rewards/LuckyMananger.h"

#include "core/saved/Saved.h"
#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"
#include "services/payment/Charge.h"

const Record LuckyReward::description =
    Record::of<LuckyReward>("LuckyReward").FIELDS(LuckyReward, ID, reward);

namespace {

Saved<int> current{"luckyManager_cur", Store::Scrambled};
Saved<int> saved{"luckyManager_luck", Store::Scrambled};

}  // namespace

void LuckyReward::init() {
  listItem.clear();
  for (const std::string& part : split(reward, '#')) {
    auto numbers = split(part, ',');
    std::optional<int> item = parseInt(numbers.at(0)), count = parseInt(numbers.at(1));
    if (!item || !count) throw std::runtime_error("\"" + part + "\" is no item with a count");
    listItem.push_back(ItemManager::instance->CloneItem(*item, *count));
  }
}

LuckyMananger::LuckyMananger() {
  m_dictLucky.parse = [](LuckyReward& row) { row.init(); };
  m_dictLucky.load();
}

std::shared_ptr<LuckyReward> LuckyMananger::getCurLuckyReward() const {
  return getLuckyRewardByID(current);
}

void LuckyMananger::setNextLuckReward() {
  current = current + 1;
}

LuckyMananger::Way LuckyMananger::addLuck(int luck) {
  if (getCount() == 0) return {};
  Way way{.from = saved, .to = saved + luck};
  saved = way.to % kFull;
  // After the last gift they begin anew: luck is sold for good.
  auto findNext = [this] {
    if (!getCurLuckyReward()) current = m_dictLucky.rows().front()->ID;
  };
  findNext();
  for (int gifts = way.to / kFull; gifts > 0; --gifts) {
    for (const auto& item : getCurLuckyReward()->listItem) {
      Charge::give(item->itemId, item->Count());
      way.gifts.push_back(item);
    }
    setNextLuckReward();
    findNext();
  }
  return way;
}
