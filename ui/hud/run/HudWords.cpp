// Lets play scripts see the HUD without a fight:
//
//   hud show 4               as at the beginning of that level
//   hud hit 120 640 300      damage at that point of the screen; "hud crit" is the same for a critical hit
//   hud enemy 40 200 Role2   the bar of an enemy, with a picture
//   hud combo 12             also: hurt 30, buff attack 0.7 20, coin 640 300, warn boss, go, seconds 30, black, goal, kills 3
//   hud dead                 and "hud end won", "hud end lost": what a run ends with
//   hud cards                after a level
//   hud over 5               the end of a run of that kind, by the number of its `GameModel`; "hud retreat" comes before it
#include "core/data/GameDataManager.h"
#include "core/items/ItemID.h"
#include "engine/play/PlayWords.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/hud/cards/CardUI.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/results/GameOverUI.h"
#include "ui/hud/results/GameRetreatPanel.h"
#include "ui/hud/run/GameRunBossUI.h"
#include "ui/hud/run/GameRunEnemyUI.h"
#include "ui/hud/run/GameRunTargetUI.h"
#include "ui/hud/run/GameRunTipsUI.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/levelmode/levels/ModelLevelManager.h"

namespace {

GameRunUI& hud() {
  return *GameRunUI::instance;
}

Vec3 readPoint(PlayLine& line) {
  float x = line.number();
  return {x, line.number(), 0};
}

// In a level with the first role.
void show(PlayLine& line) {
  ModelLevelManager::instance->CurLevelID = line.integer();
  GameDataManager::StartGame(0, 0, ModelLevelManager::instance->CurLevelID, 1000);
  GameRunUI::Show();
}

void hurt(PlayLine& line) {
  int damage = line.integer();
  GameDataManager::addVal(G_DataType::Health, -damage);
  hud().OnPlayerDropBlood(damage);
}

void hit(PlayLine& line) {
  int damage = line.integer();
  hud().MonsterFlyToBlood(readPoint(line), damage, Vec3(0));
}

void crit(PlayLine& line) {
  int damage = line.integer();
  hud().m_tipsUI->ShowNumberFlyingCrit(damage, readPoint(line));
}

void buff(PlayLine& line) {
  auto type = line.word() == "attack" ? GameRunUI::TypeBuff::Attack : GameRunUI::TypeBuff::Defense;
  float progress = line.number();
  hud().ShowBuff(type, progress, line.number());
}

// The same word means the same enemy.
void enemy(PlayLine& line) {
  int health = line.integer(), most = line.integer();
  hud().m_enemyUI->ShowEnemy(health, most, line.word(), hud().object());
}

// With three bosses beaten.
void over(PlayLine& line) {
  GameDataManager::setVal(G_DataType::Game_Mode, line.integer());
  *GameRunBossUI::s_bossCount = {{{ItemID::Coin, 300}}, {{ItemID::Coin, 500}, {ItemID::Diamond, 5}}, {}};
  GameOverUI::Show();
}

const PlayCommand commands[] = {
    {"hud show", show},
    {"hud hurt", hurt},
    {"hud hit", hit},
    {"hud crit", crit},
    {"hud buff", buff},
    {"hud enemy", enemy},
    {"hud combo", [](PlayLine& line) { hud().ShowCombo(line.integer()); }},
    {"hud coin", [](PlayLine& line) { hud().m_tipsUI->ShowCoin(ItemID::Coin, readPoint(line)); }},
    {"hud words", [](PlayLine& line) { hud().m_tipsUI->ShowBuff(line.word()); }},
    {"hud sides", [](PlayLine&) { hud().m_tipsUI->ShowLeftRightEnemyTips(true, true); }},
    {"hud warn", [](PlayLine& line) { hud().PlayWaringAniTip({}, line.word() == "boss"); }},
    {"hud go", [](PlayLine&) { hud().PlayGoAnimation(); }},
    {"hud seconds", [](PlayLine& line) { hud().ShowCountDown(line.integer()); }},
    {"hud black", [](PlayLine&) { hud().ShowBlackViewAni({}); }},
    {"hud goal", [](PlayLine&) { hud().ShowTargetPanel(true); }},
    {"hud dead", [](PlayLine&) { PushUI::Show({}); }},
    {"hud end", [](PlayLine& line) { WQUIInterface::instance->ShowTipUI(line.word() == "won"); }},
    {"hud cards", [](PlayLine&) { CardUI::Show(); }},
    {"hud over", over},
    {"hud retreat", [](PlayLine&) { GameRetreatPanel::Show(); }},
    {"hud kills", [](PlayLine& line) { hud().m_targetUI->SetTarget(line.number()); }},
};

}  // namespace
