/*
 * The panel leads the player through the states of a guess, while `GuessRules` decides and takes
 * payment. `ChooseStart` waits for the start button, `Choosing` for an answer, `Choosed` shows the
 * result until `DoTouchDown` goes back to `Choosing`, and `Refreshing` lasts while one prize gives
 * way to another. The dialogs set `gamePause`, which holds off guesses and idle motion until they
 * are answered. A prize chosen by the manager takes effect in `init`, where the rules are opened
 * again.
 */
#include "ui/events/guess/UIGuessMainPanel.h"

#include "core/items/ItemManager.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/device/Platform.h"
#include "engine/render/ParticleSystem.h"
#include "engine/scene/Template.h"
#include "engine/ui/Button.h"
#include "ui/events/draw/PaoMaDengsBegin.h"
#include "ui/events/draw/StarRow.h"
#include "ui/events/draw/Vanishing.h"
#include "ui/events/guess/BigOrSmallButton.h"
#include "ui/events/guess/DaiBiInfo.h"
#include "ui/events/guess/GuessTheSizeAudioManager.h"
#include "ui/events/guess/PuKePai.h"
#include "ui/events/guess/UIGuessManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/remote/IptvManager.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class UIGuessMainPanel::description =
    Class::of<UIGuessMainPanel, IptvPanel>("UIGuessMainPanel")
        .FIELDS(
            UIGuessMainPanel, m_shaken, StartButtonObj, JiangLiFanBeiObj, DeFenQingLingObj, AlertPanelObj,
            SecondLine_Exit, SecondLine_LoseObj, NotSaveLabel, SaveLabel, BigWinPanelObj, BroadCastPanelObj,
            m_BigButton, m_SmallButton, m_card, m_lamps, fivestarObj, RewardItem, RewardItem_sprite,
            RewardName, NumLabel, NeedStarNum, RewardItemName, WonItemName, m_CostInfo, daibiInfo_1,
            daibiInfo_2, ContinueNum, Continue, m_RefreshLine, RefreshCostNum, rewarditemshowimgsize,
            EdgeFlashSpeed, PaoMaDengSpeed, PuKePaiSpeed, UseHitwave, useShakeScreen, ShakeScreenConfig)
        .OPERATIONS(UIGuessMainPanel, OnStartClick, OnBigOrSmallClick, OnRefreshClick, OnCloseClick,
                    OnAlertContinueClick, OnAlertExitClick, OnBigWinOKClick);

namespace {

constexpr float kPale = 0.5f;  // the answer that was wrong

UIGuessManager& tables() {
  return *UIGuessManager::instance;
}

GuessTheSizeAudioManager& voice() {
  return *GuessTheSizeAudioManager::instance;
}

std::shared_ptr<Item> itemWith(int id) {
  return ItemManager::instance->GetItem(id);
}

void showPicture(Image& image, int item, float largest) {
  ImageUtil::SetSprite(image, itemWith(item)->spriteName);
  // The scale is worked out from the natural size, so that must be taken first. The limit of 1
  // keeps small pictures from growing.
  image.rectangle().takeNaturalSize();
  Vec2 size = image.rectangle().size();
  image.object().setLocalScale({std::min(largest / size.x, 1.f), std::min(largest / size.y, 1.f), 1});
  // The picture of the last prize may have been through `vanish`.
  image.setAlpha(1);
}

}  // namespace

// --- opening and closing

void UIGuessMainPanel::onEnabled() {
  IptvPanel::onEnabled();
  // The manager must be ready before `init`, as the rules copy their prize from it.
  tables().init(tables().curCompetition_version);
  m_lampPace.speed = PaoMaDengSpeed;
  m_cardPace.speed = PuKePaiSpeed;
  m_lamps->begin(tables().colours());
  m_marquee.begin(*BroadCastPanelObj, tables().BroadCast_MaxTime);
  // This comes before `init`, whose `ReSetButtons` shows the start button or the answers by the
  // state.
  ChangeGuessState(GuessState::ChooseStart);
  init();
  // A prize that cannot be won again is replaced at once, and without the coins that
  // `OnRefreshClick` takes.
  if (m_rules.config().isWonForGood()) changePrize();
}

