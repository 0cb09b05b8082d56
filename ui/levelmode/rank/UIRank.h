// The contest that is on: how long it lasts, who leads, and where the player stands.
#pragma once

#include "engine/base/Global.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "services/ranks/CompetitionManager.h"
#include "ui/levelmode/rank/UIRankItem.h"
#include "ui/shell/remote/IptvPanel.h"

class UIRank final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIRank> instance;
  static constexpr const char* Name = "UIRank";

  static void Show();
  static void Hide();

  // Of the last contest that the server named.
  static std::string s_id();                    // empty without one
  static const Asset<Sprite>& getBackground();  // none until the picture is there; a call fetches it
  static void setNickName(const std::string& name);

  std::vector<Ref<UIRankItem>> m_listRankItem;  // the layout has the first row
  Ref<UIRankItem> m_rankItemMy;
  Ref<Text> m_textTitle, m_textTime;
  Ref<Object> m_objectEmpty;  // says that nobody stands here yet
  std::string testData;       // stands in for the server in the level editor

  void initData();  // asks the server
  void OnClose() override;

  void onCreated() override;
  void onEnabled() override;

 private:
  using Contest = std::shared_ptr<const CompetitionData>;
  static void ask();
  static void getData(const Contest& data);

  void Refresh();
  void RefreshRank();
  void RefreshMyRank();
  Routine RefreshTime();

  static inline Global<Contest> s_data;
  static inline Global<double> s_end;  // in real time, when the contest ends
  static inline Global<Asset<Sprite>> m_spriteBackground;

  RoutineSlot m_counting;
};
