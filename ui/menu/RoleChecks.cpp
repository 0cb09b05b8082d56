/*
 * Picks the role that a menu opens with and decides whether a role can go to a fight. The main
 * path is take(): a role the player lacks is offered or refused, one whose figure is missing
 * brings up a notice, and any other becomes the current one before the caller's `ready` runs. The
 * random choices go through one helper that turns a list of things into a showIndex.
 */
#include "ui/menu/RoleChecks.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/models/GameModelHelper.h"
#include "core/toolkit/Lots.h"
#include "services/facade/TavrinSDK.h"
#include "ui/flow/DataController.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shell/dialogs/NoticeUI.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shop/pay/UnlockQuestion.h"

namespace {

// The list must not be empty and must hold roles: a cast to a reference throws std::bad_cast for
// anything else.
int anyOf(const GameHelper::Things& roles) {
  return dynamic_cast<const RoleAttr&>(*Lots::oneOf(roles)).showIndex;
}

}  // namespace

int RoleChecks::first(bool isShowUnlock) {
  const RoleManager& roles = *RoleManager::instance;
  bool hasWon = ModelLevelCompleteManager::highestLevel() > 0;
  // If the player lacks no role, the draw is among all pages, so the menu still opens with a
  // random one.
  if (isShowUnlock && ServerSwitches::IsRandomRole() && hasWon) {
    auto missing = GameHelper::getListAvailableUnlock(roles);
    return missing.empty() ? Lots::oneOf(roles.pages()) : anyOf(missing);
  }
  int current = Showcase::currentRole();
  OstrunLog::Log("m_roleIndex===============", current);
  return current;
}

int RoleChecks::anyOwned() {
  auto owned = GameHelper::getListAvailableIsGet(*RoleManager::instance);
  return owned.empty() ? Showcase::currentRole() : anyOf(owned);
}

bool RoleChecks::hasCome(const RoleAttr& role) {
  auto maker = GameModelHelper::getGameModelHelperByItemIDStart(int(ItemIDCustom::Role1));
  // Without a helper for the figures there is nothing to wait for, and the role passes.
  if (!maker || maker->HasModel(role.itemID)) return true;
  OstrunLog::Log("提示下载人物");
  std::string name = role.Iitem()->name;
  NoticeUI::Show(name + "还未到场，是否通知" + name + "参加?", {});
  return false;
}

void RoleChecks::take(Component& panel, const std::shared_ptr<RoleAttr>& role, PayPosCustom pos,
                      const Callback<>& ready, const Callback<>& declined) {
  if (!role->isGet()) {
    if (!TavrinSDK::isOperators()) return offer(panel, role, role->Iitem()->name, pos, declined);
    GameHelper::refuse("当前人物未购买！");
    return declined();
  }
  // Here neither callback runs: the player has his notice, and the caller's screen stays as it is.
  if (!hasCome(*role)) return;
  // The choice is set and saved before `ready`, so that whatever it opens already finds this role
  // as the current one.
  RoleManager::instance->setICurrentID(role->itemID);
  DataController::SaveGameData(false);
  ready();
}

void RoleChecks::offer(Component& panel, const std::shared_ptr<RoleAttr>& role, const std::string& called,
                       PayPosCustom pos, const Callback<>& declined) {
  // A late order may bring him while the player is asked.
  auto answered = [role, declined](bool isPaid) {
    if (!isPaid && !role->isGet()) declined();
  };
  UnlockQuestion::ask(
      panel, role, {.tile = "提 示", .info = called + "未购买,是否立即花费{0}购买?", .ok = "好 的"}, pos,
      {panel, answered, false});
}
