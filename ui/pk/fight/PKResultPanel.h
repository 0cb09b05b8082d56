// The end of a duel: who has won, and what it does to the player's rank. All of it has happened when the panel opens; then the
// panel only shows it.
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

class Image;
class RankBadge;
class Text;
class TweenAnimation;
class UIModelHelper;

class PKResultPanel final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<PKResultPanel> instance;
  static constexpr const char* Name = "PKResultPanel";

  static void Show();  // only while the duel runs: its first end counts
  static void Hide();

  // Set by the layout.
  Ref<Object> logoIconImageSuccess, logoIconImageFailed;
  Ref<Image> logoImage;
  Ref<TweenAnimation> tweenAnimation;  // of all that
  Ref<UIModelHelper> m_hero;
  Ref<Object> backButtonBig;  // goes on to the rank
  Ref<Object> rankShow;
  Ref<Text> winStatusText;
  Ref<RankBadge> m_rank;
  Ref<TweenAnimation> m_change;  // of the badge
  Ref<Object> threeStarShow;     // a new rank
  Ref<Object> confirmButton, backButton;
  Ref<Object> objIosVideoBtn;
  float starDelayTime = 2, buttonDelayTime = 1;  // seconds until the badge changes, and until he can leave

  void OnConfirmClick();
  void OnConfirmBackClick();  // to the lobby
  void OnCloseClick();        // to the main menu
  void OnClose() override { OnCloseClick(); }
  void OnClickVideoBtn();

  void onCreated() override { instance = this; }

 private:
  void InitGame();
  void CheckIosHandle();  // a video may comfort who has lost
  Routine ShowRankTween();
  static void sendLog(const char* button);

  bool m_hasWon = false;
  int m_before = 0;  // the player's points
  RoutineSlot m_showing;
};
