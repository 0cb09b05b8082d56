#include "ui/hud/results/GameRetreatPanel.h"

#include "core/data/DynamicData.h"
#include "core/data/GameDataManager.h"
#include "core/saved/Saved.h"
#include "engine/base/Format.h"
#include "engine/base/Numbers.h"
#include "services/prices/PayConfigManager.h"
#include "services/ranks/RankManager.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/hud/pieces/Gauge.h"
#include "ui/hud/pieces/PopUps.h"
#include "ui/hud/results/GameOverUI.h"
#include "ui/hud/results/UIGameResult.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/pay/PayFlow.h"

const Class GameRetreatPanel::description =
    Class::of<GameRetreatPanel, IptvPanel>("GameRetreatPanel")
        .FIELDS(GameRetreatPanel, m_imageIcon, m_slider, m_objectCenter, m_animatorWihter, m_buttonRetreat)
        .OPERATIONS(GameRetreatPanel, OnClickRetreat, DealRetreat1, OnClickClose);

namespace {

constexpr int kRetreat = 3003;      // the item that stands for it
constexpr int kPrice = 101;         // the number of its price
constexpr float kLeavingTime = 1;   // seconds
constexpr float kCountingTime = 2;  // seconds until the bar shows all points

Saved<int> freeRetreats(int level) {  // that were used there
  return {"game_layer_free_privilege_" + toText(level), Store::Scrambled};
}

}  // namespace

void GameRetreatPanel::Show() {
  UIManager::instance->ShowPanel(Name);
  instance->init();
}

void GameRetreatPanel::init() {
  ModelLevelManager& levels = *ModelLevelManager::instance;
  m_animatorWihter->setActive(false);
  m_objectCenter->setActive(true);
  m_level = GameDataManager::getVali(G_DataType::Game_Level);
  m_privilegeFreeCount = int(AdditionManager::instance->CalcPrivilegeResult());
  int points = int(WQUIInterface::instance->mInf->getCurNum());
  m_message = levels.gameOverAndGetReward(levels.challengeFailed(points).targetPoint, false, false);

  const ModelLevelMessage& level = *m_message.Full_Message;
  GameHelper::SetSpriteCustom(*m_imageIcon, level.iconSpriteName);
  m_buttonRetreat->init(
      kPrice, [] { return true; }, "立即补充", "");
  m_slider->setMaximum(level.getStarCondition().at(0));
  m_slider->jumpTo(0);
  m_slider->runTo(points, kCountingTime);
}

// --- he leaves

bool GameRetreatPanel::isFree() const {
  return freeRetreats(m_level) < m_privilegeFreeCount;
}

void GameRetreatPanel::OnClickRetreat() {
  if (isFree()) return m_leaving.start(*this, &GameRetreatPanel::DealRetreat);
  GameHelper::payMoment(
      kRetreat, PayConfigManager::instance->getPayConfig(kPrice), PayPosCustom::重新录制,
      {*this,
       [this](bool isPaid) {
         if (isPaid) m_leaving.start(*this, &GameRetreatPanel::DealRetreat);
       },
       false},
      -1, kRetreat);
}

Routine GameRetreatPanel::DealRetreat() {
  m_objectCenter->setActive(false);
  PopUps::replay(*m_animatorWihter);
  if (isFree()) freeRetreats(m_level) = freeRetreats(m_level) + 1;
  co_await seconds(kLeavingTime);
  UIManager::instance->HidePanel(Name);
}

// When the panel comes again, he must not leave by himself.
void GameRetreatPanel::onDisabled() {
  m_animatorWihter->setActive(false);
  IptvPanel::onDisabled();
}

void GameRetreatPanel::DealRetreat1() {
  WQUIInterface::instance->mInf->OnClickRetreat();
}

// --- he takes the result

void GameRetreatPanel::OnClickClose() {
  if (!m_objectCenter->isActive()) return;  // he is leaving
  UIManager::instance->HidePanel(Name);
  if (GameRunUI::instance) GameRunUI::instance->ShowTargetPanel(false);
  GameRunUI::Hide();
  if (m_level >= 0) return UIGameResult::Show(m_message, false);
  GameOverUI::Show();
  RankManager::instance->SaveDistance(truncated(DynamicData::RunDistance));
}
