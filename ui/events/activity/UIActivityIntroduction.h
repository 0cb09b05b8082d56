// What a special run is about, what it costs and brings, and the button that starts it.
//
//   UIActivityIntroduction::Show(TypeActivity::Fish, {*this, &UIActivity::callback_startGame});
//
// Some fishing contests a day are free; the next ones cost diamonds, but not for a VIP.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shell/widgets/RewardItemUI.h"

class ButtonPayConfig;
class TweenPop;
struct IPayData;

enum class TypeActivity { Fish, Shoot, Run };

class UIActivityIntroduction final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIActivityIntroduction> instance;
  static constexpr const char* Name = "UIActivityIntroduction";

  static void Show(TypeActivity type, const Callback<>& callback);
  void init(TypeActivity type, const Callback<>& callback);
  void OnClose() override;

  // Set by the layout.
  Ref<TweenPop> m_tweenPop;
  std::vector<Ref<Object>> m_listObjectActivity;  // tells of each activity
  Ref<Text> m_textName, m_textFishCount;
  std::string m_stringFish, m_stringShoot, m_stringRun;
  std::string m_stringFishFormat;                 // {0} free plays are left of {1}
  Ref<Object> m_objectHelper;                     // offers something that helps
  Ref<ButtonPayConfig> m_buttonFish;              // starts every activity
  Ref<Object> m_objectFishGame, m_objectFishVIP;  // the same button, and one for VIPs
  Vec3 m_vec3One{0}, m_vec3Two{0};                // the place of the first one, alone and beside the other
  std::vector<Ref<RewardItemUI>> m_listRewardItem0, m_listRewardItem1, m_listRewardItem2, m_listRewardItem3;
  float m_FOffset = 130;                                // between two rewards of a boss
  Ref<Image> m_imageBackground, m_imageBackgroundRank;  // the second one shows the contest that is on
  Ref<Button> m_buttonRank;
  std::vector<Ref<Object>> m_listObjectActivityDefault;  // belong to the first one

  void OnClickStartGame();
  void OnClickStartGameVIPFish();
  void OnClickBossLog();
  void OnClickStrenthen();
  void OnClickRank();

  std::shared_ptr<IPayData> callback_showItem() const;  // something that helps with the activity

  void onCreated() override { instance = this; }
  void onEnabled() override;

 private:
  void Refresh();
  void RefreshBossRewards();
  void RefreshFishCount();
  void RefreshBackGround();
  bool isOpen() const;  // the player has come far enough
  void startPaid();
  void start(const char* page);

  TypeActivity m_type = TypeActivity::Fish;
  Callback<> m_callback;
};