void UIGuessMainPanel::init() {
  gamePause = false;
  m_rules.open();
  const GuessConfig& config = m_rules.config();
  ReSetButtons();
  m_lampPace.count = m_cardPace.count = 0;
  fivestarObj->CreateFiveStars(m_rules.stars());
  fivestarObj->RefreshFiveStars(m_rules.curlevel());
  RefreshRewardInfo();
  RefreshTopInfo();
  m_CostInfo->show(config.use_itemid, config.use_itemnum);
  ContinueNum->show(config.continue_itemid, config.coutinue_itemnum);
  m_RefreshLine->show(ItemID::Coin, RefreshCostNum);
  AlertPanelObj->setActive(false);
  BigWinPanelObj->setActive(false);
}

void UIGuessMainPanel::ChangeGuessState(GuessState state) {
  // `showGuess` has lit or shut down all the lamps, and they go back to rest when the result is
  // over.
  if (guessState == GuessState::Choosed) m_lamps->rest();
  guessState = state;
  m_cardPace.count = 0;
  if (!isIdle()) m_RefreshLine->object().getAbove<Button>()->setGrey(true);  // until `ReSetButtons`
  // The signs of gain and loss belong to the result, so they stay in this state and are hidden in
  // the others.
  if (state == GuessState::Choosed) return;
  JiangLiFanBeiObj->setActive(false);
  DeFenQingLingObj->setActive(false);
}

// While this holds the player may close the panel or change the prize, and the lamps and the card
// move.
bool UIGuessMainPanel::isIdle() const {
  return !gamePause && (guessState == GuessState::ChooseStart || guessState == GuessState::Choosing);
}

void UIGuessMainPanel::OnClose() {
  if (BigWinPanelObj->isActiveSelf()) return OnBigWinOKClick();
  if (!AlertPanelObj->isActiveSelf()) return OnCloseClick();
  // To go back from the question about leaving means to stay; to go back from the dialog after a
  // loss means to leave without paying.
  SecondLine_Exit->isActiveSelf() ? OnAlertContinueClick() : OnAlertExitClick();
}

void UIGuessMainPanel::OnCloseClick() {
  if (isIdle()) ShowAlertPanelObj(false);
}

void UIGuessMainPanel::OnAlertExitClick() {
  UIManager::instance->HidePanel(Name, true);
}

void UIGuessMainPanel::ShakeScreen() {
  Vec3 strength = {ShakeScreenConfig.x, ShakeScreenConfig.y, 0};
  if (useShakeScreen) m_shake.start(*m_shaken, strength, ShakeScreenConfig.z);
}

// --- a guess

void UIGuessMainPanel::OnStartClick() {
  if (guessState != GuessState::ChooseStart || gamePause) return;
  ChangeGuessState(GuessState::Choosing);
  ReSetButtons();
  // A stored loss that was not paid for comes up before the first answer; the pause set by the
  // dialog blocks the answers until it is settled.
  if (m_rules.mustPay()) ShowAlertPanelObj(true);
}

void UIGuessMainPanel::OnBigOrSmallClick(const std::string& button) {
  if (guessState != GuessState::Choosing || gamePause || m_lamps->isBeginning() || !m_rules.canGuess())
    return;
  platform.vibrate();
  DoClickHitwave();
  // Payment, star and prize are settled here; all that follows is show and cannot change the
  // result.
  GuessResult result = m_rules.guess();
  // From here a second press is turned away by the state, before it could pay for another guess.
  ChangeGuessState(GuessState::Choosed);
  showGuess(result, button == "Big");
  RefreshTopInfo();
  m_resolving.start(*this, &UIGuessMainPanel::DoTouchDown, result);
}

