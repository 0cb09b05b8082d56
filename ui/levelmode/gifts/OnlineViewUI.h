// The chest that opens after a wait, with its next gift. Beside it stands a package that can be bought.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shell/widgets/RewardItemUI.h"

class Button;
class ButtonPayConfig;
class UITimer;

class OnlineViewUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<OnlineViewUI> instance;
  static constexpr const char* Name = "OnlineViewUI";

  static void Show(const Callback<>& callBack);  // is called after each gift and each purchase

  std::string m_strGetLab, m_strCountDown;             // when it is ready, and behind the time that is left
  std::vector<Ref<RewardItemUI>> m_gifts, m_buyGifts;  // of the chest, and of the package
  Ref<ButtonPayConfig> m_buttonUnlock;
  std::string m_stringUnlock;
  Ref<UITimer> m_timer;
  Ref<Object> objBottomView, transTopView;       // the package, and the chest
  Vec3 m_TopViewLeftPos{0}, m_TopViewCenter{0};  // where the chest stands beside the package, and alone
  Ref<Object> m_closed, m_open;                  // what the chest looks like
  Ref<Button> m_take;

  void OnClick();
  void OnClickBuy();
  void OnClose() override;

  void onCreated() override { instance = this; }
  void onEnabled() override;
  void onDisabled() override;

 private:
  void init();
  void Refresh();
  void RefreshBuy();
  void CheckBottomView();
  void initTime();
  void ResetTime();
  void onSecond(int left);
  void onBought(bool isPaid);

  Callback<> m_callBack;
};
