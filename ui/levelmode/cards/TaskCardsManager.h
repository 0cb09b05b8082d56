// Cards with three tasks each. Whoever has done them gets the card's reward, and the next card.
#pragma once

#include "core/saved/Saved.h"
#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

// A row of the table "taskCardAttrs".
struct TaskCardsItem {
  static const Record description;

  int ID = 1;
  std::string taskStrs;    // "打倒小鬼_2_300#…": a text, the item that counts, and how many
  std::string rewardStrs;  // "2_500#…"

  // The same, one entry for each task and each reward.
  std::vector<std::string> m_taskInfoList;
  std::vector<int> m_taskItemIDList, m_taskNumberList, m_rewardItemIDList, m_rewardNumberList;

  void parse();
};

struct TaskCardsData {
  int itemID = -1, itemNumber = 0;
};

class TaskCardsManager {
 public:
  static inline Lazy<TaskCardsManager> intance;
  static constexpr const char* c_task_cards_attrs = "taskCardAttrs";
  static constexpr int kTasks = 3;  // on each card
  using Progress = std::vector<TaskCardsData>;

  void Initialize();

  Saved<int> m_curTask{"task_cur_order", Store::Scrambled};  // the card that is played
  void AddTaskID();                                          // the next one; after the last, the first
  // The first one where there is none with that id.
  std::shared_ptr<TaskCardsItem> getTaskCards(int id) const;

  void initTaskCardsData(TaskCardsData& tcd) const { tcd = {}; }
  TaskCardsData getCurrentTaskCardsWithID(int itemID) const;  // how many of it the card wants
  void saveTaskCardsData(const TaskCardsData& tcd);
  void getTaskCardsData(TaskCardsData& tcd) const;

  // What the player has so far, for each task.
  Progress getCompleteTaskCardsProgressList() const;
  void saveCopmleteTaskCardsProgressList(const Progress& list);
  void resetCompleteTaskCardProgressList();
  bool getCompleteTaskCardsWithItemID(int id) const;                           // a task counts that item
  int getCompleteTaskCardsWithItemID(int itemID, const Progress& list) const;  // its place, or -1

 private:
  static Saved<int> progress(int task);

  ConfigTable<TaskCardsItem> m_cards{c_task_cards_attrs, &TaskCardsItem::ID};
};
