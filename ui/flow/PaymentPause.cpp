/*
 * Pauses a run when a payment starts and reverses the pause afterwards, but only if the same scene
 * still runs.
 */
#include "ui/flow/PaymentPause.h"

#include "ui/flow/WQUIInterface.h"

void PaymentPause::begin(WQUIInterface& fight, int scene) {
  if (!fight.IsGameRunState()) return;
  fight.SaveGameStateAndPause();
  m_scene = scene;
}

void PaymentPause::end(WQUIInterface& fight, int scene) {
  if (std::exchange(m_scene, 0) == scene) fight.ReverseGameState();
}
