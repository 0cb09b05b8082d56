/*
 * Pauses a running fight when a payment begins, and restores its state only when the same scene
 * ends it.
 */
#include "ui/flow/doors/PaymentPause.h"

#include "ui/flow/doors/WQUIInterface.h"

void PaymentPause::begin(WQUIInterface& fight, int scene) {
  if (!fight.IsGameRunState()) return;
  fight.SaveGameStateAndPause();
  m_scene = scene;
}

void PaymentPause::end(WQUIInterface& fight, int scene) {
  // The exchange clears the mark even if the scenes differ, so a leftover mark cannot match later.
  if (std::exchange(m_scene, 0) == scene) fight.ReverseGameState();
}
