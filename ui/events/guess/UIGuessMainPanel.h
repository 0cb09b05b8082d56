// Guess-the-size on the screen: is the next card big or small? `GuessRules` decides.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/events/draw/Marquee.h"
#include "ui/events/draw/ScreenShake.h"
#include "ui/events/draw/Sixtieths.h"
#include "ui/events/guess/GuessRules.h"
#include "ui/shell/remote/IptvPanel.h"

class BigOrSmallButton;
class Button;
class DaiBiInfo;
class PaoMaDengsBegin;
class PuKePai;
class StarRow;

enum class GuessState { ChooseStart, Choosing, Choosed, Refreshing };

// A screen whose game state is spread over `guessState`, the rules and two slots for routines. It
// owns its `GuessRules`, while the clock, the paces, the marquee and the shake serve only what is
// seen. The widgets are held by `Ref` and filled in by the layout, so none of them can be used
// before the layout has set it.
class UIGuessMainPanel final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIGuessMainPanel> instance;
  static constexpr const char* Name = "UIGuessMainPanel";

  GuessState guessState = GuessState::ChooseStart;
  // Gives a view that can be read but not changed. The reference is good only as long as the panel
  // exists, so callers should not keep it.
  const GuessRules& rules() const { return m_rules; }
  void ShakeScreen();

  // Set by the layout.
  Ref<Object> m_shaken, StartButtonObj, JiangLiFanBeiObj, DeFenQingLingObj, AlertPanelObj, SecondLine_Exit,
      SecondLine_LoseObj, NotSaveLabel, SaveLabel, BigWinPanelObj, BroadCastPanelObj;
  Ref<BigOrSmallButton> m_BigButton, m_SmallButton;
  Ref<PuKePai> m_card;
  Ref<PaoMaDengsBegin> m_lamps;
  Ref<StarRow> fivestarObj;
  Ref<Image> RewardItem, RewardItem_sprite;
  Ref<Text> RewardName, NumLabel, NeedStarNum, RewardItemName, WonItemName;
  Ref<DaiBiInfo> m_CostInfo, daibiInfo_1, daibiInfo_2, ContinueNum, m_RefreshLine;
  Ref<Button> Continue;
  int RefreshCostNum = 200;                                        // coins
  float rewarditemshowimgsize = 200;                               // prizes are shown no larger than this
  // At sixty steps a second, 60 is one second, 24 is 0.4 seconds and 8 is about 0.13 seconds. A
  // smaller number is faster.
  int EdgeFlashSpeed = 60, PaoMaDengSpeed = 24, PuKePaiSpeed = 8;  // sixtieths of a second
  bool UseHitwave = true, useShakeScreen = true;
  // The third number is a time, not a distance, so the vector must not be scaled as a whole.
  Vec3 ShakeScreenConfig{6, 6, 0.3f};  // how far to the side and up, and how many seconds

  // The layout calls these.
  void OnStartClick();
  void OnBigOrSmallClick(const std::string& button);  // "Big" or "Small"
  void OnRefreshClick();
  void OnCloseClick();
  void OnAlertContinueClick();
  void OnAlertExitClick();
  void OnBigWinOKClick();
  void OnClose() override;

  void onCreated() override { instance = this; }
  void onEnabled() override;
  void onFrame() override;

 private:
  void init();
  void ChangeGuessState(GuessState state);
  bool isIdle() const;

  void showGuess(GuessResult result, bool isBig);
  Routine DoTouchDown(GuessResult result);
  void ReSetButtons();
  void DoClickHitwave();

  void RefreshRewardInfo();
  void RefreshTopInfo();
  void ShowAlertPanelObj(bool isLost);
  void ShowBigWinPanelObj();

  bool canRefresh() const;
  void changePrize();
  Routine DoRefreshRewardItem();
  void step();
  void DoEdgeFlash();

  GuessRules m_rules;
  Sixtieths m_time;
  // Lamps and card have a pace each, so the speed of one can change without touching the other.
  Pace m_lampPace, m_cardPace;
  Marquee m_marquee;
  ScreenShake m_shake;
  int flashcount = 0;
  bool gamePause = false;
  RoutineSlot m_resolving, m_refreshing;
};
