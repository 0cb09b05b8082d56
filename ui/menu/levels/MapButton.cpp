#include "ui/menu/levels/MapButton.h"

#include "core/items/Item.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shop/pay/NextStep.h"

const Class MapButton::description =
    Class::of<MapButton>("MapButton")
        .field("m_payPosCustom", &MapButton::m_payPosCustom)
        .field("m_noName", &MapButton::m_noName)
        .field("m_icon", &MapButton::m_icon)
        .field("m_cdIcon", &MapButton::m_cdIcon)
        .field("m_objectTip", &MapButton::m_objectTip)
        .field("m_name", &MapButton::m_name);

void MapButton::Init(int showIndex) {
  if (showIndex < 1) return;
  std::shared_ptr<IPayData> thing =
      m_payPosCustom == PayPosCustom::宠物界面
          ? PetManger::instance->getPetAttrsByItemID(PetManger::instance->curPetID())
          : Showcase::thingOf(m_payPosCustom, showIndex);
  bool isOwned = thing && thing->isGet();
  bool isNamed = isOwned || (thing && m_payPosCustom != PayPosCustom::翅膀界面);
  m_name->setText(isNamed ? thing->Iitem()->name : m_noName);
  m_cdIcon->setActive(!isOwned);
  m_objectTip->setActive(isOwned && !NextStep(*thing).isLast());
  GameHelper::SetSpriteCustom(*m_icon, isOwned ? thing->Iitem()->spriteName : "");
}
