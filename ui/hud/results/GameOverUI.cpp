/*
 * Opens the result panel after a run, logs and ranks the result, shows the page for that kind of
 * run and pays out what was picked up. init reads the mode once into m_endlessType, and the log,
 * the pages, the payment and the button log all go by it. Closing the panel leads to the menu.
 */
#include "ui/hud/results/GameOverUI.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "engine/storage/Preferences.h"
#include "services/logs/LogSender.h"
#include "services/ranks/RankManager.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/stronger/UIStrenthen.h"
#include "ui/hud/results/GameOverFishUI.h"
#include "ui/hud/results/GameOverRunUI.h"
#include "ui/hud/results/GameOverShootUI.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/levelmode/rank/UIRank.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/pay/PayPosCustom.h"

const Class GameOverUI::description =
    Class::of<GameOverUI, IptvPanel>("GameOverUI")
        .FIELDS(GameOverUI, m_runUI, m_fishUI, m_shootUI)
        .OPERATIONS(GameOverUI, OnClickMenu, OnClickLog, OnClickStrenthen);

namespace {

constexpr int kNoLevel = -1;

// The button that makes the player stronger, in the logs.
constexpr struct {
  GameModel run;
  const char *page, *button;
} kStronger[] = {
    {GameModel::射击模式, "boss挑战赛结算界面", "提升战力按钮"},
    {GameModel::捕鱼模式, "捕鱼争霸赛结算界面", "升级火力按钮"},
};

}  // namespace

void GameOverUI::Show() {
  UIManager::instance->ShowPanel(Name);
  instance->init();
}

void GameOverUI::Hide() {
  // May be called before there is a panel, hence the test.
  if (instance) UIManager::instance->HidePanel(Name);
}

void GameOverUI::init() {
  m_endlessType = GameDataManager::getVali(G_DataType::Game_Mode);
  MusicManager::PlayGameOver();
  SendLog();
  auto page = [this](auto& pageUI, GameModel run) {
    // Each page is either shown or hidden, so none stays from another kind of run; a mode without
    // a page hides all three.
    GameModel(m_endlessType) == run ? pageUI.Show() : pageUI.Hide();
  };
  page(*m_runUI, GameModel::竞技场模式);
  page(*m_fishUI, GameModel::捕鱼模式);
  page(*m_shootUI, GameModel::射击模式);
  pay();
}

// The log names the kind of the run where it usually has the level.
void GameOverUI::SendLog() {
  // The mode must stand here before the log is sent: a mode of 3 is written as -3. The former
  // level is not restored afterwards.
  GameDataManager::setVal(G_DataType::Game_Level, -m_endlessType);
  LogSender::sendPlayLog(0);
  GameDataManager::setVal(G_DataType::Game_Level, kNoLevel);
  RankManager::instance->HandlePlayerScoreOnGameOver(WQUIInterface::instance->GetPlayerRunScoreWithAdd());
  auto level = ModelLevelManager::instance->getModelLevelMessage();
  if (!level || !level->isRunEndless()) return;
  CompetitionManager::Instance().addCompetitionData({}, 0, 0, 0);
  if (UIRank::instance) UIRank::instance->initData();
}

// Whoever has seen the result may switch the device off. What a contest holds is safe, and comes back on the way to the menu.
void GameOverUI::pay() {
  if (GameModel(m_endlessType) == GameModel::捕鱼模式) return;
  ItemManager::instance->AddItem(ItemID::Coin, GameDataManager::getVali(PickUpType::金币));
  ItemManager::instance->AddItem(ItemID::Diamond, GameDataManager::getVali(PickUpType::钻石));
  Preferences::commit();
}

void GameOverUI::OnClickLog() {
  // Modes without a row in the table log nothing.
  for (const auto& row : kStronger)
    if (GameModel(m_endlessType) == row.run) GameHelper::sendLogButton(row.page, row.button, "");
}

void GameOverUI::OnClickStrenthen() {
  UIStrenthen::Show(PayPosCustom::活动界面, nullptr, {}, {}, false);
}

void GameOverUI::OnClose() {
  Hide();
  WQUIInterface::instance->GotoMenuScene(WQUIInterface::kActivities);
}
