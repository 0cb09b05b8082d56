/*
 * Works out how a thrown fighter moves: begin turns a hit into speeds and times, and advance then
 * applies even slowing and constant gravity step by step. The caller adds the answered way to his
 * place and reads height() afterwards.
 */
#include "game/pk/DuelFlight.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float kGravity = 25;
constexpr float kLostByBounce = 18;  // metres a second

// Data may allow no slowing at all: then he does not slide.
float secondsOf(float value) {
  return std::isfinite(value) && value > 0 ? value : 0;
}

}  // namespace

void DuelFlight::begin(const Throw& hit, float direction) {
  m_top = m_height > 0 ? std::max(m_height, hit.height) : hit.height;
  m_direction = direction;
  m_slowing = std::max(0.f, hit.slowing);
  m_time = m_duration = m_rising = m_climb = 0;
  m_isDropping = false;
  if (m_top > 0) {
    m_rising = std::sqrt(std::max(0.f, 2 * (m_top - m_height) / kGravity));
    m_duration = m_rising + std::sqrt(2 * m_top / kGravity);
    // Chosen so that he is back at 0 after m_duration, whatever height he starts from. From the
    // ground to a top of 2 he rises 0.4 seconds, falls 0.4, and starts upward at 10.
    m_climb = kGravity * m_duration / 2 - m_height / m_duration;
    m_speed = m_slowing > 0 ? m_slowing * m_duration : hit.distance / m_duration;
  } else if (hit.distance > 0) {
    // The time in which the slowing uses up the distance: 2 metres at a slowing of 4 take 1
    // second, from a speed of 4. Slowing 0 gives infinity, which becomes 0.
    m_duration = secondsOf(std::sqrt(2 * hit.distance / m_slowing));
    m_speed = m_slowing * m_duration;
  }
}

void DuelFlight::land() {
  m_height = 0;
  m_time = m_duration;
}

float DuelFlight::advance(float seconds) {
  if (!isMoving()) {
    if (m_height > 0) drop(seconds);
    return 0;
  }
  float step = std::min(seconds, m_duration - m_time);
  m_time += seconds;
  float way = step * m_speed - step * step * m_slowing / 2;
  m_speed -= step * m_slowing;
  if (m_top > 0) climb(step);
  return way * m_direction;
}

void DuelFlight::climb(float seconds) {
  m_height += seconds * m_climb - seconds * seconds * kGravity / 2;
  m_climb -= seconds * kGravity;
  // After a bounce m_rising is 0, so the end of his way leaves him in the air, and drop brings him
  // down.
  if (m_height <= 0 || (!isMoving() && m_rising > 0)) land();
}

// The edge has taken his speed, and he falls from where he is.
void DuelFlight::drop(float seconds) {
  if (!std::exchange(m_isDropping, true)) m_climb = 0;
  m_height = std::max(0.f, m_height + seconds * m_climb - seconds * seconds * kGravity / 2);
  m_climb -= seconds * kGravity;
}

void DuelFlight::bounce() {
  m_direction = -m_direction;
  m_speed = std::max(0.f, m_speed - kLostByBounce);
  // At 20 he comes back with 2; at 18 or less he stops and only falls.
  m_duration = secondsOf(m_speed / m_slowing);
  m_time = m_rising = m_climb = 0;
}
