#include "ui/hud/results/UIGameResult.h"

#include "core/data/Channels.h"
#include "core/data/GameDataManager.h"
#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "engine/base/Random.h"
#include "engine/ui/Button.h"
#include "services/logs/LogSender.h"
#include "services/payment/Charge.h"
#include "services/server/ServerData.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/hud/cards/CardUI.h"
#include "ui/hud/pieces/PopUps.h"
#include "ui/hud/pieces/UITextAdd.h"
#include "ui/hud/results/RunEarnings.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/gifts/GiveRewards.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/rewards/UIGameResultReward.h"
#include "ui/menu/FirstSteps.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shop/buttons/ButtonPayConfig.h"

const Class UIGameResult::description =
    Class::of<UIGameResult, IptvPanel>("UIGameResult")
        .FIELDS(UIGameResult, m_TitleSuccess, m_listAniamtorStar, m_listRewardItem0, m_listRewardItem1,
                m_listRewardItem2, m_listObjectReceived, m_listDropItemUI, m_stringRewardFormat, m_coins,
                m_buttonMenu, m_buttonUpgrade, m_vec3MenuOne, m_stringUpgrade, m_model, m_objectPackage,
                m_listObjectModelOpen, m_textButtonUpgradeUnlock, m_listStringUpgradeUnlock, m_againObj,
                m_finger, m_videoObj, m_shareObj, m_cardsObj, m_rewardsObj, shareConfig)
        .OPERATIONS(UIGameResult, OnClickVideo, OnClickShare, OnClickCards, OnClickRewards, OnClickMap,
                    OnClickUpgrade, OnClickUnlockUpgrade, OnClickGiftLog, initModelOpen, RefreshModel);

namespace {

constexpr const char* kPage = "胜利界面";
constexpr const char* kOnlyOnce = "不能重复领取奖励";
constexpr Vec3 kBesideFinger{-150, 0, 0};  // by how much the menu button makes room

Global<GameModel> playedMode;

ModelLevelInterface& levelMode() {
  return **ModelLevelUIController::ModelLevelImpl;
}

// Two videos may have been asked for before the first one is answered.
void giveAgain(const std::vector<ItemManager::Items>& stars, bool& isPossible) {
  if (!std::exchange(isPossible, false)) return GameHelper::refuse(kOnlyOnce);
  ItemManager::Items all;
  for (const auto& rewards : stars) all.insert(all.end(), rewards.begin(), rewards.end());
  GameHelper::giveRewards(all, "恭喜获得:");
}

}  // namespace

// A defeat is heard on its own panel.
void UIGameResult::Show(const GameOverMessage& message, bool isSuccess) {
  if (!isSuccess) return levelMode().ShowGameResultFailure(false, message);
  levelMode().HideGameRun();
  UIManager::instance->ShowPanel(Name);
  *playedMode = GameDataManager::GetCurrentGameMode();
  instance->init(message);
  levelMode().PlayWinMusic();
}

GameModel UIGameResult::getType() {
  return *playedMode;
}

void UIGameResult::onCreated() {
  instance = this;
  m_vec3MenuStart = m_buttonMenu->object().localPosition();
  GameEventDispatcher::addListener<ItemUpgradeEvent>(*this, &UIGameResult::OnItemUpgradeEvent);
}

void UIGameResult::init(const GameOverMessage& message) {
  m_message = message;
  m_IUnlockUpgrade = Random::range(0, int(m_listStringUpgradeUnlock.size()));
  receiveDrop();
  m_luck =
      LuckyMananger::instance->addLuck(message.starNumber + AdditionManager::instance->CalcLuckyResult());
  levelMode().SendGameOverLog(true);
  m_finds = RunEarnings::finds();  // whoever grows stronger now finds more the next time
  Refresh();
  enableButton = std::make_shared<bool>(true);
  RefreshDouble();
  m_rewardsObj->setActive(true);
  m_cardsObj->setActive(message.starNumber > message.bestStarNum &&
                        CardType(ServerSwitches::GetRewardShowType(0)) != CardType::关闭);
}

void UIGameResult::Refresh() {
  RefreshReward();
  m_showing.start(*this, &UIGameResult::RefreshAnimator1);
  RefreshButton();
  RefreshDropItemUI();
  RefreshGuid();
}

// --- what the player gets

void UIGameResult::receiveDrop() {
  m_listDropItem.clear();
  for (const DropItem& drop : m_message.Full_Message->getDropItemIDs()) {
    if (drop.probality <= float(Random::range(0, 100))) continue;
    int id = drop.item->itemId, count = drop.item->Count();
    Charge::give(id, count);
    m_listDropItem.push_back(ItemManager::instance->CloneItem(id, count));
  }
}

void UIGameResult::RefreshReward() {
  Cells* rows[] = {&m_listRewardItem0, &m_listRewardItem1, &m_listRewardItem2};
  const auto& rewards = m_message.Star_Reward;
  for (int row = 0; row < int(std::size(rows)); ++row) {
    bool isShown = row < int(rewards.size());
    m_listObjectReceived.at(row)->parent()->setActive(isShown);
    if (isShown) RewardItemUI::showRow(*rows[row], rewards[row], m_stringRewardFormat);
  }
}

void UIGameResult::RefreshDropItemUI() {
  RewardItemUI::showRow(m_listDropItemUI, m_listDropItem, "");
}

void UIGameResult::initModelOpen() {
  levelMode().tresureInit(*m_model);
}

