/*
 * Shows the wait for free coins on a ship and pays them out on a click. Both the routine that runs
 * once a second and the click go through showCoins, which alone decides whether there is something
 * to claim. The claim is stored, so it outlasts the panel and the game. A click may also offer an
 * upgrade of the current role.
 */
#include "ui/gear/ships/ButtonShipUI.h"

#include "core/items/ItemManager.h"
#include "core/saved/Saved.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "engine/ui/Text.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipTimeSystem.h"
#include "ui/gear/stronger/UpgradeInGame.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"

const Record ShipPoint::description =
    Record::of<ShipPoint>("ShipPoint")
        .FIELDS(ShipPoint, m_fromPosition, m_toPosition, m_minLevel, m_maxLevel);

const Class ButtonShipUI::description =
    Class::of<ButtonShipUI>("ButtonShipUI")
        .FIELDS(ButtonShipUI, m_listShip, m_labelTime)
        .operation("onClickButton", &ButtonShipUI::onClickButton);

namespace {

constexpr int kCoins = 100;
Saved<int> isClaimed{"button_ship_coins_number", Store::Scrambled};  // 1: since the coins came last

}  // namespace

void ButtonShipUI::onEnabled() {
  place();
  m_labelTime->setText("");  // it stood there when the player left
  refresh();
}

void ButtonShipUI::place() {
  // The level that the player faces next. For a point from 5 to 10, level 5 leaves the ship where
  // it is, 6 to 9 move it to the point's target, and 10 no longer matches.
  int level = ModelLevelCompleteManager::highestLevel() + 1;
  for (const ShipPoint& point : m_listShip) {
    if (point.m_minLevel == level) return;  // it has just come here
    if (point.m_minLevel < level && level < point.m_maxLevel)
      return object().setLocalPosition(point.m_toPosition);
  }
}

Routine ButtonShipUI::refresh() {
  for (;;) {
    // The wait comes first, so the emptied label stays blank for about a second.
    co_await seconds(1);
    showCoins();
  }
}

bool ButtonShipUI::showCoins() const {
  bool isThere = ShipTimeSystem::instance->showReadyTime(m_labelTime);
  // A running wait clears the claim, which opens the next one as soon as the time is ready again.
  if (!isThere) isClaimed = 0;
  if (isClaimed) m_labelTime->setText("已领取");
  return isThere && !isClaimed;
}

void ButtonShipUI::onClickButton() {
  bool isGiven = showCoins();
  if (isGiven) {
    // Further clicks get nothing until showCoins has seen a wait in between.
    isClaimed = 1;
    ItemManager::instance->AddItem(ItemID::Coin, kCoins);
  }
  // The coins are given by now; without a UIManager just the messages and the offer are left out.
  if (!UIManager::instance) return;
  if (isGiven) UIManager::instance->showAlertTip("恭喜你获得100金币");
  float chance = Random::range(0.0f, 1.0f);
  auto role = RoleManager::instance->current();
  // About a third of the clicks offer an upgrade unless the role is on his highest level. It takes
  // the place of the refusal, so such a click shows none even when it came too early.
  if (chance >= 0.333f && chance < 0.666f && !GameHelper::isMaxLevel(*role))
    UpgradeInGame::Show(role, false, false);
  else if (!isGiven)
    GameHelper::refuse("时间未到,暂时无法领取!");
}
