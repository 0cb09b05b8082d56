/*
 * Shows the big wheel and turns clicks into calls to `BigWheelRules`, which decides costs and
 * results. A spin runs as a chain of routines: `turn` moves the wheel, `land` has the rules book
 * the result and lets the stars fly, and `showResult` opens the next panel and makes the wheel
 * ready again. `bigWheelState` and `isIdle` keep spins, refreshes and bought stars from
 * overlapping. `init` rebuilds everything that depends on the wheel or its prize and is run on
 * opening, after a win and after a change of prize.
 */
#include "ui/events/wheel/UIBigWheelMainPanel.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "core/events/TableUpdateEvent.h"
#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/audio/AudioSource.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Template.h"
#include "engine/ui/Button.h"
#include "services/facade/SDKPages.h"
#include "services/logs/LogSender.h"
#include "services/payment/PaymentManager.h"
#include "services/payment/PaymentSDK.h"
#include "services/prices/PayConfigManager.h"
#include "services/server/ServerData.h"
#include "ui/audio/MusicManager.h"
#include "ui/events/draw/PaoMaDengsBegin.h"
#include "ui/events/draw/StarRow.h"
#include "ui/events/draw/Vanishing.h"
#include "ui/events/wheel/UIBigWheelManager.h"
#include "ui/events/wheel/UIBigWheelRewardEffect.h"
#include "ui/events/wheel/UIFlyStar.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/remote/IptvManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/Counts.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/pay/PayPosCustom.h"

// The names given here are how layouts and delayed calls reach the members. `HideAlertTip` is also
// called by its name in `showTip`, so both places must change together.
const Class UIBigWheelMainPanel::description =
    Class::of<UIBigWheelMainPanel, IptvPanel>("UIBigWheelMainPanel")
        .FIELDS(
            UIBigWheelMainPanel, m_shaken, WheelsObj, BigWheelObj, m_pointer, StartButtonObj,
            HadThisItemLabel, guideFinger, FlyStarEffectPanel, ChanceComeEffectObj, BuyStarPanelObj,
            HintButtonObj, RefreshLineObj, BigWinPanelObj, HintPanelObj, BroadCastPanelObj, starsprite,
            signsprite, numsprite, fivestarObj, BuyStarFiveStarsObj, m_buyStar, m_lamps, RewardItem,
            rewardItemSprite, daibi_sprite, RewardName, NumLabel, daibi_num, FreeLabel, CostLabel, refreshNum,
            rewardItemName, HintLabel, AlertTipLabel, FreeItemName, FreeItemSprite, Effects, RotMaxSpeed,
            deltaTime, BigWheelDengSpeed, SetShowChanceNeedPlayTimes, buyStarChance, isUseRefresh,
            RefreshCostNum, rewarditemshowimgsize, useShakeScreen, ShakeScreenConfig, ShakeScreenConfig_time)
        .OPERATIONS(UIBigWheelMainPanel, TweenFinished, OnBigWheelStartClick, OnRefreshClick, OnBackClick,
                    OnOpenMyReward, OnBigWinOKClick, OnBuyStarOKClick, OnBuyStarCancelClick,
                    OnHintButtonClick, OnHintOKClick, HideAlertTip);

namespace {

constexpr int kDepth = 1500;
constexpr int kFastLamps = 2;      // after a gain
constexpr float kShowingTime = 2;  // seconds from the result to the next spin
constexpr int kCoinsForRefresh = 10000;
constexpr int kVoucher = 2007;
constexpr float kFlight = 1, kLanding = 1.1f, kBetweenStars = 0.2f;  // seconds

// The values are places in the list "BigWheelAudios", so the order must match that list.
enum Cue { Turning, Star, BigWin, Loss, Start };

UIBigWheelManager& manager() {
  return *UIBigWheelManager::instance;
}

Asset<Sound> clip(Cue cue) {
  return MusicManager::getAudioClip("BigWheelAudios", cue);
}

// Silent when the manager's object carries no audio source.
void playCue(Cue cue) {
  if (manager().object().get<AudioSource>()) MusicManager::PlayBigWheelAudio(clip(cue));
}

std::shared_ptr<Item> itemOf(int id) {
  return ItemManager::instance->GetItem(id);
}

void notePress() {
  LogSender::SaveIntentPayInfo(
      PayReason::Buy, BigWheelRules::BigWheelId, -1, -1, PayPosCustom::大转盘界面, "");
}

// Without a row for the competition the answer is -1, which stands for no price.
int starPrice() {
  const CompetitionConfig* all = manager().competition();
  return all ? all->buystar_payid : -1;
}

void buyMore(int item, int count) {
  PaymentManager::instance->StartBuyItem(-1, item, count);
}

// In its own size, unless it is too high.
void showPrize(Image& image, int item, float highest) {
  ImageUtil::SetSprite(image, item == kVoucher ? "exchange1_icon" : itemOf(item)->spriteName);
  // The natural size must be taken before measuring, or the height would be that of the previous
  // picture.
  image.rectangle().takeNaturalSize();
  float height = image.rectangle().size().y;
  // Pictures are only made smaller: with a limit of 200, a height of 400 gives 0.5 and a height of
  // 100 stays at 1.
  float scale = height > highest ? highest / height : 1;
  image.object().setLocalScale({scale, scale, 1});
  // `changePrize` lets this same image vanish before the new prize is shown, so it has to be made
  // visible again.
  image.setAlpha(1);
}

}  // namespace

