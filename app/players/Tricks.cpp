/*
 * Notes enemies by the clip they play, burning or guarding, and answers both questions from these
 * notes, so look has to come first.
 */
#include "app/players/Tricks.h"

#include "engine/animation/ClipPlayer.h"
#include "game/enemies/figures/EnemyBase.h"
#include "game/skills/SkillHelper.h"

namespace {

constexpr float kBlowReach = 2.2f;
constexpr float kPast = 0.5f;  // so far he walks on behind a shield before he turns round

}  // namespace

void Tricks::look(const EnemyBase& enemy) {
  auto clips = enemy.object().get<ClipPlayer>();
  if (!clips) return;
  bool isBurning = clips->isPlaying("Kindle") || clips->isPlaying("Burn");
  if (isBurning || clips->isPlaying("Guard"))
    m_foes.push_back(
        {enemy.object().position().z, SkillHelper::isLeft(enemy.object()) ? -1.0f : 1.0f, isBurning});
}

bool Tricks::burnsBeside(float place) const {
  return std::ranges::any_of(
      m_foes, [&](const Foe& foe) { return foe.isBurning && std::abs(foe.place - place) < kBlowReach; });
}

// The target has to be exactly the place that look noted. For a shield at 10 facing 1, an attacker
// at 11 or 9.6 gets -1, and one at 9.4 gets 0.
float Tricks::wayRound(float target, float attacker) const {
  for (const Foe& foe : m_foes)
    if (!foe.isBurning && foe.place == target && (attacker - foe.place) * foe.facing > -kPast)
      return -foe.facing;
  return 0;
}
