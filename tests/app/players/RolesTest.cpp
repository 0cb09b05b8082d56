// Guards what roles are worth: whoever pays more for one strikes at least about as hard with it.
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
#include "tests/support/NoErrors.h"
#include "ui/gear/roles/RoleManager.h"

namespace {

constexpr int kRoles = 5, kFights = 3;
constexpr int kEndless = 1'000'000;  // nobody falls
constexpr float kSeconds = 30;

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

int fight(unsigned seed) {
  Random::seed(seed);
  Fights::offerLevel(4);
  Fights::enter();
  VirtualPlayer::begin(VirtualPlayer::Kind::Masher);
  int lost = 0;
  double first = 0;
  Fights::passUntil("a fight", 2 * kSeconds, [&] {
    Healthy::instance->AddHealthyValueMul(100);
    lost += hurt();
    if (lost > 0 && first == 0) first = Clock::now();
    return first > 0 && Clock::now() - first > kSeconds;
  });
  VirtualPlayer::end();
  Fights::leave();
  return lost;
}

TEST(RolesTest, DearerOnesHitAtLeastAboutAsHard) {
  constexpr int kLevel = 2;  // with two skills
  constexpr float kAbout = 0.6f;
  NoErrors noErrors;
  Fights::startGame(Display::None);
  float best = 0;
  for (int i = 0; i < kRoles; ++i) {
    auto role = RoleManager::instance->getRoleAttr(ItemID::Role1 + i);
    role->dealSuccess(DealReason::Unlock, kLevel);
    RoleManager::instance->setCurRoleItemID(role->itemID);
    float lost = 0;
    for (unsigned seed = 1; seed <= kFights; ++seed) lost += float(fight(seed)) / kFights;
    EXPECT_GT(lost, kAbout * best) << "role " << i + 1;
    RecordProperty("role" + std::to_string(i + 1), int(lost));
    best = std::max(best, lost);
  }
  Engine::stop();
}

}  // namespace
