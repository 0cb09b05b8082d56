// The card that is played, with a mark on each task that is done. Nothing opens it so far.
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "ui/levelmode/cards/TaskCardsManager.h"
#include "ui/shell/remote/IptvPanel.h"

class TaskCardsUI final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* c_name = "TaskCardsUI";

  static void Show();  // anew, if it is open

  void refresh();
  void onClickGotReward();
  void onClickClose();
  void OnClose() override { onClickClose(); }

  // Set by the layout.
  std::vector<Ref<Object>> m_objectTaskItems;  // each has the mark "Spritestamp"
  Ref<Object> m_buttonGetReward;

  void onCreated() override { s_instance = this; }
  void onEnabled() override;

 private:
  static inline Singleton<TaskCardsUI> s_instance;

  void refreshTaskProgress();
  Routine close();

  std::shared_ptr<TaskCardsItem> m_taskItem;
  TaskCardsManager::Progress m_taskProgressList;
};
