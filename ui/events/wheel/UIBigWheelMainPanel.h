// The big wheel on the screen. Whoever opens it has chosen a wheel in `UIBigWheelManager` before. `BigWheelRules` decides what
// happens, `WheelSpin` how the wheel turns; the panel shows both, and sends the stars on their way.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/events/draw/Marquee.h"
#include "ui/events/draw/ScreenShake.h"
#include "ui/events/draw/Sixtieths.h"
#include "ui/events/wheel/BigWheelRules.h"
#include "ui/events/wheel/WheelSpin.h"
#include "ui/shell/remote/IptvPanel.h"

class ButtonPayConfig;
class PaoMaDengsBegin;
class StarRow;
class UIBigWheelRewardEffect;

enum class BigWheelState { Wheelstart, Wheeling, Wheelend, Refreshing };

class UIBigWheelMainPanel final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIBigWheelMainPanel> instance;
  static constexpr const char* Name = "UIBigWheelMainPanel";

  static void Show();

  BigWheelState bigWheelState = BigWheelState::Wheelstart;
  const BigWheelRules& rules() const { return m_rules; }
  void ShakeScreen();

  // Set by the layout. Sectors begin with the one right of the pointer when the wheel stands as it was drawn.
  Ref<Object> m_shaken, WheelsObj, BigWheelObj, m_pointer, StartButtonObj, HadThisItemLabel, guideFinger,
      FlyStarEffectPanel, ChanceComeEffectObj, BuyStarPanelObj, HintButtonObj, RefreshLineObj, BigWinPanelObj,
      HintPanelObj, BroadCastPanelObj;
  std::vector<Ref<Image>> starsprite, signsprite, numsprite;  // of each sector
  Ref<StarRow> fivestarObj, BuyStarFiveStarsObj;
  Ref<PaoMaDengsBegin> m_lamps;
  Ref<ButtonPayConfig> m_buyStar;  // with the price of two stars
  Ref<Image> RewardItem, rewardItemSprite, daibi_sprite;
  Ref<Text> RewardName, NumLabel, daibi_num, FreeLabel, CostLabel, refreshNum, rewardItemName, HintLabel,
      AlertTipLabel;
  std::vector<Ref<Text>> FreeItemName;
  std::vector<Ref<Image>> FreeItemSprite;
  Ref<UIBigWheelRewardEffect> Effects;
  float RotMaxSpeed = 60, deltaTime = 0.2f;
  int BigWheelDengSpeed = 5;
  int SetShowChanceNeedPlayTimes = 2, buyStarChance = 30;
  bool isUseRefresh = true;
  int RefreshCostNum = 200;           // coins
  float rewarditemshowimgsize = 200;  // prizes are shown no higher than this
  bool useShakeScreen = true;
  Vec3 ShakeScreenConfig{6, 6, 0};
  float ShakeScreenConfig_time = 0.3f;

  // The layout calls these.
  void TweenFinished();
  void OnBigWheelStartClick();
  void OnRefreshClick();
  void OnBackClick();
  void OnOpenMyReward();
  void OnBigWinOKClick();
  void OnBuyStarOKClick();
  void OnBuyStarCancelClick();
  void OnHintButtonClick();
  void OnHintOKClick();
  void HideAlertTip();
  void OnClose() override;

  void onCreated() override;
  void onEnabled() override;
  void onFrame() override;

 private:
  void start();
  void init();
  void giveWayToAnother();
  void ChangeBigWheelState(BigWheelState state);
  bool isIdle() const;

  void DoBigWheelStartClick(int setResult, bool payCost);
  void playBoughtStars();
  Routine turn(BigWheelRules::Spin spin);
  void stepWheel(BigWheelRules::Spin& spin);
  void showAngle();
  Routine land(BigWheelRules::Spin spin);
  void showResult(const BigWheelRules::Result& result);

  void showStars() const;
  void flyStars(int sector);
  void fly(Vec3 from, Vec3 to, float delay, float scale) const;
  Routine light(int star, float delay);

  void showSectors() const;
  void RefreshRewardInfo();
  void RefreshCostInfo() const;
  void showTip(const BigWheelRules::Cost& cost);

  bool canRefresh() const;
  void refresh();
  Routine changePrize();
  void stepLamps();

  BigWheelRules m_rules;
  WheelSpin m_spin;
  Sixtieths m_lampTime;
  Pace m_lampPace;
  Marquee m_marquee;
  ScreenShake m_shake;
  int curResult = 0, m_sector = 0;
  bool tweenFinished = false;
  RoutineSlot m_turning, m_refreshing;
};
