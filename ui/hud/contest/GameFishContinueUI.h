// When the time of a fishing contest is up, the player can go on for some of the contest's coins, as long as a countdown runs. Each
// time costs more. He answers with the event `GameContinueFish`.
#pragma once

#include "core/events/GameEvent.h"
#include "engine/base/Global.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

class Text;

struct GameContinueFish : GameEvent {
  static constexpr const char* Tag = "GameContinueFish";
  explicit GameContinueFish(bool isContinue) : GameEvent(Tag), isContinue(isContinue) {}
  bool isContinue;
};

class GameFishContinueUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<GameFishContinueUI> instance;
  static constexpr const char* Name = "GameFishContinueUI";
  static inline Global<int> s_time;  // how often the player has gone on in this run

  static void Show(int type);  // which of the three pictures it has, from 0 on
  void Refresh();
  void OnClickContinue();
  void OnClose() override;

  // Set by the layout.
  Ref<Text> m_textShow, m_textCoins;                   // the seconds that are left, and the price
  std::vector<Ref<Object>> m_list0, m_list1, m_list2;  // what belongs to each picture
  std::vector<int> m_payCoins;                         // the price of the first time, the second, …

  void onCreated() override { instance = this; }

 private:
  void init(int type);
  Routine countDown();
  int costNumber() const;
  void answer(bool isContinue);

  int m_time = 10;
};