void UIBigWheelMainPanel::Show() {
  UIManager::instance->ShowPanel(Name, kDepth);
}

// --- opening and closing

void UIBigWheelMainPanel::onCreated() {
  instance = this;
  // The server's number wins; the value from the layout is used when the server names none.
  m_rules.buyStarChance = ServerData::GetIntParam("buyStarChance", buyStarChance);
  m_rules.SetShowChanceNeedPlayTimes = SetShowChanceNeedPlayTimes;
}

// The panel can have been hidden in the middle of a spin.
void UIBigWheelMainPanel::onEnabled() {
  // `start` forgets any spin that was under way. What the player paid for it is not lost, as the
  // rules keep that among the saved values.
  IptvPanel::onEnabled();
  GameEventDispatcher::listen<TableUpdateEvent>(*this, &UIBigWheelMainPanel::RefreshCostInfo);
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &UIBigWheelMainPanel::giveWayToAnother);
  start();
}

void UIBigWheelMainPanel::start() {
  // Stays false until `TweenFinished` is called, and until then `isIdle` holds back every spin.
  tweenFinished = false;
  m_rules.dontComeChance = false;
  // A new spin has its own defaults, so the speeds from the layout must be set again after this.
  m_spin = WheelSpin();
  m_spin.RotMaxSpeed = RotMaxSpeed;
  m_spin.deltaTime = deltaTime;
  m_lampPace = {BigWheelDengSpeed};
  m_lamps->begin(manager().colours());
  m_marquee.begin(*BroadCastPanelObj, manager().BroadCast_MaxTime);
  HintPanelObj->setActive(false);
  HintButtonObj->setActive(false);
  RefreshLineObj->setActive(isUseRefresh);
  showAngle();
  init();
}

void UIBigWheelMainPanel::init() {
  // Must come first, because everything below reads the wheel and the prize from the rules.
  m_rules.open();
  AlertTipLabel->object().setActive(false);
  for (const Ref<StarRow>& row : {fivestarObj, BuyStarFiveStarsObj}) row->CreateFiveStars(m_rules.stars());
  showStars();
  showSectors();
  RefreshRewardInfo();
  for (const Ref<Object>& over : {BigWinPanelObj, BuyStarPanelObj, ChanceComeEffectObj})
    over->setActive(false);
  refreshNum->setText(toText(RefreshCostNum));
  m_buyStar->init(
      starPrice(), [] { return true; }, "点亮两颗星", "");
  ChangeBigWheelState(BigWheelState::Wheelstart);

  // Three cases. A prize that can still be won shows the stars and the button. One that is won for
  // good with no other to offer shows only the label. If there is another, the prize is changed
  // below without charge.
  bool isBlocked = m_rules.hadThisSingleItem();
  HadThisItemLabel->setActive(isBlocked && !canRefresh());
  fivestarObj->object().setActive(!HadThisItemLabel->isActiveSelf());
  StartButtonObj->setActive(!HadThisItemLabel->isActiveSelf());
  RefreshCostInfo();
  // Last, because it moves the state on to `Refreshing`, which an earlier place would let
  // `ChangeBigWheelState` above undo. `init` runs again when the old prize has faded.
  if (isBlocked && canRefresh()) refresh();
}

void UIBigWheelMainPanel::ChangeBigWheelState(BigWheelState state) {
  bigWheelState = state;
  // The refresh button is usable only while the wheel stands and another prize exists, so every
  // change of state has to pass through here.
  RefreshLineObj->get<Button>()->setGrey(state != BigWheelState::Wheelstart || !canRefresh());
  if (state == BigWheelState::Refreshing) Effects->Stop();
  if (state == BigWheelState::Wheelstart) Effects->Play();
}

