#include "game/contest/Frenzies.h"

#include "game/contest/FishContest.h"
#include "ui/hud/contest/GameRunFishUI.h"

namespace {

// Whoever catches every leader would hardly pay for a shot otherwise.
constexpr float kGoldenShare = 0.5f;

}  // namespace

void Frenzies::begin() {
  m_left = FishContest::hud().game_getBullectCrazyTime();
  if (m_left > 0) FishContest::hud().game_fishCrazyStart();
}

void Frenzies::beginGolden() {
  m_goldenLeft = kGoldenShare * FishContest::hud().game_getBullectCrazyTime();
  if (m_goldenLeft > 0) FishContest::hud().game_showUpgradeTips(true);
}

void Frenzies::advance(float seconds) {
  auto ends = [seconds](float& left) { return left > 0 && (left -= seconds) <= 0; };
  GameRunFishUI& hud = FishContest::hud();
  if (ends(m_left) && m_goldenLeft <= 0) hud.game_fishCrazyStop();
  if (!ends(m_goldenLeft)) return;
  hud.game_showUpgradeTips(false);
  if (m_left > 0) hud.game_fishCrazyStart();  // the first one goes on
}
