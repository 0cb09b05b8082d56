/*
 * Shows on a button what a press costs: coins, diamonds, money or nothing. The init overloads
 * store the price row, captions, type and level and end in Refresh. There face() chooses one
 * caption with at most one price, and show() writes it to the parts that the button has. The
 * callback is asked anew at each redraw, so a table update can bring the button up to date without
 * another init. Server switches can change the wording and the size of the money price.
 */
#include "ui/shop/buttons/ButtonPayConfig.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/TableUpdateEvent.h"
#include "core/items/IPayData.h"
#include "core/items/ItemManager.h"
#include "engine/base/Numbers.h"
#include "engine/paint/Sprite.h"
#include "engine/scene/Class.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "services/facade/TavrinSDK.h"
#include "services/prices/PayConfigManager.h"
#include "services/server/ServerData.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/gear/records/Progression.h"
#include "ui/shell/widgets/Counts.h"
#include "ui/shop/buttons/PriceManager.h"

const Class ButtonPayConfig::description =
    Class::of<ButtonPayConfig>("ButtonPayConfig")
        .FIELDS(ButtonPayConfig, m_labelButton, m_labelRMB, m_labelPay, m_labelNumber, m_objectRMB,
                m_objectPay, m_objectNumber, m_objectFragment, m_spritePay);

namespace {

// Searches for each part on its own, in any order, so "购" and "买" are also found in "购 买" with its
// space.
bool has(const std::string& text, std::initializer_list<const char*> parts) {
  return std::ranges::all_of(parts, [&](const char* part) { return text.find(part) != text.npos; });
}

void replace(std::string& text, const std::string& part, const std::string& by) {
  // Goes on behind the inserted text, so a replacement that contains the part cannot loop for
  // ever.
  for (std::size_t at = text.find(part); at != text.npos; at = text.find(part, at + by.size()))
    text.replace(at, part.size(), by);
}

void setActive(const Ref<Object>& object, bool active) {
  if (object) object->setActive(active);
}
void setText(const Ref<Text>& label, const std::string& text) {
  if (label) label->setText(text);
}

bool isOn(const char* key, int otherwise = 0) {
  // Only 1 means on; any other number is off.
  return ServerData::GetIntParam(key, otherwise) == 1;
}

std::string iconOf(int currency) {
  return ItemManager::instance->GetItem(currency)->spriteName;
}

constexpr int kSmallerPrice = 16, kSmallestPrice = 20;  // points

}  // namespace

// Gives 0 without general control, and buttonCaption then swaps no words.
int ButtonPayConfig::s_typeShowSpecialText() {
  return ServerSwitches::IsGeneralControl() ? ServerData::GetIntParam("buttonPayConfig", 0) : 0;
}
bool ButtonPayConfig::s_isRMBSmall() {
  return ServerSwitches::IsGeneralControl() && isOn("buttonRMBSmall");
}
// This switch and the next two do not depend on general control.
bool ButtonPayConfig::s_isBuyQuickUpgrade() {
  return isOn("buttonBuyQuickUpgrade");
}
bool ButtonPayConfig::s_isBuyWing() {
  return isOn("buttonBuyWing");
}
// The only one of these switches that falls back to on.
bool ButtonPayConfig::s_isCardCUBuy() {
  return isOn("buttonBuyCU", 1);
}

std::string ButtonPayConfig::GetChinesePrice(const std::string& numPrice) {
  // An empty price stays empty instead of becoming a lone "元".
  return numPrice.empty() ? "" : PriceManager::inWords(numPrice, true) + "元";
}

// The price that it shows is always the one that a press costs.
void ButtonPayConfig::onCreated() {
  GameEventDispatcher::addListener<TableUpdateEvent>(*this, &ButtonPayConfig::Refresh);
  GameEventDispatcher::addListener<TableUpdateEvent>(&Button::panelsChanged);  // the same thing may cost more
}

void ButtonPayConfig::init(int payID, HasPrice callbackPrice, std::string stringPrice,
                           std::string stringPriceNot, TypeButtonPay type, int Level) {
  init(PayConfigManager::instance->getPayConfig(payID), std::move(callbackPrice), std::move(stringPrice),
       std::move(stringPriceNot), type, Level);
}

