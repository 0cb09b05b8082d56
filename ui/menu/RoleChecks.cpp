#include "ui/menu/RoleChecks.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/models/GameModelHelper.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "services/facade/TavrinSDK.h"
#include "services/prices/PayConfigManager.h"
#include "ui/flow/DataController.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shell/dialogs/NoticeUI.h"
#include "ui/shell/dialogs/UIQuickToBuyView.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/pay/Progression.h"

namespace {

int anyOf(const GameHelper::Things& roles) {
  return dynamic_cast<const RoleAttr&>(*roles.at(Random::range(0, int(roles.size())))).showIndex;
}

// "阿灯未购买,是否立即花费…": in the way in which he is sold first. Empty when he has no price.
std::string questionAbout(const RoleAttr& role, const PayConfigItem& price) {
  std::string name = role.Iitem()->name;
  if (GameHelper::isOnlyMoney(price))
    return name + "未购买,是否花费" + toText(price.priceInMoney) + "元购买？";
  bool inCoins = price.priceInCoin > 0;
  int amount = inCoins ? price.priceInCoin : price.priceInDiamond;
  if (amount <= 0) return "";
  auto currency = ItemManager::instance->GetItem(inCoins ? ItemID::Coin : ItemID::Diamond);
  return name + "未购买,是否立即花费" + toText(amount) + currency->name + "购买?";
}

void offerRole(Component& panel, const std::shared_ptr<RoleAttr>& wanted, PayPosCustom pos,
               const Callback<>& declined) {
  if (TavrinSDK::isOperators()) {
    UIManager::instance->showAlertTip("当前人物未购买！");
    return declined();
  }
  auto price = PayConfigManager::instance->getPayConfig(wanted->getPayConfigIDUnlock());
  std::string question = price ? questionAbout(*wanted, *price) : "";
  if (question.empty()) return;
  auto answered = [declined](bool isPaid) {
    if (!isPaid) declined();
  };
  auto buy = [&panel, wanted, pos, answered] {
    GameHelper::dealPay(wanted, DealReason::Unlock, pos, {panel, answered, false});
  };
  // Before a payment the player is asked anyway.
  if (GameHelper::isOnlyMoney(*price) || !GameHelper::isEnoughCoin(*price)) return buy();
  UIQuickToBuyView::Show(
      {.tile = "提 示",
       .info = question,
       .spriteName = wanted->Iitem()->spriteName,
       .ok = GameHelper::isOnlyMoney(*price) ? "购 买" : "好 的",
       .cancel = "取 消"},
      {panel, [buy, declined](bool isWanted) {
         UIQuickToBuyView::Hide();
         isWanted ? buy() : declined();
       }});
}

}  // namespace

int RoleChecks::first(bool isShowUnlock) {
  const RoleManager& roles = *RoleManager::instance;
  bool hasWon = ItemManager::instance->GetItem(ItemID::GameLevel)->Count() > 0;
  if (isShowUnlock && ServerSwitches::IsRandomRole() && hasWon) {
    auto missing = GameHelper::getListAvailableUnlock(roles);
    return missing.empty() ? Random::range(1, roles.getRoleCount() + 1) : anyOf(missing);
  }
  return Showcase::currentRole();
}

int RoleChecks::anyOwned() {
  return anyOf(GameHelper::getListAvailableIsGet(*RoleManager::instance));
}

bool RoleChecks::hasCome(const RoleAttr& role) {
  auto maker = GameModelHelper::getGameModelHelperByItemIDStart(int(ItemIDCustom::Role1));
  if (!maker || maker->HasModel(role.itemID)) return true;
  OstrunLog::Log("提示下载人物");
  std::string name = role.Iitem()->name;
  NoticeUI::Show(name + "还未到场，是否通知" + name + "参加?", {});
  return false;
}

void RoleChecks::take(Component& panel, const std::shared_ptr<RoleAttr>& role, PayPosCustom pos,
                      const Callback<>& ready, const Callback<>& declined) {
  if (!role->isGet()) return offerRole(panel, role, pos, declined);
  if (!hasCome(*role)) return;
  RoleManager::instance->setICurrentID(role->itemID);
  DataController::SaveGameData(false);
  ready();
}
