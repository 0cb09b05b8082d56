/*
 * Finds kinds of fish in the table, draws their market prices, keeps the catch and gathers models
 * for the contest. Prices and held weights live in the saved values of FishConfig, while the catch
 * stays in memory, grouped by kind, until clearFishData. Listeners hear of changes through
 * upgradeWeight, which the weight setter calls; randomFishPrice does not call it.
 */
#include "ui/events/fish/FishManager.h"

#include "core/models/GameModelHelper.h"
#include "core/saved/Saved.h"
#include "engine/base/Random.h"
#include "ui/shell/panels/ScreenHelper.h"

namespace {

constexpr int kFirstItem = int(ItemIDCustom::Fish_Start);
// The numbers of the questions answered with yes. Past 10 the answer stays no until the count is
// set back.
constexpr int kShoals[] = {1, 3, 6, 7, 10};

Saved<int> questions{"FishManager_fishCount", Store::Scrambled, 1};

}  // namespace

std::shared_ptr<FishConfig> FishData::FfishConfig() const {
  return FishManager::instance->getFishConfigByItemID(itemID);
}

int FishManager::getItemIDByFishID(int id) const {
  auto fish = getFishConfigByFishID(id);
  return fish ? fish->itemID : -1;
}

ConfigTable<FishConfig>::Rows FishManager::onMarket() const {
  auto fish = m_fish.rows();
  // Relies on known() beginning with the same rows as rows(); what follows them is taken if some
  // weight is held.
  std::copy_if(m_fish.known().begin() + int(fish.size()), m_fish.known().end(), std::back_inserter(fish),
               [](const auto& kind) { return kind->weight() > 0; });
  return fish;
}

void FishManager::randomFishPrice() const {
  for (const auto& fish : getFishConfigList()) {
    // Must come before the new price is set, or the old one would be lost.
    fish->setPreviousPrice(fish->getCurrentPrice());
    // Equal limits of 10 become the range 10 to 11, so it is not empty.
    fish->setCurrentPrice(Random::range(fish->priceMin, std::max(fish->priceMax, fish->priceMin + 1)));
  }
}

void FishManager::removeListener(const Callback<>& listener) {
  std::erase_if(m_callback, [&](const Callback<>& other) { return other.isLike(listener); });
}

void FishManager::upgradeWeight() {
  // Goes through a copy, so a listener may add or remove listeners while it is called.
  for (const Callback<>& listener : std::vector(m_callback)) listener();
}

// --- what was caught

void FishManager::addFishData(int index) {
  // Counts from 1: index 1 is the first item, index 3 the one two further on. Item numbers must
  // therefore follow the order of the kinds.
  FishData fish{.itemID = kFirstItem + index - 1};
  if (auto kind = fish.FfishConfig()) {
    fish.weight = Random::range(kind->weightMin, kind->weightMax);
    fish.length = Random::range(kind->lengthMin, kind->lengthMax);
  }
  auto found = std::ranges::find(m_caught, fish.itemID, &Kind::itemID);
  if (found == m_caught.end()) found = m_caught.insert(found, {fish.itemID, {}});
  found->fish.push_back(fish);
}

// The pointer leads into m_caught. Catching a new kind or clearing the catch can invalidate it, so
// do not keep it.
const std::vector<FishData>* FishManager::getFishDataListByItemID(int itemID) const {
  auto found = std::ranges::find(m_caught, itemID, &Kind::itemID);
  return found == m_caught.end() ? nullptr : &found->fish;
}

int FishManager::countOfFish() const {
  int count = 0;
  for (const Kind& kind : m_caught) count += int(kind.fish.size());
  return count;
}

// --- for the contest

int FishManager::s_fishCount() {
  return questions;
}
void FishManager::s_fishCount(int value) {
  questions = value;
}

// Shares its counter with FishCountManager, so a question to either moves both on.
bool FishManager::game_isShoalOfFish() {
  int question = questions;
  questions = question + 1;
  return std::ranges::find(kShoals, question) != std::end(kShoals);
}

std::map<int, ModelGamePoor> FishManager::getAllModelForGame() const {
  std::map<int, ModelGamePoor> models;
  auto provider = GameModelHelper::getGameModelHelperByItemIDStart(kFirstItem);
  if (!provider) return models;
  auto all = provider->getAllModel();
  for (const auto& fish : getFishConfigList())
    if (const Ref<Object>& model = all[fish->itemID]) models[fish->fishID].obj = model;
  // Kinds without a model are passed over, and those without a row here keep a number of 1.
  for (const auto& row : GameModelHelper::getAllModelConfig())
    if (auto fish = getFishConfigByItemID(row->ItemID); fish && models.contains(fish->fishID))
      models[fish->fishID].cachePoorNumber = row->cachePoorNumber;
  return models;
}

std::map<int, ModelGamePoor> FishManager::getAllModelForGameNotRun() const {
  std::map<int, ModelGamePoor> models;
  // Inside the game the map stays empty; getAllModelForGame serves there.
  if (GameHelper::isGame()) return models;
  for (const auto& row : GameModelHelper::getAllModelConfig()) {
    auto fish = getFishConfigByItemID(row->ItemID);
    auto model = fish ? Resources::load<Template>("Fish/" + row->modelName) : nullptr;
    if (model) models[fish->fishID] = {model->original, row->cachePoorNumber};
  }
  return models;
}