void ButtonPayConfig::init(
    std::shared_ptr<PayConfigItem> payItem, HasPrice callbackPrice, std::string stringPrice,
    std::string stringPriceNot, TypeButtonPay type, int Level) {
  m_payConfig = std::move(payItem);
  m_callback = std::move(callbackPrice);
  m_stringPrice = std::move(stringPrice);
  m_stringPriceNot = std::move(stringPriceNot);
  m_type = type;
  m_Level = Level;
  // Taken only once, because show() changes the size of the label. A later init would otherwise
  // start from the reduced size and shrink it again.
  if (m_IFontRMB == 0 && m_labelRMB) m_IFontRMB = m_labelRMB->fontSize();
  Refresh();
}

void ButtonPayConfig::init(const IPayData& thing, int payID, HasPrice callbackPrice, std::string stringPrice,
                           std::string stringPriceNot, TypeButtonPay type, int Level) {
  // Has to be set before the other init, whose Refresh already uses it in offer().
  m_thing = thing.Iitem()->itemId;
  init(payID, std::move(callbackPrice), std::move(stringPrice), std::move(stringPriceNot), type, Level);
}

void ButtonPayConfig::init(const ButtonPayConfig& button) {
  m_thing = button.m_thing;
  init(button.m_payConfig, button.m_callback, button.m_stringPrice, button.m_stringPriceNot, button.m_type);
  // Comes after init, since show() switches the object by its caption. The copy ends up on or off
  // like its model.
  object().setActive(button.object().isActiveSelf());
}

bool ButtonPayConfig::isBuy() const {
  // Needs a yes from the callback, a price row and at least one price above zero. A row full of
  // zeros gives false, and show() then marks the button as free.
  if (!m_callback || !m_callback() || !m_payConfig) return false;
  const PayConfigItem& price = *m_payConfig;
  return price.priceInCoin > 0 || price.priceInDiamond > 0 || price.priceInFragment > 0 ||
         price.priceInMoney > 0;
}

void ButtonPayConfig::Refresh() {
  // A table update may arrive before init has set a callback.
  if (!m_callback) return;
  show(face());
  setActive(m_objectFragment, false);
  setText(m_labelNumber, toText(m_Level));
  // Read after show(), which may just have switched the button off. Levels below 1 show no number.
  setActive(m_objectNumber, m_Level >= 1 && object().isActiveSelf());
}

ButtonPayConfig::Face ButtonPayConfig::face() const {
  // The first case that fits wins. Without the callback's yes, the button gets the other caption
  // and no price; if that caption is empty, show() hides the button.
  if (!m_callback()) return {.caption = m_stringPriceNot};
  if (!m_payConfig) return {.caption = m_stringPrice};
  const PayConfigItem& price = *m_payConfig;
  // Stands before the other prices: enough fragments leave the caption without an amount, even if
  // the row also names coins.
  if (GameHelper::isFragmentEnough(price)) return {.caption = m_stringPrice};
  // Coins go before diamonds and diamonds before money, so a row with 500 coins and 10 diamonds
  // shows only the 500 coins.
  if (price.priceInCoin >= 1)
    return {.caption = m_stringPrice,
            .icon = iconOf(ItemID::Coin),
            .amount = GameHelper::countText(price.priceInCoin)};
  if (price.priceInDiamond >= 1)
    return {.caption = m_stringPrice,
            .icon = iconOf(ItemID::Diamond),
            .amount = GameHelper::countText(price.priceInDiamond)};
  if (price.priceInMoney > 0) return {.caption = m_stringPrice, .money = toText(price.priceInMoney)};
  if (GameHelper::isOnlyFragment(price)) return {.caption = m_stringPrice};
  // Nothing is left to pay here. A button without a type shows a coin with the amount 0, the
  // others say in words that it is free.
  if (m_type == TypeButtonPay::None)
    return {.caption = m_stringPrice, .icon = iconOf(ItemID::Coin), .amount = GameHelper::countText(0)};
  return {.caption = freeCaption()};
}