void UIGameResult::RefreshModel() {
  levelMode().treasureOpen(*m_model, {*this, &UIGameResult::onChestOpen}, false, m_message.starNumber >= 1);
}

void UIGameResult::onChestOpen() {
  for (const Ref<Object>& one : m_listObjectModelOpen) one->setActive(true);
  RefreshDropItemUI();
  offerPackage();
}

void UIGameResult::offerPackage() const {
  constexpr float kAlways = 1.1f, kNever = -1;
  bool hasAll = m_message.starNumber == int(m_listAniamtorStar.size());
  levelMode().showPackage(*m_objectPackage, hasAll ? kAlways : kNever);
}

// Every star falls into its place before the next one, and then the rows are marked whose rewards the player has.
Routine UIGameResult::RefreshAnimator1() {
  for (const auto& star : m_listAniamtorStar) star->object().setActive(false);
  for (const auto& mark : m_listObjectReceived) mark->setActive(false);
  m_objectPackage->setActive(false);
  m_coins->init(m_finds.at(0)->Count());
  PopUps::replay(m_TitleSuccess->object());
  co_await seconds(m_TitleSuccess->delay);
  const TweenAnimation& fall = *m_listAniamtorStar.front();
  for (int i = 0; i < m_message.starNumber; ++i) {
    m_listAniamtorStar.at(i)->object().setActive(true);
    co_await seconds(fall.delay + fall.duration);
  }
  for (int i = 0; i < std::max(m_message.starNumber, m_message.bestStarNum); ++i) {
    m_listObjectReceived.at(i)->setActive(true);
    co_await nextFrame();
  }
  offerPackage();
}

void UIGameResult::OnClickVideo() {
  if (!*enableButton) return GameHelper::refuse(kOnlyOnce);
  Videos::earn(DomobVideoPosType::胜利结算界面,
               [stars = m_message.Star_Reward, isPossible = enableButton] { giveAgain(stars, *isPossible); },
               {*this, &UIGameResult::RefreshDouble});
}

void UIGameResult::OnDoubleReward() {
  giveAgain(m_message.Star_Reward, *enableButton);
  RefreshDouble();
}

void UIGameResult::RefreshDouble() {
  bool hasVideo = ZLQSDK::checkCanDisplayVideoEnter(int(DomobVideoPosType::胜利结算界面));
  m_videoObj->get<Button>()->setGrey(!*enableButton || !hasVideo);
}

void UIGameResult::OnClickShare() {
  if (!*m_showSharePanel) return;
  *enableButton ? (*m_showSharePanel)(shareConfig) : GameHelper::refuse(kOnlyOnce);
}

void UIGameResult::OnClickCards() {
  m_cardsObj->setActive(false);
  CardUI::Show();
}

void UIGameResult::OnClickRewards() {
  m_rewardsObj->setActive(false);
  ItemManager::Items found = m_finds;
  found.insert(found.end(), m_listDropItem.begin(), m_listDropItem.end());
  std::erase_if(found, [](const auto& item) { return item->Count() <= 0; });
  UIGameResultReward::Show(m_message, found, m_luck.gifts, m_luck.from, m_luck.to);
}

// --- where to go from here

void UIGameResult::RefreshButton() {
  levelMode().RefreshResultButton(
      *m_buttonMenu, *m_buttonUpgrade, m_vec3MenuStart, m_vec3MenuOne, m_stringUpgrade);
  m_textButtonUpgradeUnlock->setText(m_listStringUpgradeUnlock[m_IUnlockUpgrade]);
  m_shareObj->setActive(false);
  if (GameHelper::IsIOS()) m_videoObj->setActive(!ServerData::GetBoolParam("isOpenShare", true));
}

// The role may become stronger on a panel in front of this one. The menu button stays where a finger may point to it.
void UIGameResult::OnItemUpgradeEvent() {
  if (!GameHelper::isOnEnable(*this)) return;
  Vec3 place = m_buttonMenu->object().localPosition();
  RefreshButton();
  m_buttonMenu->object().setLocalPosition(place);
}

// After the first level a finger shows the way to the menu.
void UIGameResult::RefreshGuid() {
  int cleared = ModelLevelCompleteManager::highestLevel();
  bool isFirst = cleared == 1 && FirstSteps::step == FirstSteps::NotYet;
  m_againObj->setActive(!isFirst);
  m_finger->setActive(isFirst);
  if (isFirst) {
    FirstSteps::step = FirstSteps::FirstWon;
    Object& menu = m_buttonMenu->object();
    menu.setLocalPosition(menu.localPosition() + kBesideFinger);
  } else if (cleared == 2 && FirstSteps::step == FirstSteps::UpgradeShown) {
    FirstSteps::step = FirstSteps::SecondWon;
  }
}

void UIGameResult::OnClickMap() {
  UIManager::instance->HidePanel(Name);
  levelMode().OnGameOver(levelMode().IsBackMap() ? 1 : 0);
}

void UIGameResult::OnClose() {
  UIManager::instance->HidePanel(Name);
  levelMode().OnGameOver(0);
}

void UIGameResult::OnClickUpgrade() {
  levelMode().UpdatePlayer(false);
}

void UIGameResult::OnClickUnlockUpgrade() {
  levelMode().ShowResultUnlockUpgrade(m_IUnlockUpgrade);
  GameHelper::sendLogButton(kPage, "提升战力按钮", "");
}

void UIGameResult::OnClickGiftLog() {
  GameHelper::sendLogButton(kPage, "礼包按钮", "");
}
