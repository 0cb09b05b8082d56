// Shows what the player gets, and gives it to him when he takes it. The panel "LevelOverRewardUI".
#pragma once

#include "core/items/ItemManager.h"
#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

class LevelRewardItemUI;

class LevelOverRewardUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<LevelOverRewardUI> instnce;
  static constexpr const char* Name = "LevelOverRewardUI";
  using Drops = ItemManager::Items;

  // He gets `rat` times as many of each, and `num` more. `evt` runs when the panel has closed.
  static void Show(const Drops& drops, const Callback<>& evt, float rat = 1, float num = 0,
                   bool showWord = true);

  // Only shows what he has got already.
  static void ShowGiven(const Drops& drops, const Callback<>& evt);

  std::vector<Ref<LevelRewardItemUI>> scripts;  // the cells; the layout has the first one
  float itemWidth = 160;                        // from cell to cell

  void OnCollect();
  void OnClose() override { OnCollect(); }
  void OnVIP();  // for a layout with such a button

  void onCreated() override { instnce = this; }

 private:
  void ShowPage();
  int countOf(const Item& item) const;

  Drops rewards;
  Callback<> onCloseEvt;
  float m_rate = 1, m_number = 0;
  bool showWord = true, m_isGiven = false;
};
