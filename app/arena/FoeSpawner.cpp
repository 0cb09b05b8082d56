/*
 * Keeps the stage filled with foes up to a limit. The routine play waits for a free place, sends
 * one foe and pauses; a foe's gone signal leads to takeBack, which frees the place and reports the
 * new total. That total in turn raises the limit.
 */
#include "app/arena/FoeSpawner.h"

#include "app/arena/figures/Imp.h"
#include "engine/scene/Class.h"

const Class FoeSpawner::description =
    Class::of<FoeSpawner>("FoeSpawner")
        .field("foe", &FoeSpawner::foe)
        .field("hero", &FoeSpawner::hero)
        .field("wing", &FoeSpawner::wing)
        .field("beaten", &FoeSpawner::beaten);

namespace {

constexpr float kPause = 1.5f;  // seconds between two foes
constexpr int kMostAtFirst = 2, kMostEver = 4;
constexpr int kBeatenForOneMore = 4;
constexpr float kLanes[] = {
    0.55f, -0.55f, 0, -1.1f};  // nearer to the camera or farther, so that foes do not stand inside each other

}  // namespace

void FoeSpawner::begin() {
  m_playing.start(*this, &FoeSpawner::play);
}

void FoeSpawner::celebrate() {
  m_playing.stop();
  for (const Ref<BehaviourGraph>& imp : object().getAllBelow<BehaviourGraph>(Inactive::LeaveOut))
    imp->raise("Won");
}

Routine FoeSpawner::play() {
  while (true) {
    co_await until([this] { return isEnabled() && m_onStage < mostAtOnce(); });
    sendOne();
    co_await seconds(kPause);
  }
}

int FoeSpawner::mostAtOnce() const {
  // Whole division: 2 foes at first, 3 once 4 are beaten, 4 from 8 on.
  return std::min(kMostEver, kMostAtFirst + m_beaten / kBeatenForOneMore);
}

void FoeSpawner::sendOne() {
  Ref<Object> imp = m_resting.take(foe->path);
  if (!imp) {
    imp = foe->copyInactive(&object());
    // Connected only when a copy is made. A reused imp still has its handler, and a second one
    // would count it twice.
    imp->get<Imp>()->gone.add(*this, [this, imp] { takeBack(*imp); });
  }
  // The first foe enters at +wing in lane 0.55, the second at -wing in lane -0.55; the fifth
  // repeats the first.
  float side = m_sent % 2 ? -1.0f : 1.0f;
  imp->setPosition({kLanes[m_sent % std::size(kLanes)], 0, side * wing});
  imp->get<Imp>()->enter(*hero);
  imp->setActive(true);
  ++m_sent, ++m_onStage;
}

void FoeSpawner::takeBack(Object& imp) {
  m_resting.giveBack(foe->path, imp);
  --m_onStage;
  beaten.emit(++m_beaten);
}
