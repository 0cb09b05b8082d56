/*
 * Describes the chosen run and decides whether a press may start it. `Show` opens the panel and
 * hands type and callback to `init`, which fills in texts, rewards, price and background. On a
 * press the arena starts at once, the boss run asks for progress, and the contest for a free play,
 * a payment or VIP. Each way that succeeds ends in `start`, which closes the panel and calls back.
 * The shared flag `ShipManager::isContestPaid` marks a contest as covered, so that no further
 * charge is made while it is set.
 */
#include "ui/events/activity/UIActivityIntroduction.h"

#include "core/items/ItemManager.h"
#include "core/saved/DayValues.h"
#include "core/toolkit/Lots.h"
#include "core/tweens/TweenPop.h"
#include "engine/base/Format.h"
#include "services/logs/LogSender.h"
#include "services/prices/PayConfigManager.h"
#include "ui/events/gifts/BossSystem.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/stronger/UIStrenthen.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/rank/UIRank.h"
#include "ui/shell/dialogs/UIUniversalView.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/Counts.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/vip/UIVIP.h"
#include "ui/shop/vip/VIPManager.h"

const Class UIActivityIntroduction::description =
    Class::of<UIActivityIntroduction, IptvPanel>("UIActivityIntroduction")
        .FIELDS(UIActivityIntroduction, m_tweenPop, m_listObjectActivity, m_textName, m_textFishCount,
                m_stringFish, m_stringShoot, m_stringRun, m_stringFishFormat, m_objectHelper, m_buttonFish,
                m_objectFishGame, m_objectFishVIP, m_vec3One, m_vec3Two, m_listRewardItem0, m_listRewardItem1,
                m_listRewardItem2, m_listRewardItem3, m_FOffset, m_imageBackground, m_imageBackgroundRank,
                m_buttonRank, m_listObjectActivityDefault)
        .OPERATIONS(UIActivityIntroduction, OnClickStartGame, OnClickStartGameVIPFish, OnClickBossLog,
                    OnClickRank, OnClickStrenthen);

namespace {

constexpr const char* kFreePlays = "UIActivity_introduction_freeCount";  // that were used today
constexpr int kFishPrice = 100;                                          // the number of its price
constexpr int kLevelsBeforeBosses = 2;

// With 3 plays a day and 1 used, 2 are left. With 4 used the difference of -1 is raised to 0, and
// a contest already paid for adds 1, so it is shown as free.
int freePlaysLeft() {
  int left = std::max(ServerSwitches::GetFishCount() - GameHelper::getCountToday(kFreePlays, 0), 0);
  return left + ShipManager::isContestPaid;
}

}  // namespace

// --- opening and closing

void UIActivityIntroduction::Show(TypeActivity type, const Callback<>& callback) {
  // Creating the panel sets `instance`, so this has to come before `init`.
  UIManager::instance->ShowPanel(Name);
  instance->init(type, callback);
}

void UIActivityIntroduction::init(TypeActivity type, const Callback<>& callback) {
  m_type = type;
  m_callback = callback;
  Refresh();
}

void UIActivityIntroduction::onEnabled() {
  IptvPanel::onEnabled();
  m_tweenPop->init();
}

void UIActivityIntroduction::OnClose() {
  UIManager::instance->HidePanel(Name);
}

// --- what the panel says

void UIActivityIntroduction::Refresh() {
  bool isFish = m_type == TypeActivity::Fish;
  m_textName->setText(isFish ? m_stringFish : m_type == TypeActivity::Shoot ? m_stringShoot : m_stringRun);
  // The list must be in the order of the enum: Fish 0, Shoot 1, Run 2.
  for (int i = 0; i < int(m_listObjectActivity.size()); ++i)
    m_listObjectActivity[i]->setActive(i == int(m_type));
  if (m_type == TypeActivity::Shoot) RefreshBossRewards();
  // Called for every type, because all of them share the start button that it sets up.
  RefreshFishCount();
  RefreshBackGround();
  if (m_objectHelper) m_objectHelper->setActive(isFish);
  if (m_objectHelper && isFish) m_objectHelper->send("init");
}

void UIActivityIntroduction::RefreshBossRewards() {
  int boss = 0;
  for (auto* row : {&m_listRewardItem0, &m_listRewardItem1, &m_listRewardItem2, &m_listRewardItem3}) {
    ItemManager::Items rewards;
    // A row beyond the last boss is still shown, with an empty list of rewards.
    if (boss < BossSystem::instance->getRewardCount()) rewards = BossSystem::instance->getRewardItem(boss);
    ++boss;
    RewardItemUI::showRow(*row, rewards, GameHelper::kCountFormat, m_FOffset);
  }
}

