/*
 * Runs the fish market panel: it lays out a row for each fish on the market and shows how long the
 * prices still hold. Enabling the panel builds the rows, then listens to FishManager, whose news
 * redraws the active rows, and then starts watch, which draws new prices whenever the countdown
 * has run out.
 */
#include "ui/events/fish/UIFish.h"

#include "engine/base/Format.h"
#include "engine/ui/Text.h"
#include "ui/events/fish/FishManager.h"
#include "ui/events/fish/UIButtonFish.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/widgets/Cells.h"

const Class UIFish::description = Class::of<UIFish, IptvPanel>("UIFish").FIELDS(
    UIFish, m_buttonfish, m_buttonInterval, m_labelTime, m_second);

void UIFish::Show() {
  UIManager::instance->ShowPanel(Name, UIManager::instance->GetTopPanelZ() + kAbovePage);
}

void UIFish::init() {
  auto fish = FishManager::instance->onMarket();
  showCells(m_buttonfish, int(fish.size()));
  // Centres the column on zero: three rows 100 apart stand at -100, 0 and 100.
  float first = -m_buttonInterval * float(fish.size() - 1) / 2;
  for (int i = 0; i < int(fish.size()); ++i) {
    m_buttonfish[i]->object().setLocalPosition({0, first + m_buttonInterval * float(i), 0});
    m_buttonfish[i]->init(fish[i]);
  }
}

void UIFish::Refresh() {
  for (const Ref<UIButtonFish>& row : m_buttonfish)
    if (row->object().isActive()) row->Refresh();
}

void UIFish::OnClose() {
  UIManager::instance->HidePanel(Name);
}

void UIFish::onEnabled() {
  IptvPanel::onEnabled();
  init();
  FishManager::instance->addListener({*this, &UIFish::Refresh});
  watch();
}

void UIFish::onDisabled() {
  // Names the same object and method as in onEnabled, so that it is this listener that goes.
  FishManager::instance->removeListener({*this, &UIFish::Refresh});
  IptvPanel::onDisabled();
}

// The prices hold while the game is closed, too, so that nobody draws new ones by starting it again.
Routine UIFish::watch() {
  bool isFirstVisit = !Saved<Date>(kPriceTime, Store::Scrambled).exists();
  for (;;) {
    // Without a saved time the first pass counts as run out, so a new player gets prices at once.
    // The exchange clears the flag, and later passes ask the countdown.
    int left = std::exchange(isFirstVisit, false) ? 0 : m_prices.left(int(m_second));
    if (left <= 0) {
      m_prices.restart(left = int(m_second));
      FishManager::instance->randomFishPrice();
      FishManager::instance->upgradeWeight();  // whoever trades sees the new price, too
    }
    m_labelTime->setText(fillIn("{0:D2}:{1:D2}:{2:D2}", left / 3600 % 24, left / 60 % 60, left % 60));
    co_await seconds(1);
  }
}
