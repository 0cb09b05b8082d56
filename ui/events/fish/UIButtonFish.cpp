/*
 * Shows one kind of fish on the market, with the weight held, the price and its change, and opens
 * the dialog for buying or selling it. init has to come first, since the other methods read
 * m_fish. Refresh reads the saved values anew, so it can be repeated after a change.
 */
#include "ui/events/fish/UIButtonFish.h"

#include "core/items/Item.h"
#include "engine/base/Format.h"
#include "engine/scene/Class.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/events/fish/FishConfig.h"
#include "ui/events/fish/UIFishBuySell.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/Cells.h"

const Class UIButtonFish::description =
    Class::of<UIButtonFish>("UIButtonFish")
        .FIELDS(UIButtonFish, m_listUp, m_listOff, m_listSpread, m_listQuality, m_qualityInterval,
                m_labelName, m_labelPrice, m_spriteItem)
        .OPERATIONS(UIButtonFish, OnClickBuy, OnClickSell);

void UIButtonFish::init(std::shared_ptr<FishConfig> fc) {
  m_fish = std::move(fc);
  Refresh();
}

void UIButtonFish::Refresh() {
  auto item = m_fish->Iitem();
  int rise = m_fish->getCurrentPrice() - m_fish->getPreviousPrice();
  m_labelName->setText(fillIn("{0} {1:N1}斤", item->name, m_fish->weight()));
  // An unchanged price counts as not risen, so one of the two lists is seen and the other hidden.
  for (const Ref<Object>& mark : m_listOff) mark->setActive(rise < 1);
  for (const Ref<Object>& mark : m_listUp) mark->setActive(rise > 0);
  m_labelPrice->setText(toText(m_fish->getCurrentPrice()));
  showStars(m_fish->Quality);
  GameHelper::SetSpriteCustom(*m_spriteItem, item->spriteName);
  // A fall brings its own minus sign, so just the plus is added: 12 gives "+12", -3 gives "-3".
  for (const Ref<Text>& spread : m_listSpread) spread->setText(fillIn(rise > 0 ? "+{0}" : "{0}", rise));
}

void UIButtonFish::showStars(int count) {
  showCells(m_listQuality, count);
  // Centres the row: three stars at interval 20 begin at -20 and end at 20.
  float first = -m_qualityInterval * float(count - 1) / 2;
  for (int i = 0; i < count; ++i)
    m_listQuality[i]->object().setLocalPosition({first + m_qualityInterval * float(i), 0, 0});
}

void UIButtonFish::OnClickBuy() {
  UIFishBuySell::Show(m_fish->itemID, TypeFishBuySell::Buy);
}
void UIButtonFish::OnClickSell() {
  UIFishBuySell::Show(m_fish->itemID, TypeFishBuySell::Sell);
}
