// Guards what roles are worth: whoever pays more for one strikes at least about as hard with it, and wins about as soon.
#include <gtest/gtest.h>

#include "app/players/Fights.h"
#include "app/players/VirtualPlayer.h"
#include "core/items/ItemManager.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/graph/BehaviourGraph.h"
#include "engine/play/ScriptHand.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "tests/support/NoErrors.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/hud/results/UIGameResult.h"

namespace {

constexpr int kRoles = 5, kFights = 2;
constexpr int kEndless = 1'000'000;  // nobody falls
constexpr float kSeconds = 30, kLongest = 300;

int hurt() {
  int lost = 0;
  for (const Ref<EnemyBase>& enemy : EnemyManager::instance->enemyList) {
    if (!enemy) continue;
    auto health = enemy->object().get<BehaviourGraph>()->variable<int>("血量");
    if (health > kEndless / 2) lost += kEndless - health;
    health.set(kEndless);
  }
  return lost;
}

// He strikes as fast as he can, and uses each skill as soon as it is ready. Answers how often he was hit.
int fight(int level, unsigned seed, const std::function<bool()>& isOver) {
  int hits = 0;
  Random::seed(seed);
  Fights::offerLevel(level);
  Fights::enter();
  VirtualPlayer::begin(VirtualPlayer::Kind::Masher);
  Fights::passUntil("a fight", kLongest, [&] {
    hits += Healthy::instance->HPPercent() < 1;
    Healthy::instance->AddHealthyValueMul(100);
    return isOver();
  });
  VirtualPlayer::end();
  Fights::leave();
  return hits;
}

bool isWon() {
  return Fights::isShown(UIGameResult::Name);
}

struct Blows {
  int lost = 0, finishers = 0;
};

// Finishers take time, and whoever is finished falls.
Blows strikeEndless(bool mayFinish) {
  Blows blows;
  for (unsigned seed = 1; seed <= kFights; ++seed) {
    double first = 0;
    bool isFinishing = false;
    fight(4, seed, [&] {
      if (!mayFinish) EnemyManager::instance->endSkillRate.clear();
      int lost = hurt();
      blows.lost += lost;
      bool wasFinishing =
          std::exchange(isFinishing, PlayerControl::instance->lead.isTakenBy(Leader::Finisher));
      blows.finishers += isFinishing && !wasFinishing;
      if (lost > 0 && first == 0) first = Clock::now();
      return first > 0 && Clock::now() - first > kSeconds;
    });
  }
  return blows;
}

float secondsToWin(int level) {
  double start = 0;
  fight(level, 1, [&] {
    if (start == 0) start = Clock::now();
    return isWon();
  });
  return float(Clock::now() - start);
}

struct RolesTest : testing::Test {
  RolesTest() { Fights::startGame(Display::None); }
  ~RolesTest() override { Engine::stop(); }

  void choose(int role, int level) {
    auto chosen = RoleManager::instance->getRoleAttr(ItemID::Role1 + role);
    chosen->dealSuccess(DealReason::Unlock, level);
    RoleManager::instance->setCurRoleItemID(chosen->itemID);
  }

  NoErrors noErrors;
};

TEST_F(RolesTest, DearerOnesHitAtLeastAboutAsHard) {
  constexpr int kTwoSkills = 2;
  constexpr float kAbout = 0.5f;
  float best = 0;
  for (int role = 0; role < kRoles; ++role) {
    choose(role, kTwoSkills);
    float lost = float(strikeEndless(false).lost) / kFights;
    EXPECT_GT(lost, kAbout * best) << "role " << role + 1;
    RecordProperty("role" + std::to_string(role + 1), int(lost));
    best = std::max(best, lost);
  }
}

TEST_F(RolesTest, EachFinishesEnemiesNowAndThen) {
  for (int role = 0; role < kRoles; ++role) {
    choose(role, 1);
    int finishers = strikeEndless(true).finishers;
    EXPECT_GE(finishers, 2) << "role " << role + 1;
    EXPECT_LE(finishers, 12) << "role " << role + 1;
    RecordProperty("role" + std::to_string(role + 1), finishers);
  }
}

// Fights wait while a skill lasts.
TEST_F(RolesTest, SkillsOfDearerOnesCostNoTime) {
  constexpr int kAllSkills = 5;
  constexpr float kAbout = 1.25f;
  float first = 0;
  for (int role = 0; role < kRoles; ++role) {
    choose(role, kAllSkills);
    float seconds = secondsToWin(5);
    if (role == 0) first = seconds;
    EXPECT_LT(seconds, kAbout * first) << "role " << role + 1;
    RecordProperty("role" + std::to_string(role + 1), int(seconds));
  }
}

// Nothing hurts him while he casts, so too long a skill makes the roads too easy.
TEST_F(RolesTest, EnemiesGetThroughToEach) {
  constexpr int kTwoSkills = 2, kEnough = 2;
  constexpr unsigned kMostFights = 10;  // the second role is hit in every other one
  for (int role = 0; role < kRoles; ++role) {
    choose(role, kTwoSkills);
    int hits = 0;
    for (unsigned seed = 1; hits < kEnough && seed <= kMostFights; ++seed) hits += fight(10, seed, isWon);
    EXPECT_GE(hits, kEnough) << "role " << role + 1;
    RecordProperty("role" + std::to_string(role + 1), hits);
  }
}

}  // namespace
