/*
 * Shows the outcome of a duel in two steps. Show pauses the game, opens the panel and has InitGame
 * count the duel and set the first view; a confirm click then starts ShowRankTween, which moves
 * the badge from the old points to the new ones and brings in the buttons for leaving. m_hasWon
 * and m_before are set in InitGame and carry the outcome through both steps.
 */
#include "ui/pk/fight/PKResultPanel.h"

#include "engine/animation/TweenAnimation.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Standstill.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "services/logs/LogSender.h"
#include "ui/audio/MusicManager.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/pk/fight/PKGameRunPanel.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/pk/ranks/RankBadge.h"
#include "ui/pk/ranks/RankLevelManager.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/remote/IptvManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shop/push/PackagePushManage.h"

const Class PKResultPanel::description =
    Class::of<PKResultPanel, IptvPanel>("PKResultPanel")
        .FIELDS(PKResultPanel, logoIconImageSuccess, logoIconImageFailed, logoImage, tweenAnimation,
                backButtonBig, rankShow, winStatusText, m_rank, m_hero, m_change, threeStarShow,
                confirmButton, backButton, objIosVideoBtn, starDelayTime, buttonDelayTime)
        .OPERATIONS(PKResultPanel, OnConfirmClick, OnConfirmBackClick, OnCloseClick, OnClickVideoBtn);

namespace {

constexpr const char *logoSuccessImage = "UI_PK_shenglizi", *logoFailedImage = "UI_PK_shibaizi";
constexpr float kNewRank = 1;  // seconds

}  // namespace

void PKResultPanel::Show() {
  // When PauseGame returns false the call ends here, so InitGame is not reached and the duel is
  // not counted.
  if (!WQUIInterface::instance->PauseGame()) return;
  Standstill::end();  // nobody fights any more, but the crowd cheers on
  UIManager::instance->ShowPanel(Name);
  // onCreated sets the instance, so the panel has to be opened before this line.
  instance->InitGame();
  PackagePushManage::Show(TypePos::PK赛结算界面);
}

void PKResultPanel::Hide() {
  if (instance) UIManager::instance->HidePanel(Name);
}

void PKResultPanel::InitGame() {
  m_hasWon = PKGameRunPanel::instance->GameWinStatus();
  // The old points have to be read before countDuel, or the badge would have no earlier state to
  // start from.
  m_before = ChallengeManager::PlayerPoint;
  ChallengeManager::countDuel(m_hasWon);

  // A routine left from an earlier showing would otherwise go on to switch on the leaving buttons
  // over this view.
  m_showing.stop();
  for (const Ref<Object>& later : {threeStarShow, confirmButton, backButton, rankShow})
    later->setActive(false);
  backButtonBig->setActive(true);
  logoIconImageSuccess->setActive(m_hasWon);
  logoIconImageFailed->setActive(!m_hasWon);
  ImageUtil::SetSprite(*logoImage, m_hasWon ? logoSuccessImage : logoFailedImage);
  CheckIosHandle();
  tweenAnimation->restart();
  if (m_hasWon) m_hero->RefreshAnimation(false);  // he laughs and waves
  m_hasWon ? MusicManager::PKWin() : MusicManager::PKfail();
  IptvManager::Instance->RefreshButtonID();
}

void PKResultPanel::CheckIosHandle() {
  objIosVideoBtn->setActive(
      !m_hasWon && ZLQSDK::checkCanDisplayVideoEnter(int(DomobVideoPosType::Pk结算界面_失败)));
}

// --- the rank

// Until he can leave there is no other button either: whoever presses twice on a remote control wants no video.
void PKResultPanel::OnConfirmClick() {
  backButtonBig->setActive(false);
  objIosVideoBtn->setActive(false);
  m_showing.start(*this, &PKResultPanel::ShowRankTween);
}

Routine PKResultPanel::ShowRankTween() {
  int points = ChallengeManager::PlayerPoint;
  rankShow->setActive(true);
  winStatusText->setText(m_hasWon ? "恭喜达成" : "再接再厉");
  m_rank->show(m_before);
  co_await seconds(starDelayTime);
  MusicManager::PKStar();
  // A win after which GetWinPointByScore gives 0 is treated as a new rank. With the default times
  // the badge then changes after 2 + 1 = 3 seconds and the buttons come at 4; otherwise it is 2
  // and 3.
  if (m_hasWon && RankLogic::GetWinPointByScore(points) == 0) {
    threeStarShow->setActive(true);
    co_await seconds(kNewRank);
  }
  m_rank->show(points);
  m_change->restart();
  co_await seconds(buttonDelayTime);
  confirmButton->setActive(true);
  backButton->setActive(true);
  // OnConfirmClick hid the video button, so the check for it runs again now that the player can
  // leave.
  CheckIosHandle();
  IptvManager::Instance->RefreshButtonID();
}

// --- on from here

void PKResultPanel::sendLog(const char* button) {
  // Without a rank the ID is logged as 0: a HighPoint of 25 then gives "0_25".
  auto rank = ChallengeManager::UserRank();
  GameHelper::sendLogButton(
      "PK赛结算界面", button,
      toText(rank ? rank->RankID : 0) + "_" + toText(ChallengeManager::HighPoint.get()));
}

void PKResultPanel::OnConfirmBackClick() {
  sendLog("确定按钮");
  WQUIInterface::instance->GoToMenuScenePKMainPanel();
  Hide();
}

void PKResultPanel::OnCloseClick() {
  sendLog("返回按钮");
  (*ModelLevelUIController::ModelLevelImpl)->OnGameOver(0);
  Hide();
}

void PKResultPanel::OnClickVideoBtn() {
  Videos::earn(DomobVideoPosType::Pk结算界面_失败, Videos::giveDiamonds);
}
