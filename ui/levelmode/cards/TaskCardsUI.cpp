/*
 * Shows the current task card, marks its finished tasks and pays out its coins. refresh() takes
 * the progress and the card from TaskCardsManager, and refreshTaskProgress() draws from these two
 * members, so they must be filled first. A claim pays, moves the manager on and then refreshes.
 */
#include "ui/levelmode/cards/TaskCardsUI.h"

#include "core/items/ItemManager.h"
#include "ui/shell/panels/UIManager.h"

const Class TaskCardsUI::description =
    Class::of<TaskCardsUI, IptvPanel>("TaskCardsUI")
        .FIELDS(TaskCardsUI, m_objectTaskItems, m_buttonGetReward)
        .OPERATIONS(TaskCardsUI, onClickGotReward, onClickClose);

void TaskCardsUI::Show() {
  UIManager::instance->ShowPanel(c_name);
  // s_instance is set in onCreated(), so the panel has to be shown before this call.
  s_instance->refresh();
}

void TaskCardsUI::onEnabled() {
  refresh();
  IptvPanel::onEnabled();
}

void TaskCardsUI::refresh() {
  const TaskCardsManager& cards = *TaskCardsManager::intance;
  m_taskProgressList = cards.getCompleteTaskCardsProgressList();
  m_taskItem = cards.getTaskCards(cards.m_curTask);
  refreshTaskProgress();
}

void TaskCardsUI::refreshTaskProgress() {
  const auto& targets = m_taskItem->m_taskNumberList;
  bool isDone = true;
  for (std::size_t i = 0; i < targets.size(); ++i) {
    // Reaching the number is enough: with a target of 3, a progress of 3 sets the stamp and 2 does
    // not.
    bool isReached = m_taskProgressList.at(i).itemNumber >= targets[i];
    m_objectTaskItems.at(i)->find("Spritestamp")->setActive(isReached);
    isDone = isDone && isReached;
  }
  m_buttonGetReward->setActive(isDone);
}

// Only coins are given.
void TaskCardsUI::onClickGotReward() {
  onClickClose();
  const auto& items = m_taskItem->m_rewardItemIDList;
  for (std::size_t i = 0; i < items.size(); ++i)
    if (items[i] == ItemID::Coin)
      ItemManager::instance->AddItem(ItemID::Coin, m_taskItem->m_rewardNumberList.at(i));
  TaskCardsManager::intance->AddTaskID();
  TaskCardsManager::intance->resetCompleteTaskCardProgressList();
  refresh();  // a second press before the panel is gone finds nothing to claim
}

void TaskCardsUI::onClickClose() {
  close();
}

Routine TaskCardsUI::close() {
  // Hiding waits one frame, so a claim that calls onClickClose() first still finishes its work.
  co_await nextFrame();
  UIManager::instance->HidePanel(c_name);
}