// The prize can come in another way while the wheel stands.
void UIBigWheelMainPanel::giveWayToAnother() {
  // An open win panel is left alone, because its OK button runs `init` anyway.
  bool stands = bigWheelState == BigWheelState::Wheelstart && !BigWinPanelObj->isActiveSelf();
  if (stands && m_rules.hadThisSingleItem()) init();
}

// The gate for every spin, paid or bought. The panel that sells stars is not asked about, so stars
// bought there can be played while it is still open.
bool UIBigWheelMainPanel::isIdle() const {
  return tweenFinished && bigWheelState == BigWheelState::Wheelstart && !BigWinPanelObj->isActiveSelf() &&
         !HintPanelObj->isActiveSelf() && !m_rules.hadThisSingleItem();
}

void UIBigWheelMainPanel::OnClose() {
  // Closes what lies on top first; the wheel itself is left only when no smaller panel is open.
  if (BigWinPanelObj->isActiveSelf()) return OnBigWinOKClick();
  if (BuyStarPanelObj->isActiveSelf()) return OnBuyStarCancelClick();
  HintPanelObj->isActiveSelf() ? OnHintOKClick() : OnBackClick();
}

void UIBigWheelMainPanel::OnBackClick() {
  // Only the turning wheel holds the player back. Once it has landed, the result is already
  // booked.
  if (bigWheelState == BigWheelState::Wheeling) return GameHelper::refuse("还没有转完哦！");
  UIManager::instance->HidePanel(Name, true);
}

void UIBigWheelMainPanel::OnOpenMyReward() {
  SDKPages::openOldRank("", "reward");
}

void UIBigWheelMainPanel::ShakeScreen() {
  if (useShakeScreen) m_shake.start(*m_shaken, ShakeScreenConfig, ShakeScreenConfig_time);
}

void UIBigWheelMainPanel::onFrame() {
  if (manager().isUseBroadCast && !PaymentSDK::isHaveInternet())
    m_marquee.step([] { return manager().broadcast(); });
  // Makes up for the sixtieths that have passed since the last frame, so the lamps keep their
  // speed at any frame rate.
  for (int left = m_lampTime.due(); left > 0; --left) stepLamps();
  // Asked in every frame, since a purchase can arrive at any time. The stars wait as an item until
  // the wheel is idle.
  if (BigWheelRules::hasBoughtStars() && isIdle()) playBoughtStars();
}

void UIBigWheelMainPanel::stepLamps() {
  if (bigWheelState == BigWheelState::Refreshing) return;
  // Stepped before the state is looked at, so the pace goes on counting while the lamps rest or
  // are dark.
  bool isDue = m_lampPace.step();
  if (bigWheelState == BigWheelState::Wheelstart)
    m_lamps->rest();
  else if (bigWheelState == BigWheelState::Wheelend && curResult < 0)
    m_lamps->ShutDownAllPaoMaDeng();
  else if (isDue)
    m_lamps->blink(-1);
}

// --- a spin

void UIBigWheelMainPanel::OnBigWheelStartClick() {
  // Clicks during the opening animation are dropped here, before `DoBigWheelStartClick` notes them
  // in the log.
  if (tweenFinished) DoBigWheelStartClick(BigWheelRules::kAnyResult, true);
}

void UIBigWheelMainPanel::DoBigWheelStartClick(int setResult, bool payCost) {
  notePress();
  if (!isIdle()) return;
  // Must be read before `begin`, which marks the spin as paid; afterwards `cost` would call it
  // free, and the tip and the purchase below would have no price.
  BigWheelRules::Cost cost = m_rules.cost();
  auto spin = m_rules.begin(setResult, payCost);
  // Nothing was taken. If the price is known, the player is offered more of the item that is
  // short; otherwise the spin is reported as not open.
  if (!spin) return cost.isKnown ? buyMore(cost.item, cost.priceInLess) : GameHelper::ShowNotOpen();
  if (payCost && cost.count > 0) showTip(cost);
  ChangeBigWheelState(BigWheelState::Wheeling);
  m_turning.start(*this, &UIBigWheelMainPanel::turn, *spin);
}

// They were paid for, perhaps before the panel was opened.
void UIBigWheelMainPanel::playBoughtStars() {
  BuyStarPanelObj->setActive(false);
  // No further offers come until `start` resets this, that is, until the panel is enabled again.
  m_rules.dontComeChance = true;
  DoBigWheelStartClick(BigWheelRules::kBoughtStars, false);
}

