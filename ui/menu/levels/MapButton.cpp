/*
 * Fills a button with the name, icon and marks of the thing that m_payPosCustom selects, depending
 * on whether the player owns it.
 */
#include "ui/menu/levels/MapButton.h"

#include "core/items/Item.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/menu/UIMainBottomButton.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class MapButton::description =
    Class::of<MapButton>("MapButton")
        .FIELDS(MapButton, m_payPosCustom, m_noName, m_icon, m_cdIcon, m_objectTip, m_name);

void MapButton::Init(int showIndex) {
  // An index below 1 leaves the button as it was.
  if (showIndex < 1) return;
  std::shared_ptr<IPayData> thing =
      m_payPosCustom == PayPosCustom::宠物界面
          ? PetManger::instance->current()
          : Showcase::thingOf(m_payPosCustom, showIndex);
  bool isOwned = thing && thing->isGet();
  // A thing not yet owned still shows its name, except for 翅膀界面, where m_noName stands until it is
  // owned.
  bool isNamed = isOwned || (thing && m_payPosCustom != PayPosCustom::翅膀界面);
  m_name->setText(isNamed ? thing->Iitem()->name : m_noName);
  m_cdIcon->setActive(!isOwned);
  m_objectTip->setActive(isOwned && UIMainBottomButton::isReady(*thing));
  GameHelper::SetSpriteCustom(*m_icon, isOwned ? Showcase::iconOf(*thing) : "");
}