// Only the contest has a price, and nobody pays it with his first press.
void UIActivityIntroduction::RefreshFishCount() {
  // The boss run and the arena always count as free. A contest with no plays left gets the price,
  // the second button position and the VIP button.
  bool isFish = m_type == TypeActivity::Fish, isFree = !isFish || freePlaysLeft() > 0;
  std::string caption = isFish ? "捕鱼" : "开 始";
  m_buttonFish->init(
      isFree ? nullptr : PayConfigManager::instance->getPayConfig(kFishPrice), [this] { return isOpen(); },
      caption, caption);
  m_textFishCount->setText(
      isFish && isFree ? fillIn(m_stringFishFormat, freePlaysLeft(), ServerSwitches::GetFishCount()) : "");
  m_objectFishGame->setLocalPosition(isFree ? m_vec3One : m_vec3Two);
  m_objectFishVIP->setActive(!isFree);
  bool isVip = VIPManager::instance->isVip();
  // Free runs focus the start button and VIPs their own; for anyone else the focus goes to the
  // last button of the list, away from the price.
  focusOn(isFree ? *m_objectFishGame : isVip ? *m_objectFishVIP : buttonList.back()->object());
}

void UIActivityIntroduction::RefreshBackGround() {
  // The sprite of a running contest decides everything here: if there is one, the default image
  // and its parts are hidden and the rank button points to the contest image instead.
  const Asset<Sprite>& contest = UIRank::getBackground();
  m_imageBackground->object().setActive(!contest);
  for (const Ref<Object>& part : m_listObjectActivityDefault) part->setActive(!contest);
  m_buttonRank->setTarget(contest ? m_imageBackgroundRank : m_imageBackground);
  GameHelper::SetSpriteCustom(*m_imageBackgroundRank, contest);
}

// --- the start

bool UIActivityIntroduction::isOpen() const {
  // Only the boss run has a condition: a highest level of 2 is refused, 3 is enough.
  return m_type != TypeActivity::Shoot || ModelLevelCompleteManager::highestLevel() > kLevelsBeforeBosses;
}

void UIActivityIntroduction::OnClickStartGame() {
  switch (m_type) {
    case TypeActivity::Run:
      return start("竞技场");
    case TypeActivity::Shoot:
      return isOpen() ? start("Boss挑战赛") : GameHelper::refuse("通过关卡第三关后开启!");
    case TypeActivity::Fish:
      // Must come before the count of free plays, which includes the paid contest. Otherwise
      // starting a paid contest would also use up a free play of the day.
      if (ShipManager::isContestPaid) return start("捕鱼争霸赛");
      if (freePlaysLeft() > 0) {
        // The play is counted before the start. It then goes through `startPaid`, since a free
        // contest is marked as covered in the same way.
        GameHelper::saveCountToday(kFreePlays, GameHelper::getCountToday(kFreePlays, 0) + 1);
        return startPaid();
      }
      GameHelper::payMoment(
          ItemID::Diamond, PayConfigManager::instance->getPayConfig(kFishPrice),
          PayPosCustom::捕鱼争霸赛详情界面,
          {*this,
           [this](bool isPaid) {
             // The dialog is hidden whatever the outcome, but the contest starts only after a
             // payment.
             UIUniversalView::Hide();
             if (isPaid) startPaid();
           },
           false});
  }
}

// A VIP starts without using a free play or setting the paid flag; others are led to the VIP
// panel.
void UIActivityIntroduction::OnClickStartGameVIPFish() {
  if (VIPManager::instance->isVip()) return start("捕鱼争霸赛");
  UIVIP::Show(PayPosCustom::捕鱼争霸赛详情界面);
}

void UIActivityIntroduction::startPaid() {
  // Set before `start`, because the callback in there already begins the contest.
  ShipManager::isContestPaid = true;
  start("捕鱼争霸赛");
}

// Hides this panel before the callback opens what comes next. Without a callback the panel just
// closes, and no start is logged.
void UIActivityIntroduction::start(const char* page) {
  OnClose();
  if (!m_callback) return;
  m_callback();
  GameHelper::sendLogButton(page, "开始冒险", "");
}

// --- what helps

void UIActivityIntroduction::OnClickRank() {
  UIRank::Show();
}

void UIActivityIntroduction::OnClickBossLog() {
  GameHelper::sendLogButton("boss挑战赛界面", "提升战力按钮", "");
}

void UIActivityIntroduction::OnClickStrenthen() {
  UIStrenthen::Show(PayPosCustom::活动界面, nullptr, {}, {}, false);
}

// Prefers something that can be unlocked, then something that can be upgraded, and falls back on
// the current role, so `Lots::oneOf` never gets an empty list. The type decides which manager is
// asked; the casts give the branches one common type.
std::shared_ptr<IPayData> UIActivityIntroduction::callback_showItem() const {
  const IManager& manager =
      m_type == TypeActivity::Fish ? static_cast<IManager&>(*BackpackManager::instance)
      : m_type == TypeActivity::Shoot
          ? static_cast<IManager&>(*EquipmentManage::instance)
          : static_cast<IManager&>(*CompanionManager::instance);
  auto choice = GameHelper::getListAvailableUnlock(manager);
  if (choice.empty()) choice = GameHelper::getListAvailableUpgrade(manager);
  if (choice.empty()) return RoleManager::instance->current();
  return Lots::oneOf(choice);
}
