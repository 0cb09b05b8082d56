/*
 * Runs one card of a draw: its back, its turning and the prize on its front. CardUI decides what a
 * click does, while the card itself holds back clicks once it is open, or when it is for VIPs and
 * the player is none. Reset() comes before a new round, and Bind() before GiveReward(), which
 * reads the bound item.
 */
#include "ui/hud/cards/CardItemUI.h"

#include "core/items/ItemManager.h"
#include "engine/scene/Class.h"
#include "services/payment/Charge.h"
#include "ui/hud/cards/CardManager.h"
#include "ui/hud/cards/CardUI.h"
#include "ui/shell/dialogs/UIUniversalView.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/vip/VIPManager.h"

const Class CardItemUI::description =
    Class::of<CardItemUI>("CardItemUI")
        .FIELDS(CardItemUI, rlBack, rlContent, rlFlag2, rlEffect, spLogo, labNum, isVipItem)
        .operation("OnClickCard", &CardItemUI::OnClickCard);

namespace {

constexpr float kHalfTurn = 0.16f;  // seconds

}  // namespace

void CardItemUI::Reset() {
  // A card stopped halfway through its turn is still narrow, so the scale is restored right after.
  m_turning.stop();
  object().setLocalScale(Vec3(1));
  isShowContent = false;
  bindCard = nullptr;
  rlBack->setActive(true);
  rlContent->setActive(false);
  rlFlag2->setActive(isVipItem);
  rlEffect->setActive(false);
}

void CardItemUI::Bind(std::shared_ptr<CardItem> card) {
  bindCard = std::move(card);
  GameHelper::SetSpriteCustom(*spLogo, bindCard->item->spriteName);
  labNum->setText(fmt::format("x{}", bindCard->count));
}

void CardItemUI::Show(const LateCallback<bool>& callback) {
  auto widen = [this](float width) { return Motion::scale(object(), {width, 1, 1}, kHalfTurn); };
  m_turning =
      MotionSequence()
          .then(widen(0))
          .call(*this, [callback] { callback(false); })
          .then(widen(1))
          .call(*this, [callback] { callback(true); });
}

void CardItemUI::ShowContent(bool isGet) {
  isShowContent = true;
  rlBack->setActive(false);
  rlContent->setActive(true);
  rlEffect->setActive(isGet);
}

void CardItemUI::GiveReward(bool showTip) {
  const Item& item = *bindCard->item;
  Charge::give(item.itemId, item.Count());
  rlEffect->setActive(true);
  if (showTip) UIManager::instance->showAlertTip(fmt::format("获得{} x {}", item.name, item.Count()));
}

void CardItemUI::OnClickCard() {
  if (isShowContent) return;
  // The player is asked to become a VIP instead, and the card stays closed meanwhile.
  if (isVipItem && !VIPManager::instance->isVip()) return askForVIP();
  CardUI::instance->OnClickItem(*this);
}

void CardItemUI::askForVIP() {
  CardUI::askForVIP({*this, [this] {
                       GameHelper::dealPay(
                           VIPManager::instance->getMessage(-1), DealReason::Unlock, PayPosCustom::翻牌界面,
                           {*this,
                            [this](bool isPaid) {
                              // Once paid, the click is repeated from the top, so the checks for
                              // an open card and for VIP apply again. Without payment nothing
                              // happens.
                              if (isPaid) OnClickCard();
                            },
                            false});
                     }});
}
