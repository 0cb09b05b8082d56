/*
 * Opens the bar, readies its buttons and keeps the cooldown that they share. An upgrade event
 * calculates it anew, which counts from the next use on, as a running button keeps its own time.
 */
#include "ui/hud/props/GameRunPropUI.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "engine/scene/Class.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/hud/props/GameRunPropButton.h"
#include "ui/hud/props/GameRunPropTipsUI.h"

const Class GameRunPropUI::description =
    Class::of<GameRunPropUI>("GameRunPropUI").FIELDS(GameRunPropUI, m_listButton, m_propTips);

namespace {

constexpr float kCooldown = 15;  // seconds, without bonuses

}  // namespace

void GameRunPropUI::Show() {
  m_propTips->Hide();
  init();
}

void GameRunPropUI::init() {
  // Comes before the buttons, since each of them reads this time when it refreshes.
  initCDTime();
  object().setActive(true);
  for (const Ref<GameRunPropButton>& button : m_listButton) button->init();
}

void GameRunPropUI::initCDTime() {
  *s_cdTime = AdditionManager::instance->CalcPropCDTimeResult(kCooldown);
}

void GameRunPropUI::onEnabled() {
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &GameRunPropUI::OnRoleUpgradeEvent);
}
