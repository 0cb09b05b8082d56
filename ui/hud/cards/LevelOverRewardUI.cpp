/*
 * Shows a row of rewards and hands them over when the player takes them or closes the panel.
 * `Show` stores the list, the factors and the listener before it builds the cells. `OnCollect`
 * gives the items unless they were given before, hides the panel and tells the listener.
 */
#include "ui/hud/cards/LevelOverRewardUI.h"

#include "services/payment/Charge.h"
#include "ui/audio/MusicManager.h"
#include "ui/hud/cards/LevelRewardItemUI.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/widgets/Cells.h"

const Class LevelOverRewardUI::description =
    Class::of<LevelOverRewardUI, IptvPanel>("LevelOverRewardUI")
        .FIELDS(LevelOverRewardUI, scripts, itemWidth)
        .OPERATIONS(LevelOverRewardUI, OnCollect, OnVIP);

namespace {

constexpr int kAboveCards = 1000;

}  // namespace

void LevelOverRewardUI::Show(const Drops& drops, const Callback<>& evt, float rat, float num, bool showWord) {
  // Comes first, because `onCreated` sets `instnce`.
  UIManager::instance->ShowPanel(Name, UIManager::instance->GetTopPanelZ() + kAboveCards);
  instnce->rewards = drops;
  instnce->onCloseEvt = evt;
  instnce->m_rate = rat;
  instnce->m_number = num;
  instnce->showWord = showWord;
  instnce->m_isGiven = false;
  instnce->ShowPage();
}

void LevelOverRewardUI::ShowGiven(const Drops& drops, const Callback<>& evt) {
  Show(drops, evt);
  // Set after `Show`, which clears it for each new list.
  instnce->m_isGiven = true;
}

int LevelOverRewardUI::countOf(const Item& item) const {
  // The fraction is cut off: 3 items at a rate of 1.5 and 1 more make 5.5, so 5. The cells, the
  // gift and the tip all count this way.
  return int(m_rate * float(item.Count()) + m_number);
}

void LevelOverRewardUI::ShowPage() {
  int count = int(rewards.size());
  showCells(scripts, count);
  for (int i = 0; i < count; ++i) {
    // Centres the row on 0: with a width of 160, three cells lie at -160, 0 and 160, two at -80
    // and 80.
    float place = float(i) - float(count - 1) / 2;
    auto item = ItemManager::instance->GetItem(rewards[i]->itemId);
    scripts[i]->Show(item->spriteName, countOf(*rewards[i]), {place * itemWidth, 0, 0});
  }
}

// The listener comes last, and the panel holds nothing any more: it may be opened again for other rewards.
void LevelOverRewardUI::OnCollect() {
  std::string tip;
  // Taking the list out first means that a second call gives nothing again.
  for (const auto& item : std::exchange(rewards, {})) {
    if (!m_isGiven) Charge::give(item->itemId, countOf(*item));
    tip += fmt::format("获得{} x {}\n", item->name, countOf(*item));
  }
  if (!tip.empty() && showWord) UIManager::instance->showAlertTip(tip);
  MusicManager::PlayGetReward();
  UIManager::instance->HidePanel(Name);
  onCloseEvt.fire();
}

void LevelOverRewardUI::OnVIP() {
  (*ModelLevelUIController::ModelLevelImpl)->ShowVIP(PayPosCustom::体力界面);
}
