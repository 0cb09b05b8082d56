/*
 * Opens the maker's pages through the service that `ServerLibControl` supplies, and takes the
 * device's later answers. Pages that show the player's state get it from `SetParamJson` just
 * before they open. The activity picture and the image that shows it can arrive in either order,
 * so both are kept as fields and whichever comes second triggers the display. The result of a
 * share comes back through `ShareoWXCallback` to the answer kept in `m_isShared`.
 */
#include "services/facade/SDKPages.h"

#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "core/log/Log.h"
#include "core/tables/PathConfig.h"
#include "engine/base/Console.h"
#include "engine/base/Numbers.h"
#include "engine/render/Texture.h"
#include "engine/scene/Class.h"
#include "engine/storage/Files.h"
#include "services/facade/TavrinManager.h"
#include "services/payment/PaymentManager.h"
#include "services/payment/PaymentSDK.h"
#include "services/ranks/RankManager.h"
#include "services/server/ITav.h"
#include "services/server/ServerLibControl.h"

const Class SDKPages::description =
    Class::of<SDKPages>("SDKPages")
        .deviceOperation("activityIconPath", &SDKPages::activityIconPath)
        .deviceOperation("ShareoWXCallback", &SDKPages::ShareoWXCallback);

namespace {

ITav& pages() {
  return ServerLibControl::getViz();
}

// The picture that a message names, if it lies where the device puts pictures for the game.
std::optional<Files::Path> pictureAt(const Files::Path& path) {
  // Appending "" ends both folders with a separator, so they compare equal however they were
  // written: "img" and the parent of "img/./a.png" both become "img/". A file in a subfolder has
  // another parent and is rejected.
  Files::Path folder = Files::Path(PathConfig::getDirPath(ConfigType::IMAGE)) / "";
  bool isThere = (path.parent_path() / "").lexically_normal() == folder.lexically_normal();
  if (!isThere || !Files::isPlainName(path.filename().string()) || !Files::exists(path)) return std::nullopt;
  return path;
}

Asset<Sprite> spriteFrom(const Files::Path& file) {
  try {
    return std::make_shared<Sprite>(Texture::decode(Files::read(file).value_or("")));
  } catch (const std::exception& error) {
    // The broken file is deleted, so `pictureAt` finds nothing under that path until the device
    // writes it again.
    Console::warning("{} is no picture: {}", file.string(), error.what());
    Files::remove(file);
    return nullptr;
  }
}

}  // namespace

void SDKPages::SetParamJson() {
  const ItemManager& items = *ItemManager::instance;
  const PaymentManager& payments = *PaymentManager::instance;
  // The ranks are read before `highestScore` is taken from them. Only the rank manager may be
  // missing here, which counts as a score of 0; the item and payment managers must already exist.
  if (RankManager::instance) RankManager::instance->Read();
  pages().SetParamJson(
      RankManager::instance ? RankManager::instance->highestScore : 0,
      truncated(payments.getChargePriceCountForToday()), truncated(payments.getChargeCount()),
      items.GetItem(ItemID::GameLevel)->Count(), items.GetItemDataString());
}

void SDKPages::showInitAd() {
  SetParamJson();
  pages().showInitAd();
}

void SDKPages::openOldRank(const std::string& data, const std::string& linkType) {
  if (!PaymentSDK::isHaveInternet())
    return TavrinManager::ui().showNotePanel(NOTE_FROM::OPEN_RANK, NOTE_REASON::NO_NET, "");
  SetParamJson();
  Log::d("openOldRank:" + linkType);
  pages().openOldRank(data, linkType);
}

void SDKPages::showMailDialogT(const std::string&) {
  SetParamJson();
  pages().showMailDialogT();
}

bool SDKPages::showActivityPage(bool autoAlertTip) {
  SetParamJson();
  bool isShown = pages().showActivityPage();
  if (!isShown && autoAlertTip)
    TavrinManager::ui().refuse(
        PaymentSDK::isHaveInternet() ? "活动暂未开启，敬请期待" : "数据异常，请检查你的网络");
  return isShown;
}

void SDKPages::ShowLotteryPage() {
  pages().ShowLotteryPage();
}
void SDKPages::jumpUserprivacyPage() {
  pages().jumpUserprivacyPage();
}
void SDKPages::jumpUserServerPage() {
  pages().jumpUserServerPage();
}

int SDKPages::getUnReadMailNum() {
  return pages().getUnReadMailNum();
}
void SDKPages::GetNeverReadMailNum() {
  GameEventDispatcher::dispatcherEvent(nullptr, OnMailCountChangeEvent(getUnReadMailNum()));
}

// --- the picture of the activity

void SDKPages::RegisterActLogo(const Ref<Image>& image, bool autoFit, const Callback<bool>& callback) {
  // A picture that came earlier is shown at once and reported as true. Otherwise the callback
  // waits in its field for `activityIconPath`.
  texActLogo = image;
  isAutoFitActLogo = autoFit;
  OnActLogoLoadResult = callback;
  if (!mTexLogoRes) return;
  showActLogo();
  callback(true);
}

void SDKPages::activityIconPath(std::string path) {
  auto file = pictureAt(path);
  if (!file) return Console::warning("\"{}\" names no picture for the game", path);
  // A file that cannot be decoded leaves null here. The image then keeps the sprite it has, and
  // the callback hears false.
  mTexLogoRes = spriteFrom(*file);
  if (mTexLogoRes) showActLogo();
  OnActLogoLoadResult(mTexLogoRes != nullptr);
}

void SDKPages::showActLogo() const {
  // Without an image the picture just waits in `mTexLogoRes` for `RegisterActLogo`. Callers make
  // sure that there is a picture, because its size is read below.
  if (!texActLogo) return;
  texActLogo->setSprite(mTexLogoRes);
  if (isAutoFitActLogo) texActLogo->rectangle().setSize(mTexLogoRes->size);
}

// --- sharing

bool SDKPages::IsCanShareWX() {
  return pages().IsCanShareWX();
}
void SDKPages::shareWeiXin(int score, Answer<bool> callback) {
  m_isShared = std::move(callback);
  pages().shareWeiXin(score);
}
void SDKPages::ShareoWXCallback(std::string text) {
  // Only the number 1 means shared. Text that is no number falls back to 0 and so counts as not
  // shared.
  if (m_isShared) m_isShared(toInt(text, 0) == 1);
}
