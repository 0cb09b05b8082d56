/*
 * Splits card rows into tasks and rewards, and keeps the player's card and progress in saved
 * values. m_curTask chooses the card, whose lists say which items count and how many are wanted.
 * Progress is saved by the task's place, not by card, so the numbers stay when AddTaskID moves on,
 * until they are reset or overwritten.
 */
#include "ui/levelmode/cards/TaskCardsManager.h"

#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"

const Record TaskCardsItem::description =
    Record::of<TaskCardsItem>("TaskCardsItem").FIELDS(TaskCardsItem, ID, taskStrs, rewardStrs);

namespace {

Saved<int> savedItem{"taskcardsData_itemid", Store::Scrambled, -1};
Saved<int> savedNumber{"taskcardsData_itemNumber", Store::Scrambled};

// A field that is absent or no number adds nothing, so the lists may be shorter than the text has
// tasks; at() covers that when they are read.
void addNumber(std::vector<int>& numbers, const std::vector<std::string>& fields, std::size_t place) {
  if (auto number = place < fields.size() ? parseInt(fields[place]) : std::nullopt)
    numbers.push_back(*number);
}

int at(const std::vector<int>& numbers, int place, int otherwise) {
  return place < int(numbers.size()) ? numbers[place] : otherwise;
}

}  // namespace

void TaskCardsItem::parse() {
  m_taskInfoList.clear();
  for (auto list : {&m_taskItemIDList, &m_taskNumberList, &m_rewardItemIDList, &m_rewardNumberList})
    list->clear();
  for (const std::string& task : split(taskStrs, '#')) {
    auto fields = split(task, '_');
    m_taskInfoList.push_back(fields[0]);
    addNumber(m_taskItemIDList, fields, 1);
    addNumber(m_taskNumberList, fields, 2);
  }
  for (const std::string& reward : split(rewardStrs, '#')) {
    auto fields = split(reward, '_');
    addNumber(m_rewardItemIDList, fields, 0);
    addNumber(m_rewardNumberList, fields, 1);
  }
}

void TaskCardsManager::Initialize() {
  m_cards.parse = [](TaskCardsItem& card) { card.parse(); };
  m_cards.load();
}

void TaskCardsManager::AddTaskID() {
  int next = m_curTask + 1;
  // With 5 rows, 4 leads to 5, and 5 leads to 0. Where no row has the id 0, getTaskCards then
  // falls back to the first row.
  m_curTask = next > int(m_cards.rows().size()) ? 0 : next;
}

std::shared_ptr<TaskCardsItem> TaskCardsManager::getTaskCards(int id) const {
  auto card = m_cards.find(id);
  // The result is null only when the table has no rows, which is why the callers test it.
  return card || m_cards.rows().empty() ? card : m_cards.rows()[0];
}

TaskCardsData TaskCardsManager::getCurrentTaskCardsWithID(int itemID) const {
  TaskCardsData wanted;
  auto card = getTaskCards(m_curTask);
  // When two tasks count the same item, the later one decides; when none does, the number stays 0.
  // The itemID of the result is left at -1.
  for (int i = 0; card && i < int(card->m_taskItemIDList.size()); ++i)
    if (card->m_taskItemIDList[i] == itemID) wanted.itemNumber = at(card->m_taskNumberList, i, 0);
  return wanted;
}

void TaskCardsManager::saveTaskCardsData(const TaskCardsData& tcd) {
  savedItem = tcd.itemID;
  savedNumber = tcd.itemNumber;
}

void TaskCardsManager::getTaskCardsData(TaskCardsData& tcd) const {
  tcd = {savedItem, savedNumber};
}

Saved<int> TaskCardsManager::progress(int task) {
  return {"task_cards_data_progress_" + toText(task), Store::Scrambled};
}

TaskCardsManager::Progress TaskCardsManager::getCompleteTaskCardsProgressList() const {
  auto card = getTaskCards(m_curTask);
  Progress list;
  // The list has kTasks entries even without a card; a place without an item gets the id -1.
  for (int i = 0; i < kTasks; ++i)
    list.push_back({card ? at(card->m_taskItemIDList, i, -1) : -1, progress(i)});
  return list;
}

void TaskCardsManager::saveCopmleteTaskCardsProgressList(const Progress& list) {
  // Only the numbers are stored, under their place in the list. The item ids are taken from the
  // current card when the list is read again.
  for (int i = 0; i < int(list.size()); ++i) progress(i) = list[i].itemNumber;
}

void TaskCardsManager::resetCompleteTaskCardProgressList() {
  // Fresh entries hold the number 0, so this overwrites each task's progress with 0.
  saveCopmleteTaskCardsProgressList(Progress(kTasks));
}

bool TaskCardsManager::getCompleteTaskCardsWithItemID(int id) const {
  return getCompleteTaskCardsWithItemID(id, getCompleteTaskCardsProgressList()) >= 0;
}

int TaskCardsManager::getCompleteTaskCardsWithItemID(int itemID, const Progress& list) const {
  // The first match counts if several tasks share an item.
  auto found = std::ranges::find(list, itemID, &TaskCardsData::itemID);
  return found == list.end() ? -1 : int(found - list.begin());
}