Routine UIBigWheelMainPanel::turn(BigWheelRules::Spin spin) {
  StartButtonObj->setActive(false);
  guideFinger->setActive(false);
  BigWheelObj->get<ClipPlayer>()->play("bigWheelClick");
  // An earlier gain may have left the lamps at `kFastLamps`.
  m_lampPace.speed = BigWheelDengSpeed;
  playCue(Start);
  // The wheel waits for the end of the start sound. Without a clip it turns at once.
  if (auto sound = clip(Start)) co_await seconds(sound->length());
  playCue(Turning);
  m_spin.start();
  // Created after the sound, so that the waiting time is not counted as steps of the wheel.
  Sixtieths time;
  while (m_spin.isTurning()) {
    // Several steps can fall into one frame, but the picture is brought up to date only once,
    // after the last of them.
    for (int left = time.due(); left > 0; --left) stepWheel(spin);
    showAngle();
    co_await nextFrame();
  }
  co_await land(spin);
}

// Takes the spin by reference, because a redirected sector must also reach `land`. With a copy the
// wheel would stop at one sector and the rules would book another.
void UIBigWheelMainPanel::stepWheel(BigWheelRules::Spin& spin) {
  if (m_spin.mustChoose()) {
    // The verdict is read only when the wheel has to choose its resting place, which gives the
    // server the time of the turning to answer.
    if (spin.isFromServer) spin.sector = m_rules.redirect(spin.sector);
    m_spin.stopAt(spin.sector);
    // The 1440 are four full turns of 360 degrees and appear only in the log.
    OstrunLog::Log(
        fmt::format("index:{},targetAngle:{}", spin.sector, WheelSpin::restingAngle(spin.sector) + 1440));
  }
  m_spin.step();
}

// The pointer gives way to every pin between two sectors.
void UIBigWheelMainPanel::showAngle() {
  constexpr float kSector = 360.f / WheelSpin::kSectors;
  float angle = m_spin.angle();
  // The wheel is turned by the negative angle, while the sector is counted from the positive one.
  WheelsObj->setLocalEuler({0, 0, -angle});
  int sector = int(angle / kSector);
  // Goes on only when the sector has changed. If a fast wheel passes several pins in one frame,
  // the pointer ticks once.
  if (std::exchange(m_sector, sector) == sector) return;
  m_pointer->get<ClipPlayer>()->stop();
  m_pointer->get<ClipPlayer>()->play("Tick");
  // When `start` shows a standing wheel, the pointer may move, but without a sound.
  if (m_spin.isTurning()) MusicManager::PlayOneShotUI("BigWheelTick", false, 0);
}

Routine UIBigWheelMainPanel::land(BigWheelRules::Spin spin) {
  // Booked before the stars fly and before the wait, so closing the panel during the show costs
  // the player nothing.
  BigWheelRules::Result result = m_rules.finish(spin);
  // Kept for `stepLamps`, which darkens the lamps after a loss. It must be set before the state
  // becomes `Wheelend`.
  curResult = result.step;
  if (curResult >= 0)
    m_lampPace = {kFastLamps};
  else
    playCue(Loss);
  ChanceComeEffectObj->setActive(result.hasOffer);
  // Has to come after `finish`, because it compares the new level with the stars still on the
  // screen.
  flyStars(spin.sector);
  ChangeBigWheelState(BigWheelState::Wheelend);
  co_await seconds(kShowingTime);
  showResult(result);
}

void UIBigWheelMainPanel::showResult(const BigWheelRules::Result& result) {
  ChanceComeEffectObj->setActive(false);
  if (result.isWon) {
    HintLabel->object().setActive(m_rules.config().isFromServer());
    BigWinPanelObj->setActive(true);
    MusicManager::PlayBigWheelAudio(clip(BigWin));
    // Before `RefreshCostInfo` below, so that the price shown is that of the first rung. The full
    // row of stars stays visible until `init` draws it anew.
    m_rules.restart();
  } else if (result.hasOffer) {
    BuyStarPanelObj->setActive(true);
  }
  StartButtonObj->setActive(true);
  // Comes after the panels and the start button were switched, so it works with the buttons as
  // they now stand.
  IptvManager::Instance->RefreshButtonID();
  RefreshCostInfo();
  // Last, because from here on `isIdle` can allow the next spin.
  ChangeBigWheelState(BigWheelState::Wheelstart);
}