std::string ButtonPayConfig::freeCaption() const {
  switch (m_type) {
    case TypeButtonPay::Unlock:
      return "免费解锁";
    case TypeButtonPay::Upgrade:
      return "免费升级";
    case TypeButtonPay::Reborn:
      return "免费进化";
    case TypeButtonPay::QuickUpgrade:
      return "免费一键升级";
    case TypeButtonPay::QuickReborn:
      return "免费一键进化";
    default:
      // Types without words of their own keep the caption they were given.
      return m_stringPrice;
  }
}

// The next level of a thing is the same offer, as long as the player need not pay money for it. Some buttons only open or claim
// something while they have no price.
std::string ButtonPayConfig::offer(const Face& face) const {
  bool isDeal = isBuy() || m_type != TypeButtonPay::None;
  if (!m_callback() || !isDeal) return "";
  // The thing's id takes the place of the price, so "升级" for thing 101 gives "升级101" at each
  // level, however the price grows. Once it needs money, the "?" makes it a different offer.
  // Without a thing, the price itself tells offers apart.
  std::string sold = m_thing ? toText(m_thing) : face.amount + face.money;
  return face.caption + sold + (m_payConfig && GameHelper::needsMoney(*m_payConfig) ? "?" : "");
}

void ButtonPayConfig::show(const Face& face) {
  // With an empty caption the button is hidden, and its parts keep what they showed before.
  object().setActive(!face.caption.empty());
  if (face.caption.empty()) return;
  if (Ref<Button> button = object().get<Button>()) {
    button->setGrey(!m_callback());
    button->setOffer(offer(face));
    button->isFree = !isBuy();
  }
  setActive(m_objectRMB, !face.money.empty());
  // The price gets "购买" behind it only if the caption does not already speak of buying.
  bool saysBuy = GameHelper::IsShowBuyText() && !has(face.caption, {"购", "买"});
  if (!face.money.empty()) setText(m_labelRMB, PriceManager::inYuan(face.money) + (saysBuy ? "购买" : ""));
  // Worked out from the stored size each time, so the full size returns when the switch goes off.
  // When it is on, 40 points become 24, and 30 become 20, since 14 would be below the limit.
  if (m_labelRMB)
    m_labelRMB->setFontSize(
        s_isRMBSmall() ? std::max(m_IFontRMB - kSmallerPrice, kSmallestPrice) : m_IFontRMB);
  setActive(m_objectPay, !face.amount.empty());
  if (m_spritePay && !face.icon.empty()) m_spritePay->setSprite(Sprites::find(face.icon));
  setText(m_labelPay, face.amount);
  // Reworded only here, so that offer() works with the plain caption whatever the switches say.
  setText(m_labelButton, GameHelper::buttonCaption(face.caption));
}

bool GameHelper::IsShowBuyText() {
  return ServerSwitches::UseValidateUI() || TavrinSDK::isOperators();
}

std::string GameHelper::buttonCaption(std::string caption) {
  constexpr int kClaim = 1, kUnlock = 2;
  // The tests for special upgrades use this copy, and "购买" is put before it, so a caption that
  // meets both conditions below still gets the word only once.
  const std::string plain = caption;
  int words = ButtonPayConfig::s_typeShowSpecialText();
  if ((words == kClaim || words == kUnlock) && has(caption, {"购", "买"})) {
    // Swaps the characters singly, which keeps a space between them: "购 买" becomes "领 取" with 1
    // and "解 锁" with 2.
    replace(caption, "购", words == kClaim ? "领" : "解");
    replace(caption, "买", words == kClaim ? "取" : "锁");
  }
  // All characters of a group must occur, so "一键满级" counts as quick, but "一键升级" does not, as it
  // lacks "满".
  bool isQuick = has(plain, {"一", "键", "满", "级"}) || has(plain, {"一", "键", "进", "化"}) ||
                 has(plain, {"超", "级", "进", "化"});
  if (isQuick && ButtonPayConfig::s_isBuyQuickUpgrade()) caption = "购买" + plain;
  if (has(plain, {"觉", "醒"}) && ButtonPayConfig::s_isBuyWing()) caption = "购买" + plain;
  return caption;
}
