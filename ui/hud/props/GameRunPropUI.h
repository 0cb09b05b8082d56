// A bar of things that the player owns and can use in a run. So far no kind of run has such things.
#pragma once

#include "engine/base/Global.h"
#include "engine/scene/Object.h"

class GameRunPropButton;
class GameRunPropTipsUI;
struct ItemUpgradeEvent;

class GameRunPropUI final : public Component {
 public:
  static const Class description;
  static inline Global<float> s_cdTime{15};  // seconds until a button can be used again

  std::vector<Ref<GameRunPropButton>> m_listButton;
  Ref<GameRunPropTipsUI> m_propTips;

  void Show();
  void init();
  void Hide() { object().setActive(false); }
  static void initCDTime();  // as short as the player's gear makes it

  void onEnabled() override;

 private:
  void OnRoleUpgradeEvent(const ItemUpgradeEvent&) { initCDTime(); }
};