// The card agrees with the result, so that the player sees why.
void UIGuessMainPanel::showGuess(GuessResult result, bool isBig) {
  bool isWon = result != GuessResult::Lose;
  // Big and right or small and wrong needs a big card, 6 to 10; the other two cases need a small
  // one, 1 to 5.
  bool isCardBig = isBig == isWon;
  m_card->show(isCardBig ? Random::range(PuKePai::kSmall + 1, PuKePai::kHighest + 1)
                         : Random::range(1, PuKePai::kSmall + 1));
  BigOrSmallButton& pressed = isBig ? *m_BigButton : *m_SmallButton;
  BigOrSmallButton& other = isBig ? *m_SmallButton : *m_BigButton;
  if (isWon) {
    pressed.show(true);
    other.object().setActive(false);
    JiangLiFanBeiObj->setActive(true);
    // The rules have already counted the new star: the first one makes `curlevel` 1 and belongs in
    // place 0.
    fivestarObj->appear(m_rules.curlevel() - 1);
    m_lamps->lightAll();
  } else {
    pressed.show(false, kPale);
    // The picture of the right answer is gone and its light stays, beside the pale one that was
    // pressed.
    other.show(true, 0);
    DeFenQingLingObj->setActive(true);
    DeFenQingLingObj->get<ClipPlayer>()->play("fanbeiorqingling");
    m_lamps->ShutDownAllPaoMaDeng();
  }
}

Routine UIGuessMainPanel::DoTouchDown(GuessResult result) {
  bool isWon = result != GuessResult::Lose;
  voice().playAudio(voice().mGuessTouchDownOgg);
  // The next sound would cut this one off, so the routine waits for its end.
  if (voice().mGuessTouchDownOgg) co_await seconds(voice().mGuessTouchDownOgg->length());
  voice().playAudio(isWon ? voice().mGuessWinOgg : voice().mGuessLoseOgg);
  if (result == GuessResult::BigWin) ShowBigWinPanelObj();
  if (result == GuessResult::Lose) ShowAlertPanelObj(true);
  ChangeGuessState(GuessState::Choosing);
  // The state must be set first, as the buttons are shown by it. After the last star `canGuess` is
  // false and the answers turn grey.
  ReSetButtons();
}

// What the player cannot pay is grey: a press on it does nothing.
void UIGuessMainPanel::ReSetButtons() {
  bool isStart = guessState == GuessState::ChooseStart;
  for (const Ref<BigOrSmallButton>& button : {m_BigButton, m_SmallButton}) {
    button->show(false);
    button->MainSprite->object().get<Button>()->setGrey(!m_rules.canGuess());
    // `show` switches the object on, so the answers can be hidden only after it.
    button->object().setActive(!isStart);
  }
  m_RefreshLine->object().getAbove<Button>()->setGrey(!canRefresh());
  StartButtonObj->setActive(isStart);
  // This comes last, when the right buttons are on; an id from 0 up is left as it is.
  if (IptvManager::Instance->curButtonID() < 0) IptvManager::Instance->RefreshButtonID();
}

void UIGuessMainPanel::DoClickHitwave() {
  auto wave = Resources::load<Template>("UI/Hitwave1");
  if (!UseHitwave || !wave) return;
  Object& copy = wave->copy(m_shaken);
  copy.setLocalScale(Vec3(1));
  copy.setPosition(m_card->object().position());
  // The copy goes when its particles have run their time, or each press would leave one behind.
  copy.destroyLater(copy.getBelow<ParticleSystem>()->duration);
}

// --- what is on offer

void UIGuessMainPanel::RefreshRewardInfo() {
  int prize = m_rules.config().rewarditem_id;
  std::string name = itemWith(prize)->name;
  NumLabel->setText(toText(m_rules.stars()));
  for (const Ref<Text>& label : {RewardName, RewardItemName, WonItemName}) label->setText(name);
  for (const Ref<Image>& picture : {RewardItem, RewardItem_sprite})
    showPicture(*picture, prize, rewarditemshowimgsize);
}

void UIGuessMainPanel::RefreshTopInfo() {
  int paid = m_rules.config().use_itemid;
  daibiInfo_1->showOwned(ItemID::Coin);
  daibiInfo_2->showOwned(paid);
  // When a guess costs coins, both boxes would show the same number.
  daibiInfo_2->object().setActive(paid != ItemID::Coin);
}