void UIBigWheelMainPanel::OnBigWinOKClick() {
  if (m_rules.config().isFromServer()) SDKPages::openOldRank("", "normal");
  // Closes the win panel and opens the wheel afresh. If the prize was a single one, this is also
  // where another takes its place.
  init();
}

void UIBigWheelMainPanel::OnBuyStarOKClick() {
  notePress();
  auto price = PayConfigManager::instance->getPayConfig(starPrice());
  // Without a price in money the click does nothing. The spin itself does not start here but in
  // `onFrame`, once the item has arrived.
  if (price && price->priceInMoney > 0) buyMore(BigWheelRules::BigWheelId, 1);
}

void UIBigWheelMainPanel::OnBuyStarCancelClick() {
  BuyStarPanelObj->setActive(false);
}

// --- the ladder of stars

void UIBigWheelMainPanel::showStars() const {
  fivestarObj->RefreshFiveStars(m_rules.level());
  BuyStarFiveStarsObj->RefreshFiveStars(m_rules.level());
}

// Won stars fly from the sector to their places, lost ones back to it.
void UIBigWheelMainPanel::flyStars(int sector) {
  Vec3 source = starsprite.at(sector)->object().position();
  float delay = 0;
  for (int i = 0; i < fivestarObj->count(); ++i) {
    Object& star = fivestarObj->won(i);
    bool isWon = i < m_rules.level();
    // Only stars whose look differs from the new level move. From 2 to 4 stars, places 2 and 3
    // take off after 0 and 0.2 seconds and light up after 1.1 and 1.3.
    if (isWon == star.isActiveSelf()) continue;
    if (isWon) {
      fly(source, star.position(), delay, 1.2f);
      light(i, delay + kLanding);
    } else {
      // A lost star disappears at once, before its copy sets out; its position can still be read.
      star.setActive(false);
      fly(star.position(), source, delay, 1);
    }
    delay += kBetweenStars;
  }
  // The row in the purchase panel changes without animation.
  BuyStarFiveStarsObj->RefreshFiveStars(m_rules.level());
}

void UIBigWheelMainPanel::fly(Vec3 from, Vec3 to, float delay, float scale) const {
  auto original = Resources::load<Template>("UI/FlyStar");
  // Only the flight is left out when the template or the panel is missing. The stars in the row
  // still change.
  if (!original || !FlyStarEffectPanel) return;
  // Inactive until the target and times are set, so that the star does not begin its flight
  // without them.
  Object& star = original->copyInactive(FlyStarEffectPanel);
  star.setPosition(from);
  star.setLocalScale(Vec3(1));
  star.get<UIFlyStar>()->SetParams(to, Ease::InCubic, kFlight, delay, Vec3(scale));
  star.setActive(true);
}

Routine UIBigWheelMainPanel::light(int star, float delay) {
  co_await seconds(delay);
  // Asked again after the wait, because by then the level may have dropped or a wheel with fewer
  // stars may have opened.
  if (star < fivestarObj->count() && star < m_rules.level()) fivestarObj->appear(star);
}

// --- what is on offer

void UIBigWheelMainPanel::showSectors() const {
  for (int i = 0; i < int(signsprite.size()); ++i) {
    // The sign and the number must have a picture for the same sectors. A step of -2 uses the
    // green "-" and "2"; a step of 0 counts as a gain and shows a red "+0".
    int step = m_rules.step(i);
    std::string colour = step < 0 ? "zhuanpan_font_green_" : "zhuanpan_font_red_";
    ImageUtil::SetSprite(*signsprite[i], colour + (step < 0 ? "-" : "+"));
    ImageUtil::SetSprite(*numsprite[i], colour + toText(std::abs(step)));
  }
}

void UIBigWheelMainPanel::RefreshRewardInfo() {
  int prize = m_rules.prize();
  std::string name = itemOf(prize)->name;
  NumLabel->setText(GameHelper::countText(manager().RewardNums));
  RewardName->setText(name);
  rewardItemName->setText(name);
  showPrize(*RewardItem, prize, rewarditemshowimgsize);
  showPrize(*rewardItemSprite, prize, rewarditemshowimgsize);
}

