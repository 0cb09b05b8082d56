#include "ui/hud/offers/Revival.h"

#include "core/data/GameDataManager.h"
#include "core/saved/Saved.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/results/GameOverUI.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/skills/GameRunSkillUI.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

Saved<int> freeRevivals{"free_resurrect_count", Store::Scrambled};  // that were used
constexpr int kFreeRevivals = 1;

constexpr int kRevivalPrice = 5;                  // diamonds, and as many more for each one before
constexpr int kDearestRevival = 50;               // unless the server says otherwise
constexpr int kSmallPack = 70, kLargePack = 180;  // diamonds that money buys when they do not suffice
constexpr int kPanelOfRevivals = 8;               // the logs know it by this number

void payDiamonds() {
  auto price = std::make_shared<PayConfigItem>();
  price->priceInDiamond = Revival::cost();
  price->priceInLess = price->priceInDiamond <= kSmallPack ? kSmallPack : kLargePack;
  // As long as the panel of this death is open, the hero lies there.
  Component& asker = PushUI::instance ? static_cast<Component&>(*PushUI::instance) : *WQUIInterface::instance;
  auto revive = [](bool isPaid) {
    if (!isPaid) return;
    GameDataManager::addVal(G_DataType::Resurrect_Count, 1);
    Revival::comeBack();
  };
  GameHelper::payMoment(ItemID::Resurrect, price, PayPosCustom::死亡复活界面, {asker, revive, false},
                        RoleManager::instance->curRoleID(), kPanelOfRevivals);
}

}  // namespace

bool Revival::isFirst() {
  return freeRevivals < kFreeRevivals;
}

int Revival::cost() {
  if (isFirst() || VIPManager::instance->canResurrect()) return 0;
  int price = kRevivalPrice * (GameDataManager::getVali(G_DataType::Resurrect_Count) + 1);
  return std::max(std::min(price, ServerSwitches::GetResurrectMax(kDearestRevival)), 0);
}

void Revival::buy() {
  if (isFirst()) {
    comeBack();
    freeRevivals = freeRevivals + 1;
  } else if (VIPManager::instance->canResurrect()) {
    comeBack();
    VIPManager::instance->AddResurrectd();
  } else {
    payDiamonds();
  }
}

void Revival::comeBack() {
  PushUI::Hide(false);
  GameOverUI::Hide();
  WQUIInterface::instance->mInf->Resurrection();
  if (GameRunUI::instance) GameRunUI::instance->m_skillUI->Refresh();
}
