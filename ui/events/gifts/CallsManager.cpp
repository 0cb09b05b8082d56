/*
 * Picks prizes from three tables and keeps track of what the player has already had from the
 * balloons. Initialize loads the tables. Offers by distance walk through their table row by row,
 * with one position, m_accessID, shared by both kinds, so a call for one also moves the other on.
 * The prizes for envelopes are chosen from a single table, leaving out what is owned for good.
 */
#include "ui/events/gifts/CallsManager.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/log/Log.h"
#include "core/saved/PlayerUtils.h"
#include "engine/base/Dates.h"
#include "engine/base/Random.h"
#include "ui/shop/packages/PackageManager.h"

const Record CallsItem::description =
    Record::of<CallsItem>("CallsItem").FIELDS(CallsItem, ID, minInterval, maxInterval, price);

const Record RedPaperDistance::description =
    Record::of<RedPaperDistance>("RedPaperDistance")
        .FIELDS(RedPaperDistance, ID, minInterval, maxInterval, price);

const Record RedPaperItem::description =
    Record::of<RedPaperItem>("RedPaperItem").FIELDS(RedPaperItem, ID, rewardID, rewardNumber, goal, payID);

namespace {

constexpr int kMostOffered = 3, kMostEnvelopes = 99;
constexpr const char* kNoOffer = "-1,0";

int envelopes(int part) {
  return GameDataManager::getSubVali(G_DataType::红包, part);
}

// Balloon 1 has the day in its key, so its progress begins anew each day; that of the others
// stays.
std::string balloonKey(int i) {
  return "ballonPackageUI" + toText(i) + (i == 1 ? Date::now().text("yyyy-MM-dd") : "");
}

}  // namespace

void CallsManager::Initialize() {
  m_calls.load();
  m_rewards.load();
  m_distances.load();
}

// With `clear` it takes row 1 and notes row 2 for the next call. At the end the last row repeats,
// as the position stops at the number of rows; this needs IDs that count up from 1. The position
// moves on even when there is no offer.
template <class Row>
std::string CallsManager::nextOffer(const ConfigTable<Row>& table, bool clear, void (*look)(const Row&)) {
  int id = clear ? 1 : m_accessID;
  m_accessID = std::min(id + 1, int(table.rows().size()));
  auto row = table.find(id);
  if (!row) return kNoOffer;
  if (look) look(*row);
  // No offer may lead beyond the limit: with 97 a price of 2 still fits, with 98 it does not.
  if (envelopes(1) + row->price > kMostEnvelopes) return kNoOffer;
  return fmt::format("{},{}", Random::range(row->minInterval, row->maxInterval), row->price);
}

std::string CallsManager::getCallsInterValWithClear(bool clear) {
  return nextOffer<CallsItem>(m_calls, clear, nullptr);
}

std::string CallsManager::getRedIntervalWithClear(bool clear) {
  return nextOffer<RedPaperDistance>(m_distances, clear, [](const RedPaperDistance& row) {
    Log::e(
        fmt::format("getRedIntervalWithClear:0:{} 1: {} price: {}", envelopes(0), envelopes(1), row.price));
  });
}

// Goes by the order of the table, so this is the cheapest of the dearer ones only if the rows are
// sorted by goal.
std::shared_ptr<RedPaperItem> CallsManager::getRedPerReward(int price) const {
  auto dearer = std::ranges::find_if(m_rewards.rows(), [&](const auto& row) { return row->goal > price; });
  return dearer == m_rewards.rows().end() ? nullptr : *dearer;
}

CallsManager::Rewards CallsManager::getRandomRedPaperReward(int /*price*/, int& count) const {
  Rewards rewards = m_rewards.rows();
  std::erase_if(rewards, [](const auto& row) { return isOwnedForGood(row->rewardID); });
  // Counted before the list is cut: of five prizes left, three are returned and count is 5.
  // Cutting at random places keeps the order of the table.
  count = int(rewards.size());
  while (int(rewards.size()) > kMostOffered)
    rewards.erase(rewards.begin() + Random::range(0, int(rewards.size())));
  return rewards;
}

bool CallsManager::isOwnedForGood(int rewardID) {
  constexpr const char* kKinds[] = {TagString::Role, TagString::Rider, TagString::Pet, TagString::Equipment};
  auto item = ItemManager::instance->GetItem(rewardID);
  // Items with other tags can be won again, however many the player holds.
  return item->Count() >= 1 && std::ranges::find(kKinds, item->tag) != std::end(kKinds);
}

int CallsManager::getRewardNumber(int rewardID) const {
  auto prize = m_rewards.findBy(&RedPaperItem::rewardID, rewardID);
  return prize ? prize->rewardNumber : 1;
}

bool CallsManager::getBollonProgress(int i) {
  return PlayerUtils::GetInt(balloonKey(i), 0) == 1;
}
void CallsManager::setBollonProgress(int i, int data) {
  PlayerUtils::Save(balloonKey(i), data);
}
// Because balloon 1 counts by the day, this can turn false again the next day.
bool CallsManager::getAllBollonProgress() {
  return getBollonProgress(0) && getBollonProgress(1) && isQMBPackage() && isQNPackage() && isQRVPackage();
}

bool CallsManager::isQMBPackage() {
  auto package = PackageManager::instance->getPackage(getQMBPackage());
  // A package that is not found counts as one the player does not have.
  return package && package->isGet();
}
bool CallsManager::isQNPackage() {
  return ItemManager::instance->GetItem(ItemID::Role1)->Count() > 0;
}
