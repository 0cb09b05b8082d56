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
        .field("m_listUp", &UIButtonFish::m_listUp)
        .field("m_listOff", &UIButtonFish::m_listOff)
        .field("m_listSpread", &UIButtonFish::m_listSpread)
        .field("m_listQuality", &UIButtonFish::m_listQuality)
        .field("m_qualityInterval", &UIButtonFish::m_qualityInterval)
        .field("m_labelName", &UIButtonFish::m_labelName)
        .field("m_labelPrice", &UIButtonFish::m_labelPrice)
        .field("m_spriteItem", &UIButtonFish::m_spriteItem)
        .operation("OnClickBuy", &UIButtonFish::OnClickBuy)
        .operation("OnClickSell", &UIButtonFish::OnClickSell);

void UIButtonFish::init(std::shared_ptr<FishConfig> fc) {
  m_fish = std::move(fc);
  Refresh();
}

void UIButtonFish::Refresh() {
  auto item = m_fish->Iitem();
  int rise = m_fish->getCurrentPrice() - m_fish->getPreviousPrice();
  m_labelName->setText(fillIn("{0} {1:N1}斤", item->name, m_fish->weight()));
  for (const Ref<Object>& mark : m_listOff) mark->setActive(rise < 1);
  for (const Ref<Object>& mark : m_listUp) mark->setActive(rise > 0);
  m_labelPrice->setText(toText(m_fish->getCurrentPrice()));
  showStars(m_fish->Quality);
  GameHelper::SetSpriteCustom(*m_spriteItem, item->spriteName);
  for (const Ref<Text>& spread : m_listSpread) spread->setText(fillIn(rise > 0 ? "+{0}" : "{0}", rise));
}

void UIButtonFish::showStars(int count) {
  showCells(m_listQuality, count);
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