void UIBigWheelMainPanel::RefreshCostInfo() const {
  BigWheelRules::Cost cost = m_rules.cost();
  bool isBlocked = m_rules.hadThisSingleItem();
  // Label, number and picture of the price appear together, and only if the spin can be played and
  // is not free.
  bool hasPrice = !isBlocked && !cost.isFree;
  FreeLabel->object().setActive(!isBlocked && cost.isFree);
  for (const Ref<Object>& part :
       {Ref(CostLabel->object()), Ref(daibi_num->object()), Ref(daibi_sprite->object())})
    part->setActive(hasPrice);
  // The finger points at the button when the spin costs no coins or diamonds: it is free, or a
  // ticket pays for it.
  guideFinger->setActive(!isBlocked && (cost.isFree || cost.isTicket));
  ImageUtil::SetSprite(*daibi_sprite, itemOf(cost.item)->spriteName);
  bool isMoney = cost.item == ItemID::Coin || cost.item == ItemID::Diamond;
  // Coins and diamonds show just the price, such as " x200". Other items show the need before the
  // stock: "1/4" means one is needed and four are there.
  daibi_num->setText(isMoney ? fmt::format(" x{}", cost.count)
                             : fmt::format("{}/{}", cost.count, itemOf(cost.item)->Count()));
  StartButtonObj->get<Button>()->setOffer(hasPrice ? toText(cost.item) : "");
}

void UIBigWheelMainPanel::showTip(const BigWheelRules::Cost& cost) {
  AlertTipLabel->setText(fmt::format("消耗{}x{}", itemOf(cost.item)->name, cost.count));
  AlertTipLabel->object().setActive(true);
  // The timer of an earlier tip would otherwise hide this one before its second is over.
  cancelCalls("HideAlertTip");
  callLater("HideAlertTip", 1);
}

void UIBigWheelMainPanel::HideAlertTip() {
  AlertTipLabel->object().setActive(false);
}

// --- another prize

bool UIBigWheelMainPanel::canRefresh() const {
  // Asked with the prize the rules hold, which is still the old one until `init` opens the wheel
  // again.
  return isUseRefresh && !manager().others(m_rules.prize()).empty();
}

void UIBigWheelMainPanel::OnRefreshClick() {
  notePress();
  if (bigWheelState != BigWheelState::Wheelstart || !canRefresh()) return;
  // Too few coins lead to an offer to buy more, and the prize stays. The player has to click again
  // after the purchase.
  if (itemOf(ItemID::Coin)->Count() < RefreshCostNum) return buyMore(ItemID::Coin, kCoinsForRefresh);
  ItemManager::instance->UseItem(ItemID::Coin, RefreshCostNum);
  refresh();
  // Only for a change the player has paid for; `init` calls `refresh` without it.
  manager().keepUntilWon();
}

// At once, for the panel can be closed while the old prize fades.
void UIBigWheelMainPanel::refresh() {
  manager().change(m_rules.prize());
  // During `Refreshing` the wheel is not idle, so no spin can begin for a prize that is about to
  // go.
  ChangeBigWheelState(BigWheelState::Refreshing);
  m_refreshing.start(*this, &UIBigWheelMainPanel::changePrize);
}

Routine UIBigWheelMainPanel::changePrize() {
  // `init` must wait for the end of the fade, since it puts the new picture into the same image
  // and returns the state to `Wheelstart`.
  co_await vanish(RewardItem);
  init();
}

// --- what can pay for a spin

void UIBigWheelMainPanel::TweenFinished() {
  tweenFinished = true;
  const CompetitionConfig* all = manager().competition();
  // The hint shows only the last item of the list. An empty list, a missing row or a last entry of
  // -1 means that there is no hint and no hint button.
  int item = all && !all->freeitem_ids.empty() ? all->freeitem_ids.back() : -1;
  OstrunLog::Log("itemid:" + toText(item));
  OstrunLog::Log("cv:" + toText(manager().curCompetition_version));
  HintButtonObj->setActive(item != -1);
  if (item == -1) return;
  for (const Ref<Text>& name : FreeItemName) name->setText(itemOf(item)->name);
  for (const Ref<Image>& picture : FreeItemSprite) ImageUtil::SetSprite(*picture, itemOf(item)->spriteName);
  // The panel opens by itself until the player has confirmed it once for this version. While it is
  // open, `isIdle` holds back spins, bought stars included.
  HintPanelObj->setActive(BigWheelRules::hintSeen(manager().curCompetition_version) != 1);
}

void UIBigWheelMainPanel::OnHintButtonClick() {
  HintPanelObj->setActive(true);
}

void UIBigWheelMainPanel::OnHintOKClick() {
  HintPanelObj->setActive(false);
  // Noted only here, so a hint that was merely on the screen when the panel closed comes back the
  // next time.
  BigWheelRules::hintSeen(manager().curCompetition_version) = 1;
}
