/*
 * Offers to go on with a fishing contest, and reports the answer once. `init` picks the picture,
 * starts the countdown and changes the state of the run. A click pays from the contest's coins, or
 * sells a pack first; the end of the countdown counts as a no. Both ways go through `answer`,
 * which sets the state back before the event goes out.
 */
#include "ui/hud/contest/GameFishContinueUI.h"

#include "core/data/GameDataManager.h"
#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "engine/base/Format.h"
#include "engine/ui/Text.h"
#include "services/logs/LogSender.h"
#include "ui/hud/contest/CoinPack.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/widgets/Counts.h"
#include "ui/shop/pay/PaymentQuestion.h"

const Class GameFishContinueUI::description =
    Class::of<GameFishContinueUI, IptvPanel>("GameFishContinueUI")
        .FIELDS(GameFishContinueUI, m_textShow, m_textCoins, m_list0, m_list1, m_list2, m_payCoins)
        .operation("OnClickContinue", &GameFishContinueUI::OnClickContinue);

namespace {

constexpr int kSeconds = 10;

}  // namespace

void GameFishContinueUI::Show(int type) {
  UIManager::instance->ShowPanel(Name);
  instance->init(type);
}

void GameFishContinueUI::init(int type) {
  const std::vector<Ref<Object>>* groups[] = {&m_list0, &m_list1, &m_list2};
  for (int i = 0; i < int(std::size(groups)); ++i)
    for (const Ref<Object>& part : *groups[i]) part->setActive(i == type);
  // Has to be set before the countdown starts, which would otherwise run with what an earlier
  // showing left.
  m_time = kSeconds;
  countDown();
  GameRunUI::instance->SetStatePause(false);
  Refresh();
}

void GameFishContinueUI::Refresh() {
  m_textShow->setText(toText(m_time));
  m_textCoins->setText(GameHelper::countText(costNumber()));
}

Routine GameFishContinueUI::countDown() {
  while (m_time > 0) {
    co_await seconds(1);
    --m_time;
    Refresh();
  }
  // Time that runs out is the same as closing the panel.
  OnClose();
}

int GameFishContinueUI::costNumber() const {
  // After the last price the list stays there: with 100, 200 and 300, the sixth time still costs
  // 300. The layout must give at least one price, as `at` throws on an empty list.
  return m_payCoins.at(std::min(*s_time, int(m_payCoins.size()) - 1));
}

void GameFishContinueUI::OnClickContinue() {
  int price = costNumber();
  if (GameDataManager::getVali(G_DataType::Coin_Collection) < price) {
    return CoinPack::buyForContest(*this, PayPosCustom::继续追击界面, 0, [this](bool isPaid) {
      // Starts over after the payment, so the price is checked against the new sum. If the pack
      // was still too small, another is offered.
      if (isPaid) OnClickContinue();
    });
  }
  LogSender::SaveIntentPayInfo(
      PayReason::Buy, ItemID::Coin, -1, CoinPack::kInContest, PayPosCustom::继续追击界面, "");
  CoinPack::spend(price);
  // Raised only after the payment, so the next offer is dearer and a refusal does not change the
  // price.
  ++*s_time;
  answer(true);
}

// The question about more coins ends with the offer that they are for.
void GameFishContinueUI::OnClose() {
  if (PaymentQuestion::instance && PaymentQuestion::instance->isRunning())
    UIManager::instance->HidePanel(PaymentQuestion::Name);
  answer(false);
}

void GameFishContinueUI::answer(bool isContinue) {
  GameRunUI::instance->SetStatePause(true);
  UIManager::instance->HidePanel(Name);
  // Comes last: whoever listens finds the panel hidden and the state of the run set back.
  GameEventDispatcher::dispatcherEvent(nullptr, GameContinueFish(isContinue));
}
