#include "ui/menu/RoleChecks.h"

#include "core/items/Item.h"
#include "core/log/OstrunLog.h"
#include "core/models/GameModelHelper.h"
#include "ui/gear/roles/RoleAttr.h"
#include "ui/shell/dialogs/NoticeUI.h"

bool RoleChecks::hasCome(const RoleAttr& role) {
  auto maker = GameModelHelper::getGameModelHelperByItemIDStart(int(ItemIDCustom::Role1));
  if (!maker || maker->HasModel(role.itemID)) return true;
  OstrunLog::Log("提示下载人物");
  std::string name = role.Iitem()->name;
  NoticeUI::Show(name + "还未到场，是否通知" + name + "参加?", {});
  return false;
}
