/*
 * Keeps the list of recommended games and loads their pictures one game after another.
 * Initialize() or InitializeAll() fetches the games, take() replaces the list and starts loading,
 * and GetPromontion() draws among those that are ready. PromotionBtn uses StartDownImg() for a
 * game of its own, which does not enter the list.
 */
#include "ui/menu/promotion/PromotionManager.h"

#include "core/log/Log.h"
#include "core/saved/Saved.h"
#include "core/toolkit/Lots.h"
#include "engine/base/EnumNames.h"
#include "engine/base/Random.h"
#include "engine/device/Platform.h"
#include "engine/render/Texture.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "engine/storage/Http.h"
#include "engine/storage/Json.h"
#include "ui/shell/panels/UIManager.h"

const Names& names(PromotionPos) {
  static const Names table = namesOf<PromotionPos, 0, int(PromotionPos::关卡界面)>();
  return table;
}

const Class PromotionManager::description =
    Class::of<PromotionManager>("PromotionManager").field("testData", &PromotionManager::testData);

namespace {

constexpr int ERROR_COUNT = 3, kSmallest = 32;  // attempts, and pixels
constexpr std::size_t kMostTried = 2;           // games in the level editor

Saved<int> Is_ShowPromotion{"Is_ShowPromotion", Store::Plain};

// None for an answer that is no picture worth showing.
Asset<Texture> pictureIn(const HttpAnswer& answer) {
  if (!answer.error.empty()) return nullptr;
  try {
    auto picture = Texture::decode(answer.body);
    // Only the width is tested: 32 pixels are too few, 33 will do.
    return picture->width() > kSmallest ? picture : nullptr;
  } catch (const std::exception&) {
    return nullptr;
  }
}

std::vector<GameShowData> gamesIn(const std::string& testData) {
  std::vector<GameShowData> games;
  const Json list = Json::parse(testData);
  for (const Json& game : list.items())
    games.push_back(
        {.id = game["id"].integer(),
         .title = game["title"].text(),
         .icon = game["icon"].text(),
         .description = game["description"].text(),
         .downloadUrl = game["download_link"].text(),
         .img = game["img"].text(),
         .banner = game["banner"].text()});
  while (games.size() > kMostTried) games.erase(games.begin() + Random::range(0, int(games.size())));
  return games;
}

}  // namespace

PromotionManager& PromotionManager::instance() {
  // Adding the component sets s_instance through onCreated(), so it can be read right after.
  if (!s_instance) Object::create("PromotionManager").add<PromotionManager>();
  return *s_instance;
}
void PromotionManager::onCreated() {
  s_instance = this;
  object().keepAcrossScenes();
}

bool PromotionManager::CheckIsPromotion() {
  return Is_ShowPromotion == 1;
}
void PromotionManager::setShown(bool isShown) {
  Is_ShowPromotion = isShown;
}

void PromotionManager::Initialize() {
  if (!platform.isEditor) return ZLQSDK::GetGamePromotionData(true, 0, {*this, &PromotionManager::take});
  auto games = gamesIn(testData);
  games.empty() ? Log::d("内推数据为空") : take(std::move(games));
}
void PromotionManager::InitializeAll() {
  // The order matters: while promotions are switched off, the flag stays untouched and a later
  // call can still load. Once set, it blocks further calls, until take() clears it on an empty
  // answer.
  if (!CheckIsPromotion() || std::exchange(isLoadData, true)) return;
  auto takeAll = [this](std::vector<GameShowData> games) {
    take(std::move(games));
    if (!data.empty()) Log::d(fmt::format("Initilize All! _list.Count = {}", data.size()));
  };
  ZLQSDK::GetGamePromotionData(false, 1, {*this, takeAll});
}

void PromotionManager::take(std::vector<GameShowData> games) {
  isLoadData = !games.empty();
  if (games.empty()) Log::d("wrong");
  data.clear();
  for (const GameShowData& game : games) data.push_back(std::make_shared<PromotionDataVO>(game));
  if (!data.empty()) loadPictures();
}

Routine PromotionManager::loadPictures() {
  // Walks over a copy, since take() may replace the list while this routine is waiting for a
  // picture.
  for (const Promotion& promotion : std::vector(data)) co_await ended(StartDownImg(promotion, {}));
}

// The promotion is taken by value, so the references and texture pointers below stay valid across
// each wait, even if the list has dropped it.
Routine PromotionManager::StartDownImg(Promotion promotion, Callback<> arrived) {
  const GameShowData& game = promotion->game;
  const std::pair<std::string, Asset<Texture>*> pictures[] = {
      {game.icon, &promotion->iconTexture},
      {game.banner, &promotion->bannerTexture},
      {game.img, &promotion->imgTexture}};
  // Icon, banner and large picture follow in turn, each with up to three attempts; a texture
  // already present is skipped. An icon that fails twice and then loads costs three requests and
  // calls arrived() once.
  for (const auto& [address, texture] : pictures)
    for (int i = 0; i < ERROR_COUNT && !*texture; ++i) {
      auto answer = Http::get(address);
      co_await answer;
      *texture = pictureIn(*answer);
      if (!*texture) continue;
      Log::d(address);
      arrived();
    }
  // Means that the attempts are over, not that they succeeded, so GetPromontion() also checks the
  // textures themselves.
  promotion->isDone = true;
}

Promotion PromotionManager::GetPromontion(PromotionType type, bool hasDetail) const {
  std::vector<Promotion> ready;
  for (const Promotion& one : data)
    if (one->isDone && one->textureFor(type) && (!hasDetail || one->imgTexture)) ready.push_back(one);
  // Null when nothing fits, which OpenUrl() accepts.
  return ready.empty() ? nullptr : Lots::oneOf(ready);
}

void PromotionManager::OpenUrl(PromotionPos pos, const Promotion& promotion) {
  if (!promotion) return;
  if (platform.isEditor) UIManager::instance->showAlertTip("测试内推打开: " + std::string(nameOf(pos)));
  promotion->game.clickEvt(int(pos));
}
