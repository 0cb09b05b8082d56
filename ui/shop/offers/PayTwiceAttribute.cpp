/*
 * Fills the card of the offered thing and the buttons that choose its kind. The card lets its base
 * class show the offer, then takes picture and level from what shownFor returns, which may be
 * another thing than the offer. A button compares its tag with the word for the chosen kind and
 * turns on one of two looks.
 */
#include "ui/shop/offers/PayTwiceAttribute.h"

#include "core/items/Item.h"
#include "core/log/OstrunLog.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/gear/records/Progression.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class PayTwiceAttribute::description =
    Class::of<PayTwiceAttribute, OfferCard>("PayTwiceAttribute")
        .FIELDS(PayTwiceAttribute, m_icon, m_level, m_weaponTip);
const Class PayTwiceBtn::description =
    Class::of<PayTwiceBtn>("PayTwiceBtn").FIELDS(PayTwiceBtn, m_tag, m_normalStatus, m_pressStatus);

void PayTwiceAttribute::Init(const std::shared_ptr<IPayData>& paydata) {
  OstrunLog::Log("itemId==", paydata->Iitem()->itemId);
  show(paydata);
  auto shown = shownFor(paydata);
  GameHelper::SetSpriteCustom(*m_icon, Showcase::iconOf(*shown));
  m_level->setText(toText(GameHelper::getLevel(*shown)) + "/" + toText(shown->getMaxLevel()));
  // The pointers are compared, so the tip stays off when the card shows the offer itself.
  m_weaponTip->setActive(shown != paydata && !ServerSwitches::UseValidateUI());
}

void PayTwiceBtn::Init(PayPosCustom payPosCustom) {
  constexpr std::pair<PayPosCustom, const char*> kWords[] = {
      {PayPosCustom::武器界面, "weapon"}, {PayPosCustom::宠物界面, "pet"}, {PayPosCustom::翅膀界面, "wing"}};
  // A kind that is not in the table changes nothing: the buttons keep their last look.
  for (auto [kind, word] : kWords) {
    if (kind != payPosCustom) continue;
    m_pressStatus->setActive(m_tag == word);
    m_normalStatus->setActive(m_tag != word);
  }
}
