/*
 * Starts the parts in order and carries their moves forward in each frame.
 */
#include "game/obstacles/component/ObstacleSequence.h"

#include "engine/base/Clock.h"

void ObstacleSequence::Rest() {
  m_moves.clear();
  m_hasBegun = false;
}

void ObstacleSequence::Begin() {
  m_next = 0;
  m_wait = 0;
  m_hasBegun = true;
  PlayNext();
}

void ObstacleSequence::Update() {
  for (ObstacleMoreMoveVO& move : m_moves) move.Update(Clock::delta());
  std::erase_if(m_moves, [](const auto& move) { return move.IsComplete(); });
  m_wait -= Clock::delta();
  if (m_hasBegun) PlayNext();
}

// Adding to the wait keeps the overshoot: at -0.02, a pause of 0.5 leaves 0.48. After a pause of 0
// the next part starts in the same frame.
void ObstacleSequence::PlayNext() {
  while (m_next < Count() && m_wait <= 0) m_wait += Play(m_next++);
}
