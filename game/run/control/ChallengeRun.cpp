/*
 * Measures arena and boss runs and hands out what they earn. In each frame `update` shows the
 * introduction if it is still due, then adds up time and way, and in the arena strengthens the
 * enemies on a new road. Points and boss rewards come in through separate calls, and the totals
 * are kept in `DynamicData`.
 */
#include "game/run/control/ChallengeRun.h"

#include "core/data/GameDataManager.h"
#include "core/saved/Saved.h"
#include "engine/base/Clock.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/run/roads/GroundManager.h"
#include "ui/events/gifts/BossSystem.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/hud/pieces/CoveredChange.h"
#include "ui/hud/run/GameRunBossUI.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/run/Introductions.h"
#include "ui/levelmode/gifts/GiveRewards.h"

namespace {

constexpr float kLongestStep = 3;  // metres in a frame; a longer one puts him elsewhere
constexpr float kGrowth = 1.25f;   // from road to road
constexpr int kBosses = 502;       // the level

// Saved for each kind of run, so a player who has seen an introduction is not stopped by it again.
Saved<bool> knowsArena{"knows_arena_run", Store::Scrambled}, knowsBosses{"knows_boss_run", Store::Scrambled};

bool isArena() {
  return GameDataManager::GetCurrentGameMode() == GameModel::竞技场模式;
}

}  // namespace

bool ChallengeRun::isOn() {
  return isArena() || GameDataManager::GetCurrentGameMode() == GameModel::射击模式;
}

void ChallengeRun::update() {
  if (!isOn() || !Master::IsGameRun()) return;
  if (!m_isIntroduced) introduce();
  DynamicData::RunTime += Clock::delta();
  int road = GroundManager::instance->roadIndex;
  // `m_road` starts at 1, so the first road does not count as new.
  bool isNewRoad = std::exchange(m_road, road) != road;
  measureWay(isNewRoad);
  if (isArena() && isNewRoad) growEnemies();
}

void ChallengeRun::introduce() {
  const auto& hud = GameRunUI::instance;
  if (hud && hud->m_animationBlackView->object().isActive()) return;  // the pause would keep the screen black
  Saved<bool>& isKnown = isArena() ? knowsArena : knowsBosses;
  // If the pause is refused, the flag stays false and the next frame tries again. A known
  // introduction never asks for the pause.
  m_isIntroduced = isKnown || WQUIInterface::instance->PauseGame();
  if (isKnown || !m_isIntroduced) return;
  isKnown = true;
  Callback<> closed(m_level, [] { WQUIInterface::instance->ResumeGame(); });
  isArena() ? GameRunEndlessIntrodution::Show(closed) : GameRunShootIntrodution::Show(closed);
}

void ChallengeRun::measureWay(bool isNewRoad) {
  float place = PlayerControl::instance->trans->position().z;
  float way = place - m_farthest;
  // From 10 to 10.4 adds 0.4 metres; from 10 to 50 adds nothing, and measuring goes on from 50.
  // Going back adds nothing either and leaves `m_farthest` alone, so the same stretch is not
  // counted twice.
  if (isNewRoad || way > kLongestStep) way = 0, m_farthest = place;
  if (way <= 0) return;
  DynamicData::RunDistance += way;
  m_farthest = place;
}

void ChallengeRun::growEnemies() {
  // The level's factors are noted once, before the first change. Growth is worked out from them
  // each time and does not pile up: road 3 gives 1.25 * 1.25 = 1.5625 times the original.
  if (m_blood == 0) m_blood = m_level.enemyBloodMultiple, m_attack = m_level.enemyAttackMultiple;
  float growth = std::pow(kGrowth, float(m_road - 1));
  m_level.enemyBloodMultiple = m_blood * growth;
  m_level.enemyAttackMultiple = m_attack * growth;
}

// The contest takes the real number of this cell. The whole number in it counts the roads.
void ChallengeRun::countDefeated() {
  if (!isOn()) return;
  DynamicData::RunScore += kPoints;
  GameDataManager::setVal(G_DataType::Score_Game, DynamicData::RunScore);
}

// A box on the map leads to the same bosses, as to a level.
void ChallengeRun::rewardBoss() {
  if (m_level.levelID != kBosses) return;
  int boss = (*GameRunBossUI::s_bossIndex)++;
  auto gifts = BossSystem::instance->getRewardItem(boss);
  // Adds up the pieces by item: two gifts of 5 and 10 of the same item become one entry of 15.
  std::map<int, int> left;
  for (const auto& item : gifts) left[item->itemId] += item->Count();
  GameRunBossUI::s_bossCount->push_back(left);
  GameHelper::giveRewards(gifts);
}