// --- dialogs

void UIGuessMainPanel::ShowAlertPanelObj(bool isLost) {
  // One dialog serves for leaving and for a loss, and the second line tells which. With 3 of 5
  // stars won it names the 2 that are still needed. Going on can be grey only after a loss, when
  // the player cannot pay the price.
  gamePause = true;
  NeedStarNum->setText(toText(m_rules.stars() - m_rules.curlevel()));
  SecondLine_Exit->setActive(!isLost);
  SecondLine_LoseObj->setActive(isLost);
  Continue->setGrey(isLost && !m_rules.canContinue());
  Continue->isFree = !isLost;
  SaveLabel->setActive(m_rules.config().savesStars());
  NotSaveLabel->setActive(!m_rules.config().savesStars());
  AlertPanelObj->setActive(true);
}

void UIGuessMainPanel::OnAlertContinueClick() {
  // If the payment fails, the dialog stays open and the game paused.
  if (SecondLine_LoseObj->isActiveSelf() && !m_rules.payToContinue()) return;
  RefreshTopInfo();
  gamePause = false;
  AlertPanelObj->setActive(false);
  ReSetButtons();
}

void UIGuessMainPanel::ShowBigWinPanelObj() {
  gamePause = true;
  BigWinPanelObj->setActive(true);
}

void UIGuessMainPanel::OnBigWinOKClick() {
  gamePause = false;
  BigWinPanelObj->setActive(false);
  // A prize to be won once gives way to another; for the rest `init` opens the rules again and the
  // stars begin at 0.
  if (m_rules.config().ifsingle == "Y") return changePrize();
  ChangeGuessState(GuessState::ChooseStart);
  init();
}

// --- another prize

bool UIGuessMainPanel::canRefresh() const {
  // Without another prize to offer, the coins would buy nothing.
  return itemWith(ItemID::Coin)->Count() >= RefreshCostNum && !tables().others().empty();
}

void UIGuessMainPanel::OnRefreshClick() {
  if (!isIdle() || !canRefresh()) return;
  ItemManager::instance->UseItem(ItemID::Coin, RefreshCostNum);
  changePrize();
}

void UIGuessMainPanel::changePrize() {
  // The manager moves on now, but the rules keep the old prize until the routine calls `init`, so
  // its picture can vanish first.
  tables().change();
  RefreshTopInfo();
  ChangeGuessState(GuessState::Refreshing);
  m_refreshing.start(*this, &UIGuessMainPanel::DoRefreshRewardItem);
}

Routine UIGuessMainPanel::DoRefreshRewardItem() {
  co_await vanish(RewardItem);
  ChangeGuessState(GuessState::ChooseStart);
  init();
}

// --- light and motion

void UIGuessMainPanel::onFrame() {
  if (tables().isUseBroadCast && platform.isNetworkReachable())
    m_marquee.step([] { return tables().broadcast(); });
  // Steps that fall due while the panel is not idle are counted off and dropped, so the motion
  // does not rush to catch up afterwards.
  for (int left = m_time.due(); left > 0; --left)
    if (isIdle()) step();
}

void UIGuessMainPanel::step() {
  if (m_lampPace.step()) m_lamps->blink(1);
  if (m_cardPace.step()) m_card->shuffle();
  if (guessState == GuessState::Choosing) DoEdgeFlash();
}

// The light goes to and fro between the two answers, with a click.
void UIGuessMainPanel::DoEdgeFlash() {
  int half = EdgeFlashSpeed / 2;
  // The speed is a number of steps, so a larger one is slower. At 20 the count runs from 0 to 20:
  // big is lit from 0 to 9, small from 10 to 20, and the clicks come at 0 and 10.
  if (++flashcount > EdgeFlashSpeed) flashcount = 0;
  if (flashcount == 0 || flashcount == half) voice().playAudio(voice().mGuessButtonOgg);
  m_BigButton->EdgeSprite->object().setActive(flashcount < half);
  m_SmallButton->EdgeSprite->object().setActive(flashcount >= half);
}
